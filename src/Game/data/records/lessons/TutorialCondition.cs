namespace SlimeFarm;

/// <summary>What the player has to do before a step ends.</summary>
public abstract partial class TutorialCondition : TutorialDataBase;

/// <summary>Holds at once: for steps that only show or give something.</summary>
public sealed partial class ImmediateCondition : TutorialCondition;

/// <summary>Enough buildings of a kind stand on the farm.</summary>
public sealed partial class WaitBuildingPurchasedCondition : TutorialCondition
{
    public EBuildingType TargetBuildingType { get; set; }

    public bool RequireInstalled { get; set; } = true;

    public int RequireInstalledCount { get; set; } = 1;
}

/// <summary>A field was planted: with a certain crop, or with any.</summary>
public sealed partial class WaitFarmFieldPlantedCondition : TutorialCondition
{
    public CropData? TargetCrop { get; set; }
}

/// <summary>Every field that grows something has had its water, or no longer needs it.</summary>
public sealed partial class WaitFarmFieldWateredCondition : TutorialCondition;

/// <summary>A field is ripe.</summary>
public sealed partial class WaitFarmFieldGrowUpCompleteCondition : TutorialCondition
{
    public CropData? TargetCrop { get; set; }
}

/// <summary>So much was harvested, or food lies on the farm.</summary>
public sealed partial class WaitFarmFieldHarvestedCondition : TutorialCondition
{
    public CropData? TargetCrop { get; set; }

    public int MinimumHarvestCount { get; set; }
}

/// <summary>A panel is open.</summary>
public sealed partial class WaitForUIPanelShowCondition : TutorialCondition
{
    public EUIPanel PanelType { get; set; }
}

/// <summary>Things were picked up.</summary>
public sealed partial class WaitItemPickupCondition : TutorialCondition
{
    public EItemType ItemType { get; set; }

    public bool WaitForMultipleCount { get; set; }

    public int RequiredCount { get; set; } = 1;
}

/// <summary>A slime has finished a meal.</summary>
public sealed partial class WaitSlimeCommandCompleteCondition : TutorialCondition
{
    public string TargetSlimeInstanceID { get; set; } = "";

    public bool CheckCommandType { get; set; }

    public string TargetCommandType { get; set; } = "";
}

/// <summary>A slime was petted.</summary>
public sealed partial class WaitSlimeCommandPetCondition : TutorialCondition
{
    public string TargetSlimeInstanceID { get; set; } = "";

    public bool WaitForMultiplePets { get; set; }

    public int RequiredPetCount { get; set; } = 1;
}

/// <summary>A control was clicked: the named one, or else the step's.</summary>
public sealed partial class WaitUiClickCondition : TutorialCondition
{
    public string TargetUiId { get; set; } = "";

    public string IncludeTargetString { get; set; } = "";

    public TutorialEventType EventType { get; set; } = TutorialEventType.UiClicked;
}

/// <summary>Something on the stage was clicked: the named thing, or else the step's.</summary>
public sealed partial class WaitWorldClickCondition : TutorialCondition
{
    public string TargetWorldId { get; set; } = "";

    public string IncludeTargetString { get; set; } = "";

    public TutorialEventType EventType { get; set; } = TutorialEventType.WorldClicked;
}
