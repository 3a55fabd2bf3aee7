using SkiaSharp;

namespace SlimeFarm;

/// <summary>
/// A sheet that the player opened. Its cap, a slime that hangs over the upper edge, carries icon, title and the close button.
/// </summary>
public class MilkPanel : Control
{
    public const float CapHeight = 92;

    readonly Image _icon;
    readonly Text _title;
    readonly CloseButton _close;

    public MilkPanel(string title = "", string? icon = null)
    {
        Solid = IsFocusScope = true;
        _icon = new Image(icon) { Size = new Vector2(62), Visible = icon != null };
        _title = new Text(title) { Style = Theme.PanelTitle, Color = Theme.Ink };
        Cap = Add(new Row
        {
            Anchors = Anchors.TopEdge, Height = CapHeight, Position = new Vector2(0, 5),
            Margin = new Edges(Theme.PanelPadding - 2, 0, 28, 0), Spacing = 16, Align = Align.Center,
            Children = { _icon, _title, new Control { Grow = 1 } },
        });
        _close = Cap.Add(new CloseButton());
    }

    /// <summary>The row in the cap. What is added stands at the right, before the close button.</summary>
    public Row Cap { get; }

    public string Title
    {
        get => _title.Value;
        set => _title.Value = value;
    }

    /// <summary>A title out of the table "Panel" that follows the language.</summary>
    public string TitleKey
    {
        init => Cap.Children.Insert(1, new PanelText(value, Theme.PanelTitle));
    }

    public Action? Closed
    {
        get => _close.Closed;
        set => _close.Closed = value;
    }

    protected override float Bleed => 124;

    public void AddToCap(Control control) => Cap.Children.Insert(Cap.Children.IndexOf(_close), control);

    protected override void Draw(SKCanvas canvas) => Sheet.Draw(canvas, Size, Cap.Visible ? CapHeight : 0);
}
