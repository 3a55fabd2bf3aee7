namespace SlimeFarm;

/// <summary>The keeper of a kind of building that does good; the bake asks whether its buff is there.</summary>
public interface IGivesBuff
{
    string BuffTitle { get; }
}
