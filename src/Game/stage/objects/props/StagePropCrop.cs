namespace SlimeFarm;

/// <summary>A plant that stands by itself, outside of any field. When it is ripe, slimes may eat it and the player may pick it.</summary>
public sealed class StagePropCrop : StagePropWithProperties<StagePropCrop.PropInstanceProperties>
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
        var remaining = _properties.RemainingNutrition;
        if (remaining <= 0)
            return Linger(out progress);
        var hasEaten = actor.Interaction.TryEat(this, CropData.nutrition, ref remaining, _properties.NutritionMax, deltaTime, out progress);
        _properties.RemainingNutrition = remaining;
        if (!hasEaten || !IsValid)
            return hasEaten;
        Viewer.Renderer.Transform.LocalScale = new Vector2(1 - 0.5f * progress);
        OnEatFeedbackPlay();
        EatFeedback?.Play();
        if (remaining > 0)
            return true;
        (actor as StageActor_Slime)?.Context.Statistics.TotalItemConsumeCount.Increment(CropData.ItemType);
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
    public sealed class PropInstanceProperties : PropInstancePropertiesBase
    {
        /// <summary>Growth, counted in pictures.</summary>
        public float GlowRate { get; set; }

        public float NutritionMax { get; set; }

        public float RemainingNutrition { get; set; }

        /// <summary>A whole seedling.</summary>
        public void Initialize() => (GlowRate, RemainingNutrition) = (0, NutritionMax);
    }
}
