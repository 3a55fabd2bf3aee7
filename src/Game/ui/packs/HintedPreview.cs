namespace SlimeFarm;

/// <summary>A preview with what belongs below it. Where there is little room, the preview gives way.</summary>
public sealed class HintedPreview : Control
{
    const float Spacing = 16;

    readonly Control _preview;
    readonly Column _below = new() { Spacing = Spacing };

    public HintedPreview(Control preview, params ReadOnlySpan<Control> below)
    {
        Anchors = Anchors.Fill;
        _preview = Add(preview);
        _preview.Origin = Vector2.Zero;
        Add(_below);
        foreach (var part in below)
            _below.Add(part);
    }

    protected override void Arrange(Vector2 size)
    {
        var (preview, below) = (_preview.Measure(), _below.Measure(size.X));
        var scale = Math.Clamp((size.Y - below.Y - Spacing) / preview.Y, 0, 1);
        _preview.Scale = new Vector2(scale);
        _preview.SetPlace(default, preview);
        _below.SetPlace(new Vector2(0, scale * preview.Y + Spacing), new Vector2(size.X, below.Y));
    }
}
