namespace SlimeFarm;

public sealed partial class GameStagePresenter
{
    /// <summary>Invisible, but not taken for a missing scale.</summary>
    const float Tiny = 0.00001f;

    const float PopInSeconds = 0.5f;

    /// <summary>Brings back what stood on the saved farm: everybody one frame after another, then all things at once.</summary>
    public async Task LoadObjects(List<StagePropRestoreData> props, List<StageActorRestoreData> actors)
    {
        try
        {
            await LoadActors(actors);
            await Wait.Frames(2, Owner.StageCancellationToken);
            var arrivals = props.ConvertAll(LoadProp);
            await Wait.Frames(2, Owner.StageCancellationToken);
            await Task.WhenAll(arrivals);
            Data.Props.ValidateAllPropState(Data.Actors);
        }
        catch (Exception e)
        {
            Owner.MarkSaveBlocked("LoadObjects failed: " + e.GetType().Name);
            throw;
        }
    }

    async Task LoadActors(List<StageActorRestoreData> actors)
    {
        var arrivals = new List<Task>(actors.Count);
        foreach (var saved in actors)
        {
            if (!Data.MasterData.TryGetDataByGuid<StageActorData>(saved.InitialStageObjectDataGuid, out var data))
            {
                Data.KeepUnknown(saved);
                continue;
            }
            arrivals.Add(LoadActor(data, saved));
            await Wait.NextFrame(Owner.StageCancellationToken);
        }
        await Task.WhenAll(arrivals);
    }

    async Task LoadActor(StageActorData data, StageActorRestoreData saved)
    {
        if (await Creator.CreateByRestoreData(data, saved, new Vector2(Tiny)) is not { } actor)
            return;
        actor.Transform.LocalScale = Vector2.Zero;
        Tween.Scale(actor.Transform, 1, PopInSeconds).Ease(Ease.OutBack);
    }

    Task LoadProp(StagePropRestoreData saved)
    {
        if (Data.MasterData.PropData.TryGetData(saved.InitialStageObjectDataGuid, out var data))
            return Creator.CreateByRestoreData(data, saved);
        Data.KeepUnknown(saved);
        return Task.CompletedTask;
    }
}
