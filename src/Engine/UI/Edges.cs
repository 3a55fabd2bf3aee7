namespace SlimeFarm.Engine;

/// <summary>Distances at the four sides: padding inside, margin outside.</summary>
public readonly record struct Edges(float Left, float Top, float Right, float Bottom)
{
    public Edges(float all) : this(all, all, all, all) { }

    public Edges(float sides, float ends) : this(sides, ends, sides, ends) { }

    public Vector2 Start => new(Left, Top);

    public Vector2 Sum => new(Left + Right, Top + Bottom);

    public static implicit operator Edges(float all) => new(all);
}
