namespace SlimeFarm;

/// <summary>A scarecrow, in whose company crops grow faster.</summary>
public sealed class Data_BuildingScarecrow : Data_BuildingAmbient;

/// <summary>Keeps the scarecrows. They care for fields, not for slimes.</summary>
public sealed class Data_BuildingScarecrowController() : Data_BuildingAmbientControllerBase<Data_BuildingScarecrow>("Scarecrow")
{
    protected override void Apply(int instanceId, Data_BuildingScarecrow data, BuffData buff) =>
        _gameStageContext!.Logic.ApplyBuffToNearbyFarmField(instanceId, buff);
}
