namespace SlimeFarm;

/// <summary>The level that the farm house has just reached.</summary>
public sealed record UIPanelFarmHouseLevelUpCutSceneParams(int TargetFarmLevel);

/// <summary>
/// What a larger farm house has changed, and who has noticed it. It stays until the player has read it and presses something; a click
/// beside it closes it earlier.
/// </summary>
public sealed class UIPanelFarmHouseLevelUpCutSceneView : UIViewBase
{
    readonly StoryBook _book = new();
    readonly PanelText _goOn = new("Story.GoOn", Theme.Caption, Theme.SoftInk)
    {
        Anchors = Anchors.BottomRight, Position = new Vector2(-40, -30),
    };

    public UIPanelFarmHouseLevelUpCutSceneView()
    {
        AddDim();
        Body.Add(_book);
        _book.Add(_goOn);
    }

    public async Task ShowFarmLevelupReward(int farmLevel)
    {
        var house = $"FarmHouse{farmLevel}";
        _goOn.Alpha = 0;
        await _book.Tell([new($"Page/{house}_0", $"{house}_1"), new($"Page/{house}_1", $"{house}_2")], UntilHidden);
        _goOn.FadeTo(1, 0.3f);
        await Wait.Until(static () => Input.WentDown(PointerButton.Left) || Input.KeysDown.Count > 0, UntilHidden);
        Hide();
    }
}

/// <summary>Lowers the music and plays the level's fanfare.</summary>
public sealed class UIPanelFarmHouseLevelUpCutScenePresenter : UIPresenterBase<UIPanelFarmHouseLevelUpCutSceneView>
{
    const float DuckSeconds = 5, DuckVolume = 0.1f, DuckFade = 0.5f;

    UIPanelFarmHouseLevelUpCutSceneParams _params = new(2);

    protected override void OnSetupCustomParameters()
    {
        if (TryGetParameter<UIPanelFarmHouseLevelUpCutSceneParams>(out var param))
            _params = param;
    }

    protected override void OnShow()
    {
        Managers.Sound.MusicPlayer.Duck(DuckSeconds, DuckVolume, DuckFade).Forget("Lowering the music");
        Managers.Sound.PlayUI($"FarmHouseLevelup{_params.TargetFarmLevel}");
        View.ShowFarmLevelupReward(_params.TargetFarmLevel).Forget("Telling what a larger farm house changes");
    }
}
