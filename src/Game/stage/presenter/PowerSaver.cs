namespace SlimeFarm;

/// <summary>Draws fewer pictures while the player is busy with another window, if he wants to save power.</summary>
public sealed class PowerSaver : Component, IUpdate
{
    const int FramesPerSecond = 15;

    bool _isSaving;

    GameStageDataPlayer_Setting Setting => Get<GameStagePresenter>()!.Data.Player.Context.Setting;

    public void Update()
    {
        var window = Services.Get<IWindow>();
        if (window.HasFocus != _isSaving)
            return;
        if (_isSaving)
            Stop();
        else if (Setting.PowerSaving)
            Start(window);
    }

    /// <summary>The title draws as usual.</summary>
    protected override void OnDestroyed()
    {
        if (_isSaving)
            Stop();
    }

    void Start(IWindow window)
    {
        _isSaving = true;
        window.SetFrameRate(FramesPerSecond, verticalSync: false);
    }

    void Stop()
    {
        _isSaving = false;
        Setting.SetupTargetFrame();
    }
}
