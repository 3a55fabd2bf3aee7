using SkiaSharp;

namespace SlimeFarm;

/// <summary>A strip at the lower edge that tells what the mouse does while something is being placed.</summary>
public sealed class UIPanelPreviewGuideView : UIViewBase
{
    readonly Text _textTitle = new() { Style = Theme.Button, Color = Theme.Ink };
    readonly Text _textConfirm = new() { Style = Theme.Button, Color = Theme.White };
    readonly Text _textHint = new() { Style = Theme.Body, Color = Theme.InkGlassText, Offset = new Vector2(0, 6) };

    public UIPanelPreviewGuideView()
    {
        Body.Add(new InkGlass
        {
            Anchors = Anchors.Bottom, Position = new Vector2(0, -Theme.ScreenMargin), MinWidth = 808, Height = 88, Corner = 34,
            Padding = new Edges(34, 0, 16, 0), Spacing = 16, Solid = true,
            Children =
            {
                new Image("UI/mouse-left") { Size = new Vector2(44) }, _textConfirm, new Control { Grow = 1 }, _textHint,
                Button_DeleteAll, new Control { Grow = 1 },
                new Image("UI/mouse-right") { Size = new Vector2(44) }, new PanelText("Guide.Cancel", Theme.Button, Theme.White),
                new Control { Width = 24 }, Button_Close,
            },
        });
        Body.Add(new TitleTag
        {
            Anchors = Anchors.Bottom, Position = new Vector2(0, -Theme.ScreenMargin - 70), Children = { _textTitle },
        });
    }

    public IconButton Button_Close { get; } = new("UI/glyph-close", 60, 0.56f) { Name = "CancelWork" };

    public JellyButton Button_DeleteAll { get; } = new() { Name = "RemoveAll", Height = 48, Offset = new Vector2(0, 9) };

    protected override PanelMotion Motion => new(new Vector2(0, 48), 1, 1, 0.24f, 0.16f, Ease.OutCubic);

    public void SetText(string workTitle, string left, string hint)
    {
        (_textTitle.Value, _textConfirm.Value) = (workTitle, left);
        SetHint(hint);
        Button_DeleteAll.Label = GameLocalization.Get("Panel", "Guide.RemoveAll");
    }

    public void SetHint(string hint) => (_textHint.Value, _textHint.Visible) = (hint, hint != "");

    /// <summary>The title on the strip's upper edge, in the colours of a panel's cap.</summary>
    sealed class TitleTag : Row
    {
        const float Room = 24;

        public TitleTag()
        {
            Height = 50;
            Padding = new Edges(30, 0);
            Align = Align.Center;
        }

        protected override float Bleed => Room;

        protected override void Draw(SKCanvas canvas) =>
            CachedDrawing.Draw(canvas, new Shape(Size), new SKRect(-Room, -Room, Size.X + Room, Size.Y + Room), Paint);

        static void Paint(SKCanvas canvas, Shape shape)
        {
            var box = new SKRect(0, 0, shape.Size.X, shape.Size.Y);
            Brush.Shadow(canvas, box, Theme.WellCorner, 4, 6, 0.25f);
            Brush.Box(canvas, box, Theme.WellCorner, Brush.Fill(Theme.Outline));
            var body = Brush.Inset(box, 3.5f);
            Brush.Box(canvas, body, Theme.WellCorner - 3.5f, Theme.Cap.Over(body));
        }

        readonly record struct Shape(Vector2 Size);
    }
}

/// <summary>Its one button gives up, like the right mouse button and Escape.</summary>
public sealed class UIPanelPreviewGuidePresenter : UIPresenterBase<UIPanelPreviewGuideView>
{
    public UIPanelPreviewGuidePresenter()
    {
        View.Button_Close.Clicked = new BM_PreviewGuideClose().Invoke;
        View.Button_DeleteAll.Clicked = new BM_DecoPropDeleteAll().Invoke;
    }
}
