namespace SlimeFarm;

/// <summary>What a button made of jelly looks like: the colours of its outline, its body and its label.</summary>
public sealed class JellyColor(Color outline, Gradient body, Color text, float gloss = 0.9f)
{
    /// <summary>The one main action, the selected thing.</summary>
    public static readonly JellyColor Leaf = new(Theme.LeafOutline, new("#D9FBA6", "#86DF6B", "#4DBA62"), Theme.LeafText);

    /// <summary>Every other button.</summary>
    public static readonly JellyColor Milk = new(Color.Hex("#5A4668"), new("#FFFFFF", "#FAF6FC", "#E3D8EA"), Theme.Ink, 1);

    /// <summary>Confirms something that cannot be undone.</summary>
    public static readonly JellyColor Rose = new(Color.Hex("#7F1C2C"), new("#FFC9BD", "#FF8F7F", "#EE6458"), Color.Hex("#430A12"));

    /// <summary>Cannot be pressed now: flat, without gloss and shadow.</summary>
    public static readonly JellyColor Flat = new(Color.Hex("#A597B0"), new("#E0D7E6", "#E0D7E6", "#E0D7E6"), Theme.FlatText, 0);

    /// <summary>A choice that is not the chosen one.</summary>
    public static readonly JellyColor Idle = new(Theme.Idle, new("#E2D8E8", "#E2D8E8", "#E2D8E8"), Theme.SoftInk, 0);

    public Color Outline => outline;

    public Gradient Body => body;

    public Color Text => text;

    /// <summary>Strength of the gloss mark; 0 makes the jelly flat.</summary>
    public float Gloss => gloss;
}
