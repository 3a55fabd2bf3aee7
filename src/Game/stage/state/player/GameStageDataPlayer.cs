namespace SlimeFarm;

/// <summary>Looks after the player's records: begins them, takes them over from a save, and counts the time of play.</summary>
public sealed class GameStageDataPlayer
{
    readonly GameStageData _parent;

    public GameStageDataPlayer(GameStageData gameStageData)
    {
        _parent = gameStageData;
        Services.Get<ManagerTime>().SlowUpdateTicker.OnTickSec += OnTickSec_ForSlowUpdate;
    }

    public GameStageDataPlayerContext Context { get; private set; } = new();

    /// <summary>The load has sent a lesson back to an earlier step, which the save does not know yet.</summary>
    public bool HasRolledBack { get; private set; }

    public void Initialize()
    {
        Release();
        Context = new GameStageDataPlayerContext();
        Context.Initialize(_parent);
    }

    /// <summary>Every farm begins its play here, a new one too: it was saved and loaded before.</summary>
    public void ApplyLoadedContext(GameStageDataPlayerContext? loaded)
    {
        Release();
        Context = loaded ?? new GameStageDataPlayerContext();
        ApplyAfterLoadFixupsAndSetup();
    }

    /// <summary>The farm is left: the player's records stand still.</summary>
    public void Clear()
    {
        Services.Get<ManagerTime>().SlowUpdateTicker.OnTickSec -= OnTickSec_ForSlowUpdate;
        Release();
    }

    void ApplyAfterLoadFixupsAndSetup()
    {
        var master = _parent.MasterData;
        Context.Inventory.SetPlayerContext(Context);
        Context.InGameTime.OnAfterLoad(master.StageEnvData.Default.DayTimeSeconds);
        Context.Setting.Setup();
        Context.EventLog.SetupHintsLookup(_parent);
        if (Context.Background.Context is { BackgroundLayersDataGuid.Count: 0, PurchasedBackgroundGuidList.Count: 0 })
            Context.Background.Initialize(master); // an older save without scenery
        Context.Background.OnAfterLoad(master);
        GameLocalization.SetLocale((ELanguage)Context.Setting.Language);
        Context.Statistics.IncrementGameStart();
        HasRolledBack = Context.Tutorial.CheckAndApplyRollbackAll(master.DataTutorialRunners);
        if (Context.Tutorial.State == TutorialState.NotStarted && Context.SlimeBook.GetAllCaughtSlimes().Count > 0)
            Context.Tutorial.SkipTutorial(); // a farm that is older than the lessons
    }

    /// <summary>Only what comes after the tutorial counts as play.</summary>
    void OnTickSec_ForSlowUpdate(float delta)
    {
        if (!Context.Tutorial.IsCompleteAll())
            return;
        Context.Statistics.AddPlayTime(delta);
        Context.EventLog.OnTickSec_ForSlowUpdate(delta);
        Context.Achievement.OnTickSec_ForSlowUpdate(_parent, delta);
    }

    /// <summary>Ends what runs for the records that are about to be left.</summary>
    void Release()
    {
        Context.Setting.Dispose();
        Context.EventLog.Dispose();
    }
}
