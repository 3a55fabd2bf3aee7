using SkiaSharp;

namespace SlimeFarm.Engine;

/// <summary>
/// The soft shadow where a thing touches the ground. It stands on the object that keeps to the ground; when the picture rises above it,
/// the shadow shrinks and fades.
/// </summary>
public sealed class ContactShadow : StageRenderer
{
    /// <summary>Behind everything else of its group.</summary>
    const int Behind = -1000;

    /// <summary>Picture heights in units at which the shadow would be gone, if it did not keep a rest.</summary>
    const float Ceiling = 0.45f;

    static readonly SoftDot Shade = new(Color.Hex("#2c3d5a", 0.55f), SoftDot.Shade);
    static readonly SKPaint Faded = new();
    static readonly Vector2 Shift = new(0.015f, -0.01f);

    public ContactShadow() => SortingOrder = Behind;

    /// <summary>What throws the shadow; found below the object when nobody sets it.</summary>
    public SpriteRenderer? Owner { get; set; }

    /// <summary>The owner is switched off because something else draws it for now; its shadow stays.</summary>
    public bool IsOwnerDrawnElsewhere { get; set; }

    public override Bounds Bounds => Bounds.Around(Transform.Position, Reach * 2);

    Vector2 Reach
    {
        get
        {
            if (Owner?.Sprite is not { Footprint: > 0 } sprite)
                return Vector2.Zero;
            var width = 1.12f * sprite.Footprint / sprite.PixelsPerUnit * MathF.Abs(Owner.Transform.WorldScale.X);
            return new Vector2(width, Math.Clamp(0.15f * width, 0.04f, 0.11f)) / 2;
        }
    }

    protected override void OnAwake() => Owner ??= Object.GetInChildren<SpriteRenderer>(includeInactive: true);

    protected internal override void Draw(in StageCanvas stage)
    {
        if (Owner is not { } owner || !(owner.IsRunning || IsOwnerDrawnElsewhere))
            return;
        var ground = Transform.Position;
        var height = owner.Transform.Position.Y + owner.Pose.Offset.Y - ground.Y;
        var strength = Math.Clamp(1 - height / Ceiling, 0.4f, 1);
        Faded.ColorF = Color.White.Fade(strength * owner.Alpha * owner.Pose.Tint.A);
        stage.Enter(Matrix3x2.Identity);
        Shade.Draw(stage.Canvas, ground + Shift, Reach * strength, Faded);
    }
}
