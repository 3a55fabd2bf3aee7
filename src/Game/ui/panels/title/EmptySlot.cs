using SkiaSharp;

namespace SlimeFarm;

/// <summary>A place for a farm that nobody has begun: a dashed outline. Chosen, or below the pointer, it invites to begin.</summary>
public sealed class EmptySlot : Pressable
{
    static readonly SKPaint Fill = new() { IsAntialias = true, ColorF = Theme.Idle.Fade(0.7f) };
    static readonly SKPaint SelectedFill = new() { IsAntialias = true, ColorF = Theme.Selection.Fade(0.6f) };
    static readonly SKPaint Dashes = Dashed(Theme.TrackEdge, 3);
    static readonly SKPaint SelectedDashes = Dashed(Theme.LeafOutline, 4);

    readonly PanelText _empty = new("Title.Empty", Theme.Button, Theme.SoftInk) { Anchors = Anchors.Center };
    readonly Row _invitation = new()
    {
        Anchors = Anchors.Center, Spacing = 12, Align = Align.Center, Visible = false,
        Children =
        {
            new Image("UI/glyph-plus") { Size = new Vector2(30), Silhouette = Theme.LeafText },
            new PanelText("Title.NewFarm", Theme.Name, Theme.LeafText),
        },
    };

    public EmptySlot()
    {
        Add(_empty);
        Add(_invitation);
    }

    public bool IsSelected
    {
        get;
        set
        {
            field = value;
            Invite(value || IsHovered);
        }
    }

    protected override void OnPointerEnter() => Invite(true);

    protected override void OnPointerExit() => Invite(IsSelected);

    protected override void Draw(SKCanvas canvas)
    {
        if (ShowsFocus)
            FocusRing.Draw(canvas, Size, Theme.CardCorner);
        var box = new SKRect(2, 2, Size.X - 2, Size.Y - 2);
        canvas.DrawRoundRect(box, Theme.CardCorner, Theme.CardCorner, IsSelected ? SelectedFill : Fill);
        canvas.DrawRoundRect(box, Theme.CardCorner, Theme.CardCorner, IsSelected || IsHovered ? SelectedDashes : Dashes);
    }

    void Invite(bool isInviting) => (_invitation.Visible, _empty.Visible) = (isInviting, !isInviting);

    static SKPaint Dashed(Color color, float width) => new()
    {
        IsAntialias = true,
        IsStroke = true,
        StrokeWidth = width,
        ColorF = color,
        PathEffect = SKPathEffect.CreateDash([12, 9], 0),
    };
}
