namespace SlimeFarm.Engine;

/// <summary>Changes of colour as matrices on points whose x, y and z are red, green and blue: several become one by multiplying.</summary>
static class ColorChange
{
    /// <summary>How bright the eye sees red, green and blue.</summary>
    static readonly Vector3 Luma = new(0.299f, 0.587f, 0.114f);
    static readonly Vector3 Greys = Vector3.Normalize(Vector3.One);

    /// <summary>Turns all hues by degrees, then scales saturation and brightness.</summary>
    public static Matrix4x4 Hsv(float degrees, float saturation, float brightness) =>
        (degrees == 0 ? Matrix4x4.Identity : Matrix4x4.CreateFromAxisAngle(Greys, degrees * (MathF.PI / 180)))
        * Saturate(saturation) * Matrix4x4.CreateScale(brightness);

    /// <summary>0 is grey, 1 changes nothing.</summary>
    public static Matrix4x4 Saturate(float amount)
    {
        var grey = Luma * (1 - amount);
        return new Matrix4x4(
            grey.X + amount, grey.X, grey.X, 0,
            grey.Y, grey.Y + amount, grey.Y, 0,
            grey.Z, grey.Z, grey.Z + amount, 0,
            0, 0, 0, 1);
    }

    public static Matrix4x4 Contrast(float contrast, float brightness) =>
        Matrix4x4.CreateScale(contrast) * Matrix4x4.CreateTranslation(new Vector3((1 - contrast) / 2 + brightness));

    public static Matrix4x4 Add(Color color, float amount) =>
        Matrix4x4.CreateTranslation(color.R * amount, color.G * amount, color.B * amount);

    /// <summary>At 1 everything has that colour.</summary>
    public static Matrix4x4 Toward(Color color, float amount) => Matrix4x4.CreateScale(1 - amount) * Add(color, amount);
}
