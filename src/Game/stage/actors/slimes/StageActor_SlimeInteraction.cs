namespace SlimeFarm;

/// <summary>How a slime deals with food and others: it is rewarded for meals, and its bubble tells what moves it.</summary>
public sealed class StageActor_SlimeInteraction(StageActor_Slime owner) : StageActorInteraction(owner);
