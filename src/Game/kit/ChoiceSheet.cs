using SkiaSharp;

namespace SlimeFarm;

/// <summary>A small sheet with choices that lies over a panel or the farm.</summary>
public class ChoiceSheet : Control
{
    public ChoiceSheet() => Solid = true;

    protected override float Bleed => 124;

    protected override void Draw(SKCanvas canvas) => Sheet.DrawStrip(canvas, Size);
}
