namespace SlimeFarm;

/// <summary>A value that changes along a line of points: straight between two of them, level beyond the ends.</summary>
public sealed class Curve : Dictionary<float, float>
{
    public float Evaluate(float x)
    {
        (float X, float Y)? before = null;
        foreach (var (pointX, pointY) in this)
        {
            if (x <= pointX)
                return before is var (beforeX, beforeY) ? float.Lerp(beforeY, pointY, (x - beforeX) / (pointX - beforeX)) : pointY;
            before = (pointX, pointY);
        }
        return before?.Y ?? 0;
    }
}
