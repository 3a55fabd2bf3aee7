using SkiaSharp;

namespace SlimeFarm;

/// <summary>A strip in the sky, where it hides nothing, that tells what mouse or keys do while something is being placed.</summary>
public sealed class UIPanelPreviewGuideView : UIViewBase, IUpdate
{
    readonly KeyCap _arrows = new("");

    public UIPanelPreviewGuideView()
    {
        Carry.Add(_arrows);
        Carry.Add(new PanelText("FarmHouse.Move", Theme.Button, Theme.White));
        GoTitleWrap = new TitleTag(TextTitle);
        Body.Add(new InkGlass
        {
            Anchors = Anchors.Top, Position = new Vector2(0, Theme.ScreenMargin), Height = 88, Corner = 34,
            Padding = new Edges(20, 0, 16, 0), Spacing = 32, Solid = true,
            Children =
            {
                GoTitleWrap, Carry, Confirm, Middle, GOBuildingLongClickMessage, Cancel,
                new Row
                {
                    Spacing = Theme.ButtonGap, Align = Align.Center,
                    Children = { Button_Delete_All, Button_SlimeBuyOptions, Button_Home, Button_Close },
                },
            },
        });
    }

    public Control GoTitleWrap { get; }

    public Text TextTitle { get; } = new() { Style = Theme.Button, Color = Theme.White };

    /// <summary>Keys carry it; with the mouse nobody has to be told.</summary>
    public Row Carry { get; } = new() { Spacing = 12, Align = Align.Center, Visible = false };

    public ClickHint Confirm { get; } = new(new Text { Style = Theme.Button, Color = Theme.White });

    public ClickHint Middle { get; } = new(new Text { Style = Theme.Body, Color = Theme.InkGlassText });

    public ClickHint Cancel { get; } = new(new Text { Style = Theme.Button, Color = Theme.White });

    /// <summary>The mouse can do that later; who uses keys is told on the farm.</summary>
    public bool TellsOfLongPress { get; set; }

    public PanelText GOBuildingLongClickMessage { get; } = new("Guide.HoldABuildingToMoveOrStoreIt", Theme.Body, Theme.InkGlassText);

    public IconButton Button_Close { get; } = new("UI/glyph-close", 60, 0.56f) { Name = "CancelWork" };

    public JellyButton Button_Home { get; } = new(icon: "UI/home") { Name = "BackToFarm", Height = 56, Sides = 20 };

    public JellyButton Button_SlimeBuyOptions { get; } = new() { Name = "BuyOptions", Height = 56, Sides = 20 };

    public JellyButton Button_Delete_All { get; } = new() { Name = "RemoveAll", Height = 56, Sides = 20 };

    protected override PanelMotion Motion => new(new Vector2(0, -48), 1, 1, 0.24f, 0.16f, Ease.OutCubic);

    public void Update()
    {
        var cursor = Services.Get<ManagerCursor>();
        var target = cursor.CursorInteraction.Target;
        var byKeys = target == null ? Ui.UsesKeys : cursor.Hand.IsLedByKeys;
        (Carry.Visible, GOBuildingLongClickMessage.Visible) = (byKeys && target != null, TellsOfLongPress && !byKeys);
        _arrows.Value = cursor.CursorInteraction.GoesAnywhereOnLawn ? "← ↑ ↓ →" : "← →";
        foreach (var hint in (ReadOnlySpan<ClickHint>)[Confirm, Middle, Cancel])
            hint.ShowFor(byKeys);
    }

    protected override void OnRefresh()
    {
        Button_Home.Label = GameLocalization.Get("Panel", "Guide.BackToTheFarm");
        Button_SlimeBuyOptions.Label = GameLocalization.Get("Panel", "SlimeShop.PickRarity");
        Button_Delete_All.Label = GameLocalization.Get("Panel", "Guide.RemoveAll");
    }

    /// <summary>Words, and before them the mouse buttons that do what they say, or the key.</summary>
    public sealed class ClickHint : Row
    {
        readonly Image _left = new("UI/mouse-left") { Size = new Vector2(44) }, _right = new("UI/mouse-right") { Size = new Vector2(44) };
        readonly KeyCap _key = new("");
        readonly Text _words;
        string _forMouse = "", _forKeys = "";
        bool _hasLeft, _hasRight;

        public ClickHint(Text words)
        {
            (Spacing, Align) = (12, Align.Center);
            Add(_key);
            Add(_left);
            Add(_right);
            _words = Add(words);
        }

        /// <param name="forMouse">What is hidden when it is empty.</param>
        /// <param name="forKeys">Where keys do something else.</param>
        public void SetText(string forMouse, string forKeys = "") =>
            (_forMouse, _forKeys, Visible) = (forMouse, forKeys == "" ? forMouse : forKeys, forMouse != "");

        public void ShowMarks(bool left, bool right) => (_hasLeft, _hasRight) = (left, right);

        public void ShowFor(bool keys)
        {
            _words.Value = keys ? _forKeys : _forMouse;
            (_left.Visible, _right.Visible, _key.Visible) = (_hasLeft && !keys, _hasRight && !keys, (_hasLeft || _hasRight) && keys);
            _key.Value = _hasLeft ? "Enter" : "Esc";
        }
    }

    /// <summary>What is being done, and a thin line before what the mouse does.</summary>
    sealed class TitleTag : Row
    {
        static readonly SKPaint Line = Brush.Stroke(Theme.White.Fade(0.3f), 2);

        public TitleTag(Text title)
        {
            Height = 44;
            Padding = new Edges(12, 0, 30, 0);
            (OwnAlign, Align) = (Align.Center, Align.Center);
            Add(title);
        }

        protected override void Draw(SKCanvas canvas) => canvas.DrawLine(Size.X, 0, Size.X, Size.Y, Line);
    }
}

/// <summary>Decides nothing: whoever shows it says what it tells and which buttons it has.</summary>
public sealed class UIPanelPreviewGuidePresenter : UIPresenterBase<UIPanelPreviewGuideView>
{
    public UIPanelPreviewGuidePresenter()
    {
        View.Button_Close.Clicked = new BM_PreviewGuideClose().Invoke;
        View.Button_Delete_All.Clicked = new BM_DecoPropDeleteAll().Invoke;
        View.Button_SlimeBuyOptions.Clicked = new BM_PreviewGuideOpenSlimeBuyOptions().Invoke;
        _ = new ButtonMethods(View.Button_Home, new BM_PreviewGuideClose(), new BM_UIPanelOpen(EUIPanel.MobileHome));
    }

    /// <summary>An empty side says "OK" or "Cancel"; an empty title has no frame.</summary>
    public void SetText(string workTitle, string left, string middle, string middleForKeys, string right)
    {
        (View.TextTitle.Value, View.GoTitleWrap.Visible) = (workTitle, workTitle != "");
        View.Confirm.SetText(left == "" ? GameLocalization.Get("Panel", "Guide.OK") : left);
        View.Middle.SetText(middle, middleForKeys);
        View.Cancel.SetText(right == "" ? GameLocalization.Get("Panel", "Guide.Cancel") : right);
    }

    public void ShowLeft_LeftRightClick(bool showLeftClick, bool showRightClick) => View.Confirm.ShowMarks(showLeftClick, showRightClick);

    public void ShowMiddle_LeftRightClick(bool showLeftClick, bool showRightClick) => View.Middle.ShowMarks(showLeftClick, showRightClick);

    public void ShowRight_LeftRightClick(bool showLeftClick, bool showRightClick) => View.Cancel.ShowMarks(showLeftClick, showRightClick);

    public void ShowDeleteAllButton(bool show) => View.Button_Delete_All.Visible = show;

    public void ShowButton_SlimeBuyOptions(bool show) => View.Button_SlimeBuyOptions.Visible = show;

    public void ShowHomeButton(bool showCancelButton) => View.Button_Home.Visible = showCancelButton;

    public void ShowBuildingLongClickMessage(bool show) => View.TellsOfLongPress = show;

    protected override void OnSetupCustomParameters() => ShowBuildingLongClickMessage(false);
}
