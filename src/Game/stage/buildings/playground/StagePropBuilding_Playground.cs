namespace SlimeFarm;

/// <summary>A playground for one slime at a time.</summary>
public sealed class StagePropBuilding_Playground() : StagePropBuilding_Seat<Data_BuildingPlayground>("Slime Incoming")
{
    /// <summary>Where it plays, in this order.</summary>
    public Transform[] SeatPosition => field ??= BuildingProp.Viewer.FindAnchors("seat");

    /// <summary>For templates.</summary>
    public static void Build(SceneObject thing, StageObjectSpriteViewer viewer) =>
        thing.Add(new StagePropBuilding_Playground { Text_NextBuffDesc = UIWorldNote.Build(thing, height: 0.85f) });

    protected override bool TryUse(GameStageLogic logic, int slimeId) => logic.TryUsePlayground(slimeId, BuildingProp);

    protected override bool TryTakeOff(GameStageLogic logic, int slimeId) => logic.TryTakeOffPlayground(slimeId, BuildingProp);
}
