namespace SlimeFarm;

/// <summary>A bench on which a slime dozes.</summary>
public sealed class StagePropBuilding_LogBench() : StagePropBuilding_Seat<Data_BuildingLogBench>("BenchEmpty")
{
    public Transform SeatPosition => field ??= BuildingProp.Viewer.FindAnchors("seat").FirstOrDefault() ?? Transform;

    /// <summary>For templates.</summary>
    public static void Build(SceneObject thing, StageObjectSpriteViewer viewer) =>
        thing.Add(new StagePropBuilding_LogBench { Text_NextBuffDesc = UIWorldNote.Build(thing, height: 0.62f) });

    protected override void Hover(bool isHovered)
    {
        if (isHovered && InstanceData is { SlimeId: not 0 } taken)
            TryUse(Stage.Logic, taken.SlimeId);
        base.Hover(isHovered);
    }

    protected override bool TryUse(GameStageLogic logic, int slimeId) => logic.TryUseLogBench(slimeId, BuildingProp);

    protected override bool TryTakeOff(GameStageLogic logic, int slimeId) => logic.TryTakeOffLogBench(slimeId, BuildingProp);
}
