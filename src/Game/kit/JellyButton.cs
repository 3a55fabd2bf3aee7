using SkiaSharp;

namespace SlimeFarm;

/// <summary>A button with a label, an icon or both. It is as wide as its content needs.</summary>
public class JellyButton : Pressable
{
    readonly JellyBody _body = new();
    readonly Image _icon;
    readonly Text _label;

    public JellyButton(string label = "", string? icon = null)
    {
        Height = 58;
        MinWidth = 120;
        _icon = new Image(icon) { Size = new Vector2(34), Visible = icon != null };
        _label = new Text(label) { Style = Theme.Button, Visible = label != "" };
        Content = Add(new Row
        {
            Anchors = Anchors.Center, Position = new Vector2(0, 1), Spacing = 10, Align = Align.Center, Children = { _icon, _label },
        });
    }

    public JellyColor Color { get; set; } = JellyColor.Milk;

    public string Label
    {
        get => _label.Value;
        set
        {
            _label.Value = value;
            _label.Visible = value != "";
        }
    }

    public TextStyle LabelStyle
    {
        get => _label.Style;
        set => _label.Style = value;
    }

    /// <summary>Key of the picture; glyphs take the label's colour.</summary>
    public string? Icon
    {
        get => _icon.Sprite?.Key;
        set
        {
            _icon.Sprite = value == null ? null : Assets.Sprite(value);
            _icon.Visible = value != null;
        }
    }

    public float IconSize
    {
        get => _icon.Width;
        set => _icon.Size = new Vector2(value);
    }

    /// <summary>Degrees by which the picture is turned, counter-clockwise: one arrow serves for all directions.</summary>
    public float IconTurn
    {
        get => _icon.Rotation;
        set => _icon.Rotation = value;
    }

    public SpriteEffects IconEffects => _icon.Effects;

    /// <summary>Room left and right of the content.</summary>
    public float Sides { get; set; } = 30;

    /// <summary>Icon and label; what is added stands behind them.</summary>
    protected Row Content { get; }

    protected virtual float Corner => Math.Min(Size.Y / 2, 26);

    protected override float Bleed => 34;

    protected override Vector2 MeasureContent(float maxWidth) => Content.Measure() + new Vector2(2 * Sides, 0);

    protected override void Pose(SKCanvas canvas) => _body.Feedback.Pose(canvas, this, Size);

    protected override void Draw(SKCanvas canvas)
    {
        var isGlyph = Icon?.StartsWith(Theme.Glyph, StringComparison.Ordinal) == true;
        _label.Color = IsEnabled ? Color.Text : JellyColor.Flat.Text;
        _icon.Silhouette = !IsEnabled ? Theme.FlatIcon : isGlyph ? Color.Text : null;
        _body.Draw(canvas, this, Color, Size, Corner);
    }
}
