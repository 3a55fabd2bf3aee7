namespace SlimeFarm;

/// <summary>When the records of a kind take up their work after a load.</summary>
public enum ELoadPhase
{
    /// <summary>As soon as they are read.</summary>
    WithRecords,

    /// <summary>When they can see who and what stands on the farm.</summary>
    AfterObjects,
}

/// <summary>All that the code has to know of one kind of building; a line of <see cref="BuildingKinds"/>.</summary>
/// <param name="Type">The kind that records and saves name.</param>
/// <param name="Component">Adds what makes it special on the stage.</param>
/// <param name="Controller">Picks the keeper of its saved records.</param>
/// <param name="Loads">When that keeper begins.</param>
/// <param name="Ticks">That keeper lives with the clock, once a game second.</param>
/// <param name="Page">Opens or closes its page.</param>
/// <param name="Click">What a click does to a kind without a page.</param>
/// <param name="Softness">How far it gives way under the finger.</param>
/// <param name="Weight">How hard it lands on its place.</param>
public sealed record BuildingKind(
    EBuildingType Type,
    Action<SceneObject, StageObjectSpriteViewer>? Component = null,
    Func<GameStageDataContent, Data_ControllerBase>? Controller = null,
    ELoadPhase Loads = ELoadPhase.WithRecords,
    bool Ticks = false,
    Action<GameStageUI, StagePropBuilding>? Page = null,
    Action<GameStageUI, StagePropBuilding>? Click = null,
    float Softness = 0.25f,
    float Weight = 0.3f);
