namespace SlimeFarm.Engine;

/// <summary>A frequency that moves through its points in equal parts of time, by equal musical steps.</summary>
readonly record struct Sweep(params float[] Points)
{
    public bool IsSteady => Points.Length == 1;

    public double At(double progress)
    {
        if (IsSteady)
            return Points[0];
        var position = progress * (Points.Length - 1);
        var part = Math.Min((int)position, Points.Length - 2);
        return Points[part] * Math.Pow(Points[part + 1] / Points[part], position - part);
    }
}
