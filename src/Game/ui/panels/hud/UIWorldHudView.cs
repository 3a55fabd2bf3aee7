namespace SlimeFarm;

/// <summary>What stays on screen while the farm is played: the day on the left, the menu on the right.</summary>
public sealed class UIWorldHudView : UIViewBase, IUpdate
{
    const float CornerButton = 64;

    /// <summary>What the button in the lower right corner takes of the soil.</summary>
    public const float CornerRoom = CornerButton + 2 * Theme.ScreenMargin;

    readonly Text _textDayCount = new() { Style = Theme.Name, Color = Theme.White };
    readonly InkGlass _day;

    public UIWorldHudView()
    {
        _day = new InkGlass
        {
            Position = new Vector2(Theme.ScreenMargin + 70, Theme.ScreenMargin + 42), Height = 56, Padding = new Edges(86, 0, 38, 0),
            Children = { _textDayCount },
        };
        Body.Add(_day);
        Body.Add(DayDial);
        Body.Add(Button_FavoriteSlimes);
        Body.Add(Menu);
        Body.Add(Button_CameraOff);
        Body.Add(new UICommonSlimeHud { Position = new Vector2(Theme.ScreenMargin, 286) });
        Body.Add(FavoriteSlimes);
        Body.Add(Shortcuts).Add(NewShortcuts(Anchors.Left, Theme.ScreenMargin));
        Shortcuts.Add(NewShortcuts(Anchors.Right, -Theme.ScreenMargin));
        Body.Add(new Control { Anchors = Anchors.Fill, Visible = false, Children = { GOFrameModeMenu } }); // no window here has a frame
    }

    public DayDial DayDial { get; } = new() { Position = new Vector2(Theme.ScreenMargin) };

    public HudButton Button_FavoriteSlimes { get; } =
        new("UI/heart", "Hud.Favourites", 64) { Position = new Vector2(Theme.ScreenMargin, 186) };

    public FavoriteSlimes FavoriteSlimes { get; } = new() { Position = new Vector2(Theme.ScreenMargin + 64 + 12, 186) };

    /// <summary>Its buttons come from the presenter's list.</summary>
    public Row Menu { get; } = new()
    {
        Anchors = Anchors.TopRight, Position = new Vector2(-Theme.ScreenMargin, Theme.ScreenMargin), Spacing = 12,
    };

    /// <summary>Opens the stores: what is bought for them flies there.</summary>
    public HudButton Button_Feed { get; } = new("UI/food", "Hud.Feed");

    public HudButton Button_CameraOff { get; } = NewCameraButton("UI/eye-off", "Hud.HideInterface");

    public FrameModeMenu GOFrameModeMenu { get; } = new() { Anchors = Anchors.Top, Position = new Vector2(0, Theme.ScreenMargin) };

    public Action GoToFarmHouse { get; set; } = () => { };

    /// <summary>On both sides, for a player who has scrolled away from his house.</summary>
    Control Shortcuts { get; } = new() { Anchors = Anchors.Fill, Visible = false };

    protected override PanelMotion Motion => PanelMotion.Fade;

    /// <summary>In the lower right corner, on the soil, where nothing of the farm happens.</summary>
    public static HudButton NewCameraButton(string picture, string key) => new(picture, key, CornerButton, isNameAbove: true)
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

    public void ShowFrameModeMenu() => GOFrameModeMenu.Show();

    public void HideFrameModeMenu() => GOFrameModeMenu.Visible = false;

    public void ShowShortcutGotoFarm() => Shortcuts.Visible = true;

    public void HideShortcutGotoFarm() => Shortcuts.Visible = false;

    public void Update()
    {
        GOFrameModeMenu.HideWhenDue();
        _day.Alpha = IsUnderSheet(_day) ? 0 : 1;
        Button_CameraOff.Alpha = IsUnderSheet(Button_CameraOff) ? 0 : 1;
    }

    public void SetDayCount(int day) => _textDayCount.Value = GameLocalization.GetDefault("FarmDay", new TextArgs { ["day"] = day });

    protected override void OnPointerMove(Vector2 point) => ShowFrameModeMenu();

    /// <summary>What a sheet covers must not peep out at its edges.</summary>
    static bool IsUnderSheet(Control part)
    {
        var box = part.ScreenBounds;
        return Ui.Hit(new Vector2(box.Right - 2, box.Bottom - 2))?.FindParent<SidePanel>() != null;
    }

    Column NewShortcuts(Anchors side, float x) => new()
    {
        Anchors = side, Position = new Vector2(x, 0), Spacing = 56,
        Children =
        {
            new HudButton("UI/home", "Hud.ToTheFarmHouse", 64) { Clicked = () => GoToFarmHouse() },
            new HudButton("UI/build", "FarmHouse.Shop", 64)
            {
                Clicked = new BM_UIPanelOpen(EUIPanel.FarmHouseFacility, false, UIPanelFarmHouseFacilityView.Shop).Invoke,
            },
        },
    };
}
