namespace SlimeFarm.Engine;

/// <summary>How much of the world a camera sees when pictures are to have their own size on a picture of so many pixels.</summary>
public sealed class OrthographicCameraSizeCalculator
{
    public OrthographicCameraSizeCalculator() => Calculate();

    public int ReferenceWidth { get; set => Edit(ref field, Math.Max(1, value)); } = 1920;

    public int ReferenceHeight { get; set => Edit(ref field, Math.Max(1, value)); } = 1080;

    public float SpritePPU { get; set => Edit(ref field, Math.Max(1, value)); } = 100;

    public Camera? TargetCamera { get; init; }

    /// <summary>Half the height.</summary>
    public float OrthographicSize { get; private set; }

    public float WorldWidth { get; private set; }

    public float WorldHeight { get; private set; }

    public float AspectRatio { get; private set; }

    public void Calculate()
    {
        (WorldWidth, WorldHeight) = (ReferenceWidth / SpritePPU, ReferenceHeight / SpritePPU);
        (OrthographicSize, AspectRatio) = (WorldHeight * 0.5f, ReferenceWidth / (float)ReferenceHeight);
    }

    public void ApplyToCamera() => TargetCamera?.Field = new Vector2(WorldWidth, WorldHeight);

    void Edit<T>(ref T part, T value)
    {
        part = value;
        Calculate();
    }
}
