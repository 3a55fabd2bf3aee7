namespace SlimeFarm;

/// <summary>What stays on screen while the farm is played: the day on the left, the menu on the right.</summary>
public sealed class UIWorldHudView : UIViewBase
{
    readonly Text _textDayCount = new() { Style = Theme.Name, Color = Theme.White };

    public UIWorldHudView()
    {
        Body.Add(new InkGlass
        {
            Position = new Vector2(Theme.ScreenMargin + 70, Theme.ScreenMargin + 42), Height = 56, Padding = new Edges(86, 0, 38, 0),
            Children = { _textDayCount },
        });
        Body.Add(DayDial);
        Body.Add(Button_FavoriteSlimes);
        Body.Add(FavoriteSlimes);
        Body.Add(Menu);
        Body.Add(Button_CameraOff);
        Body.Add(new UICommonSlimeHud { Position = new Vector2(Theme.ScreenMargin, 286) });
    }

    public DayDial DayDial { get; } = new() { Position = new Vector2(Theme.ScreenMargin) };

    public HudButton Button_FavoriteSlimes { get; } = new("UI/heart", "Hud.Favourites", 64) { Position = new Vector2(Theme.ScreenMargin, 186) };

    public FavoriteSlimes FavoriteSlimes { get; } = new() { Position = new Vector2(Theme.ScreenMargin + 64 + 12, 186) };

    /// <summary>Its buttons come from the presenter's list.</summary>
    public Row Menu { get; } = new()
    {
        Anchors = Anchors.TopRight, Position = new Vector2(-Theme.ScreenMargin, Theme.ScreenMargin), Spacing = 12,
    };

    public HudButton Button_CameraOff { get; } = NewCameraButton("Hud.HideInterface");

    protected override PanelMotion Motion => PanelMotion.Fade;

    /// <summary>In the lower right corner, on the soil, where nothing of the farm happens.</summary>
    public static HudButton NewCameraButton(string key) => new("UI/camera-off", key, 64, isNameAbove: true)
    {
        Anchors = Anchors.BottomRight, Position = new Vector2(-Theme.ScreenMargin),
    };

    /// <summary>Gives way to a panel in the middle of the screen, and comes back after it.</summary>
    public void StepBack(bool isBack)
    {
        Body.Touchable = !isBack;
        Tween.Kill(Body);
        Body.FadeTo(isBack ? 0 : 1, 0.16f);
    }

    public void SetDayCount(int day) => _textDayCount.Value = GameLocalization.GetDefault("FarmDay", new TextArgs { ["day"] = day });
}
