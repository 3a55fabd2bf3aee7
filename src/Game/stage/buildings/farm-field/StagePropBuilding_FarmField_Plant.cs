namespace SlimeFarm;

/// <summary>One plant on a field. It shows how far its plot is: a picture for each stage, in which it doubles its size.</summary>
public sealed class StagePropBuilding_FarmField_Plant : Component
{
    const float SmallestScale = 0.5f;
    const float GrowingSeconds = 0.35f, VisibleStep = 0.05f;

    static readonly Vector2 Squat = new(1.4f, 1);

    /// <summary>Before this nothing looks ripe.</summary>
    const float RipeFrom = 0.95f;

    IReadOnlyList<Sprite> _stages = [];
    float _size;

    public SpriteRenderer SpriteRenderer { get; } = new();

    /// <summary>Puts a seedling into a bed.</summary>
    public static StagePropBuilding_FarmField_Plant Plant(CropData crop, SceneObject bed, Vector2 place)
    {
        var node = new SceneObject(crop.name, bed);
        node.Transform.LocalPosition = place;
        var plant = new StagePropBuilding_FarmField_Plant();
        node.Add(plant.SpriteRenderer);
        node.Add(plant);
        node.Add(new StagePropBuilding_FarmFieldPlant_ReactorByMouseCursor { Renderer = plant.SpriteRenderer });
        plant.Setup(crop);
        return plant;
    }

    /// <summary>Becomes a seedling of this crop.</summary>
    public void Setup(CropData cropData)
    {
        _stages = Assets.Category("Crops/" + cropData.name);
        GrowUp(0);
    }

    /// <summary>Which of a crop's pictures shows a plot that has come so far, and how large.</summary>
    public static (Sprite Picture, float Scale) GetLook(float progress, IReadOnlyList<Sprite> stages)
    {
        var last = stages.Count - 1;
        var age = Math.Clamp(progress, 0, 1) * stages.Count;
        var stage = Math.Min((int)age, last);
        var size = Math.Min(age - stage, 1);
        if (stage == last && progress < RipeFrom)
            (stage, size) = (Math.Max(last - 1, 0), 1);
        return (stages[stage], float.Lerp(SmallestScale, 1, size));
    }

    /// <summary>A new picture begins broad, and a great step swells. The small ones of every second are not seen.</summary>
    public void GrowUp(float progress)
    {
        if (_stages.Count == 0)
            return;
        var (picture, size) = GetLook(progress, _stages);
        var (isNew, step) = (picture != SpriteRenderer.Sprite, size - _size);
        (SpriteRenderer.Sprite, _size) = (picture, size);
        if (isNew)
            Transform.LocalScale = size * Squat;
        if (isNew || step > VisibleStep)
            Tween.Scale(Transform, size, GrowingSeconds).Ease(Ease.OutBack);
        else if (step != 0)
            Transform.LocalScale = new Vector2(size);
    }

    /// <summary>Hops out of the bed.</summary>
    public Task Harvested() => Tween.JumpBy(Transform, new Vector2(0, 0.1f), height: 0.05f, seconds: 0.2f).Finished();
}
