namespace SlimeFarm;

/// <summary>The level that the farm house has just reached.</summary>
public sealed record UIPanelFarmHouseLevelUpCutSceneParams(int TargetFarmLevel);

/// <summary>
/// What a larger farm house has changed, and who has noticed it. It stays until the player has read it and presses something; a click
/// beside it closes it earlier.
/// </summary>
public sealed class UIPanelFarmHouseLevelUpCutSceneView : UIViewBase
{
    readonly UIFarmHouseLevelupCutScene _book = new();
    readonly PanelText _goOn = new("Story.GoOn", Theme.Caption, Theme.SoftInk)
    {
        Anchors = Anchors.BottomRight, Position = new Vector2(-40, -30),
    };

    public UIPanelFarmHouseLevelUpCutSceneView()
    {
        AddDim();
        Body.Add(_book);
        _book.Add(_goOn);
        _book.OnCutSceneFinished += () => CloseOnPress().Forget("Waiting for the story to be read");
    }

    /// <summary>A level without a story closes the panel at once.</summary>
    public void ShowFarmLevelupReward(int farmLevel)
    {
        (_book.TargetFarmLevel, _goOn.Alpha) = (farmLevel, 0);
        if (_book.HasStory)
            _book.Refresh();
        else
            HideImmediately();
    }

    async Task CloseOnPress()
    {
        _goOn.FadeTo(1, 0.3f);
        await Wait.Until(IsAnythingPressed, UntilHidden);
        Hide();
    }

    static bool IsAnythingPressed() => Input.KeysDown.Count > 0
        || Input.WentDown(PointerButton.Left) || Input.WentDown(PointerButton.Right) || Input.WentDown(PointerButton.Middle);
}

/// <summary>Lowers the music and plays the level's fanfare.</summary>
public sealed class UIPanelFarmHouseLevelUpCutScenePresenter : UIPresenterBase<UIPanelFarmHouseLevelUpCutSceneView>
{
    const float DuckSeconds = 5, DuckVolume = 0.1f, DuckFade = 0.5f;

    UIPanelFarmHouseLevelUpCutSceneParams _params = new(2);

    protected override void OnSetupCustomParameters()
    {
        if (Require<UIPanelFarmHouseLevelUpCutSceneParams>(out var param))
            _params = param;
    }

    protected override void OnShow()
    {
        Managers.Sound.MusicPlayer.Duck(DuckSeconds, DuckVolume, DuckFade).Forget("Lowering the music");
        Managers.Sound.PlayUI($"FarmHouseLevelup{_params.TargetFarmLevel}");
        View.ShowFarmLevelupReward(_params.TargetFarmLevel);
    }
}
