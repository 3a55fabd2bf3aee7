namespace SlimeFarm;

/// <summary>The first screen: name and buttons on the left, the saved farms on the right, the living farm behind them.</summary>
public sealed class UIPanelTitleView : UIViewBase
{
    const string Mascot = "BabyGreen";

    public UIPanelTitleView()
    {
        Body.Add(new TitleLogo { Anchors = Anchors.TopLeft, Position = new Vector2(160, 86) });
        Body.Add(new Column
        {
            Anchors = Anchors.TopLeft, Position = new Vector2(322, 638), Width = 436, Spacing = 24, Align = Align.Stretch,
            Children = { ButtonStart, new Row { Spacing = 20, Children = { ButtonSetting, ButtonExit } } },
        });
        Body.Add(new Image
        {
            Sprite = Services.Get<MasterData>().Database.GetDataList<SlimeData>().FirstOrDefault(static kind => kind.name == Mascot)?.icon,
            Anchors = Anchors.TopRight, Position = new Vector2(-170, 14), Size = new Vector2(114),
        });
        Body.Add(new MilkPanel(icon: "UI/save")
        {
            TitleKey = "Title.SavedFarms", Anchors = Anchors.TopRight, Position = new Vector2(-80, 120), Size = new Vector2(730, 862),
            IsFocusScope = false, Children = { UICommonSavedSlots },
        });
        Body.Add(new Row
        {
            Anchors = Anchors.BottomLeft, Position = new Vector2(Theme.ScreenMargin, -Theme.ScreenMargin), Spacing = 14,
            Children = { Button_Discode, Button_Kakao, Button_Steam, Button_Stove },
        });
        Body.Add(new InkGlass
        {
            Anchors = Anchors.BottomRight, Position = new Vector2(-Theme.ScreenMargin, -Theme.ScreenMargin), Padding = new Edges(18, 7),
            Children = { Text_BuildVersion },
        });
    }

    public JellyButton ButtonStart { get; } =
        new() { Name = "Start", Color = JellyColor.Leaf, Height = 106, LabelStyle = Theme.StartButton };

    public JellyButton ButtonSetting { get; } = new() { Name = "Options", Height = 70, Grow = 1, LabelStyle = Theme.Name };

    public JellyButton ButtonExit { get; } = new() { Name = "Quit", Height = 70, Grow = 1, LabelStyle = Theme.Name };

    public IconButton Button_Discode { get; } = new("UI/glyph-chat", 60) { Name = "Chat" };

    public IconButton Button_Kakao { get; } = new("UI/glyph-chat", 60) { Name = "OpenChat" };

    public IconButton Button_Steam { get; } = new("UI/glyph-globe", 60) { Name = "Community" };

    public IconButton Button_Stove { get; } = new("UI/glyph-globe", 60) { Name = "Community2" };

    public UICommonSavedSlots UICommonSavedSlots { get; } = new() { Anchors = Anchors.Fill, Margin = new Edges(32, 142, 32, 32) };

    public Text Text_BuildVersion { get; } = new() { Style = Theme.Caption, Color = Theme.White };

    protected override PanelMotion Motion => PanelMotion.Fade;

    protected override void OnRefresh()
    {
        ButtonStart.Label = GameLocalization.Get("Panel", "Title.Start");
        ButtonSetting.Label = GameLocalization.Get("Panel", "Title.Options");
        ButtonExit.Label = GameLocalization.Get("Panel", "Title.Quit");
        Text_BuildVersion.Value = GameVersion.FullVersion;
    }
}
