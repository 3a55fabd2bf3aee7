namespace SlimeFarm;

/// <summary>Keeps the farm's one adoption record and lets its offers run out.</summary>
public sealed class Data_SlimeAdoptionController : Data_ContentControllerBase<Data_SlimeAdoption>
{
    public const int RecordId = 0;

    /// <summary>However long the time, each offer is renewed once and begins a whole hour.</summary>
    public override void OnTickSec_ForSlowUpdate(float deltaTime)
    {
        foreach (var record in DataInstanceDic.Values.Snapshot())
        {
            record.AdoptionBasicState.RemainCandidateTime -= deltaTime;
            record.RefreshAdoptionBasicState();
            record.AdoptionAdState.RemainCandidateTime -= deltaTime;
            record.RefreshAdoptionAdState();
        }
    }

    public override void AfterLoadToFile()
    {
        foreach (var record in DataInstanceDic.Values)
        {
            record.DefaultGachaRatioData = MasterData.DefaultGachaRatioData;
            if (record.IsValidBasicState)
                continue;
            record.AdoptionBasicState.Clear();
            record.RefreshAdoptionBasicState();
        }
    }

    protected override void OnNewInstanceGenerated(int instanceId, Data_SlimeAdoption newInstance)
    {
        newInstance.DefaultGachaRatioData = MasterData.DefaultGachaRatioData;
        newInstance.RefreshAdoptionBasicState();
        newInstance.RefreshAdoptionAdState();
    }
}
