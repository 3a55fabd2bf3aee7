namespace SlimeFarm;

/// <summary>
/// A plant that stands by itself, outside of any field. When it is ripe, slimes may eat it; only gems and foods can be picked up.
/// </summary>
public sealed class StagePropCrop : StagePropEdible<StagePropCrop.PropInstanceProperties>
{
    /// <summary>Plays with every bite.</summary>
    public FeedbackPlayer? EatFeedback { get; init; }

    /// <summary>Plays when it is eaten up; the plant stays until its end.</summary>
    public FeedbackPlayer? EatCompleteFeedback { get; init; }

    public CropData CropData => (CropData)Data;

    public bool IsGrowUpComplete => _properties.GlowRate >= Stages.Count;

    IReadOnlyList<Sprite> Stages => field ??= Assets.Category("Crops/" + CropData.name);

    public override void Setup(StageObjectRoot root)
    {
        base.Setup(root);
        _properties.NutritionMax = CropData.nutrition;
        _properties.Initialize();
        EatCompleteFeedback?.Finished += OnCompleteFeedbackEatComplete;
        Viewer.SetSortingGroupOnly(StageObjectSortingGroup.Actor);
        UpdateSpriteByGrowRate();
    }

    public override void OnTickSec_ForSlowUpdate(float deltaTime)
    {
        if (IsGrowUpComplete)
            return;
        _properties.GlowRate += CropData.GrowRatePerSecond * deltaTime;
        UpdateSpriteByGrowRate();
    }

    /// <summary>One step of eating, for who has reserved it.</summary>
    public override bool Interact(StageActorBase actor, float deltaTime, out float progress)
    {
        progress = 0;
        if (!IsGrowUpComplete || ReservedBy != actor)
            return false;
        if (_properties.RemainingNutrition <= 0)
            return Linger(out progress);
        var hasEaten = TryBite(actor, CropData.nutrition, deltaTime, out progress);
        if (!hasEaten || !IsValid)
            return hasEaten;
        Viewer.Renderer.Transform.LocalScale = new Vector2(1 - 0.5f * progress);
        OnEatFeedbackPlay();
        EatFeedback?.Play();
        if (_properties.RemainingNutrition > 0)
            return true;
        if (EatCompleteFeedback == null)
            OnCompleteFeedbackEatComplete();
        else
            EatCompleteFeedback.Play();
        return true;
    }

    public void OnEatFeedbackPlay() => Tween.Complete(Transform);

    public void OnCompleteFeedbackEatComplete() => Despawn();

    public override void OnMouseEnter()
    {
        base.OnMouseEnter();
        if (IsGrowUpComplete)
            WorldMessageBroker.Publish(new StagePropPickup(this, CropData.GrowResult, CropData.GrowResultCount));
    }

    public override void Restore(StageObjectRestoreDataBase? data)
    {
        base.Restore(data);
        UpdateSpriteByGrowRate();
    }

    /// <summary>Eaten up, it only waits for its last crumbs.</summary>
    bool Linger(out float progress)
    {
        var isEnding = EatCompleteFeedback is { IsPlaying: true };
        progress = isEnding ? 1 : 0;
        if (!isEnding)
            Despawn();
        return isEnding;
    }

    void UpdateSpriteByGrowRate()
    {
        if (Stages.Count > 0)
            Viewer.Renderer.Sprite = Stages[Math.Clamp((int)_properties.GlowRate, 0, Stages.Count - 1)];
    }

    /// <summary>What a plant saves of its own.</summary>
    [SaveName("StagePropCrop")]
    public sealed class PropInstanceProperties : EdibleProperties
    {
        /// <summary>Growth, counted in pictures.</summary>
        public float GlowRate { get; set; }

        /// <summary>A whole seedling.</summary>
        public void Initialize() => (GlowRate, RemainingNutrition) = (0, NutritionMax);
    }
}
