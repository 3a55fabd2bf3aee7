namespace SlimeFarm.Engine;

/// <summary>
/// How a drawing is squashed, turned and lifted at this moment, about its feet. It bends the picture only: places, sizes and hit boxes
/// stay.
/// </summary>
public readonly record struct Pose(Vector2 Offset, float Rotation, Vector2 Scale, Color Tint)
{
    public static readonly Pose Rest = new(Vector2.Zero, 0, Vector2.One, Color.White);

    /// <summary>A shape between two others. The colour is the second one's: each shade would be a picture of its own.</summary>
    public static Pose Lerp(in Pose from, in Pose to, float part) => part >= 1 ? to : to with
    {
        Offset = Vector2.Lerp(from.Offset, to.Offset, part),
        Rotation = float.Lerp(from.Rotation, to.Rotation, part),
        Scale = Vector2.Lerp(from.Scale, to.Scale, part),
    };

    public Matrix3x2 Matrix
    {
        get
        {
            var matrix = Matrix3x2.CreateScale(Scale);
            if (Rotation != 0)
                matrix *= Matrix3x2.CreateRotation(Rotation * (MathF.PI / 180));
            matrix.Translation = Offset;
            return matrix;
        }
    }
}
