namespace SlimeFarm;

public sealed partial class GameStageEventHandler
{
    /// <summary>Fewer dust piles than this always have room, more than the other never.</summary>
    const int FewestDusts = 5, MostDusts = 10;

    void HearObjects()
    {
        OnWorld<StageObjectCreate>(message => Create(message).Forget($"Creating {message.Data}"));
        OnWorld<StageObjectRemove>(message => Data.UnregisterStageObject(message.StageObject));
        OnWorld<StatisticsUpdated>(Count);
    }

    void Count(StatisticsUpdated message)
    {
        Data.Player.Context.Statistics.Add(message.Type, message.AddValue != 0 ? message.AddValue : message.NewValue);
        if (message.Type == EStatisticsType.SlimesPetted)
            Data.Player.Context.EventLog.AddLog(new PlayerEvent(EPlayerEventType.SlimePetted));
    }

    async Task Create(StageObjectCreate message)
    {
        if (message.Data is StagePropData { ItemType: EItemType.ETC_Dust } && !HasRoomForDust())
            return;
        var roots = message.Data switch
        {
            StageActorData actor => Presenter.Creator.Create(actor, message.Count, message.LocalPosition),
            StagePropData prop => Presenter.Creator.Create(prop, message.Count, message.LocalPosition),
            _ => throw new ArgumentException("StageObjectCreate data is null"),
        };
        foreach (var root in roots)
            root.SetReserver(message.Reserver);
        if (await roots.WaitForFirst<StageObjectBase>(CurrentStage.StageCancellationToken) is not { } first)
            return;
        message.OnComplete?.Invoke(first);
        if (first is StageActor_Slime)
            first.Viewer.SetActiveRendererGameObject(Data.Player.Context.Setting.ShowSlimes);
    }

    /// <summary>A large farm bears more dust than a small one.</summary>
    bool HasRoomForDust()
    {
        var most = Math.Clamp(Data.Contents.Context.StageGroundSize / 2, FewestDusts, MostDusts);
        return Data.Player.Context.Setting.ShowDusts && Data.Props.GetPropsOfType<StagePropETC_Dust>().Count <= most;
    }
}
