namespace SlimeFarm;

/// <summary>Lets buildings do good to the slimes around them whenever their buff is due.</summary>
/// <param name="title">Of the buff.</param>
/// <param name="memory">What the slimes remember of it, if anything.</param>
public abstract class Data_BuildingAmbientControllerBase<T>(string title, EBehaviorType? memory = null)
    : Data_BuildingWithBuffControllerBase<T>(title) where T : Data_BuildingAmbient, new()
{
    const int Impression = 10;

    protected override void OnNewInstanceGenerated(int instanceId, T newInstance)
    {
        base.OnNewInstanceGenerated(instanceId, newInstance);
        newInstance.ElapsedTime = 0;
    }

    protected override void Live(int instanceId, T data, BuffData buff, float deltaTime)
    {
        data.ElapsedTime += deltaTime;
        if (data.ElapsedTime < buff.ApplyInterval)
            return;
        data.ElapsedTime = 0;
        TellBuffUpdated(data);
        Apply(instanceId, data, buff);
        TellBuffed(data);
    }

    protected virtual void Apply(int instanceId, T data, BuffData buff) =>
        _gameStageContext!.Logic.ApplyBuffToNearbySlimes(instanceId, buff, Remember);

    protected void Remember(StageActorBase[] pleased)
    {
        if (memory is not { } deed)
            return;
        foreach (var slime in pleased.OfType<StageActor_Slime>())
            slime.Context.Statistics.AddBehaviorHistory(deed, true, Impression);
    }
}
