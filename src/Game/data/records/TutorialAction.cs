namespace SlimeFarm;

/// <summary>What the tutorial's own records have in common.</summary>
public abstract partial class TutorialDataBase : Record;

/// <summary>Something that happens at the begin or the end of a step.</summary>
public abstract partial class TutorialAction : TutorialDataBase;

/// <summary>What the player has to do before a step ends.</summary>
public abstract partial class TutorialCondition : TutorialDataBase;
