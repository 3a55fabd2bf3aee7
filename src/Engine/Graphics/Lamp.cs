namespace SlimeFarm.Engine;

/// <summary>A round light on the stage. It shows where the stage is darker than by day.</summary>
public sealed class Lamp : Component
{
    public Color Color { get; set; } = Color.White;

    /// <summary>Its colour on the scenery, where that differs: on green grass a warm light needs more red.</summary>
    public Color? ColorOnScenery { get; set; }

    public float Intensity { get; set; } = 1;

    /// <summary>How far the light goes, in units.</summary>
    public float Reach { get; set; } = 1;

    public Vector2 Offset { get; set; }

    /// <summary>The light itself, for lamps that are too small to light anything else.</summary>
    internal SoftDot Spark => SoftDot.Spark(Color);

    protected override void OnEnabled() => StageLight.Add(this);

    protected override void OnDisabled() => StageLight.Remove(this);
}
