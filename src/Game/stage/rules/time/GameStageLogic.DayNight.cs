namespace SlimeFarm;

public sealed partial class GameStageLogic
{
    /// <summary>How long a phase's melody is heard, and how much of the music is left meanwhile.</summary>
    const float MelodySeconds = 7, MelodyFade = 1, MusicUnderMelody = 0.05f;

    public DayNightSystem DayNightSystemInstance { get; } = new();

    /// <summary>The farm is entered: it looks and behaves as befits the time of its day.</summary>
    public void InitializeDayNightSystem()
    {
        var clock = Player.InGameTime;
        DayNightSystemInstance.Setup(clock);
        DayNightSystemInstance.OnNewDay -= DayNightSystem_OnNewDay;
        DayNightSystemInstance.OnNewDay += DayNightSystem_OnNewDay;
        DayNightSystemInstance.OnPhaseChanged -= DayNightSystem_OnPhaseChanged;
        DayNightSystemInstance.OnPhaseChanged += DayNightSystem_OnPhaseChanged;
        DayNightSystem_OnPhaseChanged(EDayPhase.None, clock.GetPhase(), clock.GetNextPhase());
    }

    public void RegisterTimeEvent()
    {
        UnregisterTimeEvent();
        var time = Services.Get<ManagerTime>();
        time.UpdateTicker.On10TickInOneSecond += On10TickInOneSecond;
        time.SlowUpdateTicker.OnTickSec += CalculateLeaveScores;
        On10TickInOneSecond(0); // the light is right before the first tick
    }

    public void UnregisterTimeEvent()
    {
        var time = Services.Get<ManagerTime>();
        time.UpdateTicker.On10TickInOneSecond -= On10TickInOneSecond;
        time.SlowUpdateTicker.OnTickSec -= CalculateLeaveScores;
    }

    void On10TickInOneSecond(float delta)
    {
        var clock = Player.InGameTime;
        MakeNightForShow(delta);
        View.DayNight.SetDayPhaseRatio(clock.GetPreviousPhase(), clock.GetPhase(), clock.GetNextPhase(), clock.GetPhaseProgress01());
        DayNightSystemInstance.OnTick(delta, (float)Clocks.Real.Now);
    }

    void DayNightSystem_OnNewDay(int dayIndex)
    {
        Managers.Sound.PlaySFX("OnNewDay", Math.Max(0.3f * Player.Setting.BGMVolume, 0.3f));
        FarmFields.RefreshBuffs(forceTier: 0);
    }

    /// <summary>Only a phase that begins in play is heard, and only such a morning saves the farm.</summary>
    void DayNightSystem_OnPhaseChanged(EDayPhase previous, EDayPhase current, EDayPhase nextPhase)
    {
        WorldMessageBroker.Publish(new DayNightPhaseChangedMessage(previous, current, Player.InGameTime));
        var isInPlay = previous != EDayPhase.None;
        switch (current)
        {
            case EDayPhase.Normal:
                BeginMorning(isInPlay);
                break;
            case EDayPhase.Evening:
                BeginPhase(isInPlay ? "DayTime_Evening" : null);
                break;
            case EDayPhase.Night:
                BeginPhase(isInPlay ? "DayTime_Night" : null);
                SendSlimesToSleep();
                SendDogsToSleep();
                break;
            case EDayPhase.Dawn:
                BeginPhase(null);
                break;
        }
        Managers.Sound.MusicPlayer.SetNight(current is EDayPhase.Night or EDayPhase.Dawn, CurrentStage.StageCancellationToken)
            .Forget("Choosing the music for the time of the day");
    }

    void BeginMorning(bool isInPlay)
    {
        SocialPlatformHelper.ReportHighScoreAsync(Player.InGameTime.DayIndex, Data.MasterData.DefaultSettings.DayCountLeaderboardId)
            .Forget("Reporting the days of the farm");
        BeginPhase(isInPlay ? "DayTime_Morning" : null);
        if (isInPlay)
            CurrentStage.Save(notiToUser: true).Forget("Saving in the morning");
        OfferGift();
        WakeSlimes();
    }

    /// <summary>Lessons leave no time for it: who ends them by day gets it then.</summary>
    void OfferGift()
    {
        if (Player.InGameTime.GetPhase() == EDayPhase.Normal)
            UI.ShowMobileDailyGiftPanel(Player.InGameTime.DayIndex).Forget("Offering the gift of the day");
    }

    void BeginPhase(string? melody)
    {
        LightLamps();
        if (melody == null)
            return;
        var volume = Math.Max(0.1f * Player.Setting.BGMVolume, 0.1f);
        Managers.Sound.PlaySFXPartial(melody, 0, MelodySeconds, MelodyFade, volume).Forget("Playing a melody");
        Managers.Sound.TemporarilyReduceMusicVolume(MelodySeconds, MusicUnderMelody, MelodyFade).Forget("Lowering the music");
    }

    /// <summary>Fireworks and lanterns can't be seen by day. On a farm that is entered in mid-show it is dark at once.</summary>
    void MakeNightForShow(float delta)
    {
        var (light, step) = (View.DayNight, delta == 0 ? 1 : delta / Data_BuildingLuminarie.DuskSeconds);
        var wasDark = light.ShowNight > 0;
        light.ShowNight = Math.Clamp(light.ShowNight + (Data.Contents.Context.LuminarieController.IsDarkWanted ? step : -step), 0, 1);
        if (wasDark != light.ShowNight > 0)
            LightLamps();
    }

    /// <summary>Lamps and windows burn as the time of the day wants it, and in the dark of a show as at night.</summary>
    void LightLamps()
    {
        var light = (View.DayNight.ShowNight > 0 ? EDayPhase.Night : Player.InGameTime.GetPhase()) switch
        {
            EDayPhase.Evening => 0.8f,
            EDayPhase.Night => 1.5f,
            EDayPhase.Dawn => 0.2f,
            _ => 0,
        };
        BuildingLightContainer.SetAllLightsEnabled(light > 0);
        BuildingLightContainer.SetAllLightsIntensity(light);
    }
}
