namespace SlimeFarm;

/// <summary>The decorations cart: what hangs behind the farm, what stands on it, and what players have made for it.</summary>
public sealed class UIPanelBuildingDecorationView : UIViewBase
{
    const int WallpaperTab = 2;

    readonly CenterPanel _panel;
    readonly PageTabs _tabs = new("Decorations.Scenery", "Decorations.Decorations", "Decorations.Wallpaper", "Decorations.Packs");
    readonly UICommonBackgroundFrameShopContainer _frames = new();

    public UIPanelBuildingDecorationView()
    {
        Control[] pages =
        [
            NewPage(
                new UICommonBackgroundSetShopContainer(), new UICommonBackgroundShopContainer("Decorations.Sky", [0, 1]),
                new UICommonBackgroundShopContainer("Decorations.HillsAndTrees", [2, 3, 4, 5, 6, 7, 8, 9, 10]),
                new UICommonBackgroundGroundShopContainer(), _frames),
            CenterPanel.NewPage<UICommonDecorationShopContainer>(),
            NewPage(new UICommonBackgroundWallPaperShopContainer()),
            CenterPanel.NewPage<UICommonDecorationsWorkshop>(),
        ];
        AddDim();
        _panel = Body.Add(new CenterPanel("UI/decoration") { Closed = HideNormal, ShowsGems = true });
        foreach (var control in (Control[])[.. pages, _tabs])
            _panel.Add(control);
        (_tabs.Tabs[0].Name, _tabs.Tabs[1].Name) = ("Scenery", "Decorations");
        _tabs.Tabs[WallpaperTab].Visible = false; // nobody should pay for what cannot be hung up
        _tabs.Turn(pages);
    }

    protected override void OnRefresh()
    {
        _panel.Title = GameLocalization.GetProp_Building("Decorations");
        _frames.Visible = Ctx?.Data.Player.Context.Setting.WindowSystem.IsFrameMode == true;
    }

    static Control NewPage(params ReadOnlySpan<Control> sections)
    {
        var column = new Column { Spacing = 12, Align = Align.Stretch, Padding = new Edges(2, 0, 2, 30) };
        foreach (var section in sections)
            column.Add(section);
        return CenterPanel.NewPage<Control>().With(page => page.Add(new ScrollPane(column) { Anchors = Anchors.Fill }));
    }
}

public sealed class UIPanelBuildingDecorationPresenter : UIPresenterBase<UIPanelBuildingDecorationView>
{
    /// <summary>A decoration out of the cart does not stay in the hand without it.</summary>
    protected override void OnHide()
    {
        if (Managers.Cursor.CursorInteraction.Target is DecorationData)
            Ctx?.Stage.Logic.TryCancelWork();
    }
}
