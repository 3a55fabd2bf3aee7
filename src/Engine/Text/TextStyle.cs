namespace SlimeFarm.Engine;

/// <summary>How a text is set: size, cut, and the height of a line (0: 1.4 times the size).</summary>
public readonly record struct TextStyle(float Size, FontWeight Weight = FontWeight.Bold, float Line = 0)
{
    public float LineHeight => Line > 0 ? Line : MathF.Round(Size * 1.4f);
}
