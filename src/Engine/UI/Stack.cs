namespace SlimeFarm.Engine;

/// <summary>Lays its children out one after the other: the common part of <see cref="Row"/> and <see cref="Column"/>.</summary>
public abstract class Stack : Control
{
    float _spacing;
    Edges _padding;
    Align _align;
    Align _pack;

    public float Spacing
    {
        get => _spacing;
        set => Change(ref _spacing, value);
    }

    public Edges Padding
    {
        get => _padding;
        set => Change(ref _padding, value);
    }

    /// <summary>Place of the children across the direction of the stack.</summary>
    public Align Align
    {
        get => _align;
        set => Change(ref _align, value);
    }

    /// <summary>Place of all children together, when they need less than the stack's length.</summary>
    public Align Pack
    {
        get => _pack;
        set => Change(ref _pack, value);
    }

    /// <summary>Where a thing begins that is smaller than its room.</summary>
    protected static float Begin(Align align, float room, float size) => align switch
    {
        Align.Center => (room - size) / 2,
        Align.End => room - size,
        _ => 0,
    };

    /// <summary>Shares what is left over (or missing) among the children that grow.</summary>
    protected static float Share(Control child, float rest, float growth) =>
        child.Grow > 0 && growth > 0 ? rest * child.Grow / growth : 0;
}
