namespace SlimeFarm.Engine;

/// <summary>
/// How a drawing is squashed, turned and lifted at this moment, about its feet. It bends the picture only: places, sizes and hit boxes stay.
/// </summary>
public readonly record struct Pose(Vector2 Offset, float Rotation, Vector2 Scale, Color Tint)
{
    public static readonly Pose Rest = new(Vector2.Zero, 0, Vector2.One, Color.White);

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
