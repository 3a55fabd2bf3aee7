namespace SlimeFarm;

/// <summary>The line around an object under the pointer.</summary>
public sealed class StageObjectOutlineEffect
{
    static readonly Color Yellow = new(1, 0.92156863f, 0.015686275f);

    public float Alpha { get; set; }

    public float Glow { get; set; }

    public float Width { get; set; }

    public Color Color { get; set; }

    public StageObjectOutlineEffect() => SetDefault();

    public void SetDefault() => (Color, Alpha, Glow, Width) = (Yellow, 1, 1.5f, 0.008f);
}
