namespace SlimeFarm;

/// <summary>A piece of food on the ground. Slimes eat it bit by bit, the player can pick it up.</summary>
public sealed class StagePropFood : StagePropEdible<StagePropFood.PropInstanceProperties>
{
    const float BiteScale = 0.75f;

    /// <summary>How far it leans towards its eater, as a share of its width.</summary>
    const float Lean = 0.25f;

    /// <summary>Plays while somebody eats.</summary>
    public required FeedbackPlayer EatFeedback { get; init; }

    /// <summary>Plays when the meal is over, and stays on the farm a little longer than the food.</summary>
    public required FeedbackPlayer EatCompleteFeedback { get; init; }

    public FoodData FoodData => (FoodData)Data;

    public override bool IsValid => base.IsValid && !IsCounted && _properties.RemainingNutrition > 0;

    /// <summary>Stores keep whole pieces only.</summary>
    public bool IsBitten => _properties.RemainingNutrition < _properties.NutritionMax;

    /// <summary>Game seconds on the farm.</summary>
    public float Age => _properties.LifeTime;

    /// <summary>May be carried back into a storage building.</summary>
    public bool IsPossibleToArchive => _properties.IsPossibleToArchive && !IsBitten;

    /// <summary>A lesson asks the player to click it: no slime should stand on it then, or carry it off.</summary>
    public bool IsLeftToPlayer =>
        GetTutorialTargetId() is { } id && TutorialGateRouter.Current!.GetMode() == TutorialInputMode.AllowOnlyIds
        && TutorialGateRouter.Current.IsAllowed(id);

    public void SetIsPossibleToArchive(bool isPossible) => _properties.IsPossibleToArchive = isPossible;

    public override void Setup(StageObjectRoot root)
    {
        base.Setup(root);
        _properties.NutritionMax = _properties.RemainingNutrition = FoodData.nutrition;
        Viewer.SetSortingGroupOnly(StageObjectSortingGroup.Actor);
    }

    public override void Ready()
    {
        base.Ready();
        if (_properties.RemainingNutrition <= 0)
            Despawn();
    }

    /// <summary>Nobody eats it after a load.</summary>
    public override void GetDataForRestore(StageObjectRestoreDataBase? data)
    {
        base.GetDataForRestore(data);
        data?.Renderer_localScale = Vector2.One;
    }

    /// <summary>Whoever was eating it leaves crumbs.</summary>
    public override void Despawn()
    {
        if (EatFeedback.IsPlaying)
        {
            EatCompleteFeedback.Object.SetParent(RootObj.Parent.Object);
            EatCompleteFeedback.Finished += EatCompleteFeedback.Object.Destroy;
            EatCompleteFeedback.Play();
        }
        base.Despawn();
    }

    /// <summary>Spoils when it has lain about for too long.</summary>
    public override void OnTickSec_ForSlowUpdate(float deltaTime)
    {
        _properties.LifeTime += deltaTime;
        if (FoodData.MaxLifeTime > 0 && _properties.LifeTime > FoodData.MaxLifeTime)
            Despawn();
    }

    /// <summary>One step of eating, for who has reserved it.</summary>
    public override bool Interact(StageActorBase actor, float deltaTime, out float progress)
    {
        progress = 0;
        if (!IsValid)
        {
            Despawn();
            return false;
        }
        if (ReservedBy != actor || (HasOwner && OwnerInstanceId != actor.InstanceID))
            return false;
        if (!TryBite(actor, FoodData.nutrition, deltaTime, out progress))
            return false;
        ShowBite(actor, progress);
        if (_properties.RemainingNutrition <= 0)
            OnCompleteFeedbackEatComplete();
        return true;
    }

    /// <summary>Nobody eats it in the air.</summary>
    public void OnEatFeedbackPlay()
    {
        if (Object.Parent == RootObj.Object)
            Tween.Complete(Transform);
    }

    public void OnCompleteFeedbackEatComplete() => Despawn();

    public override void OnMouseEnter()
    {
        base.OnMouseEnter();
        WorldMessageBroker.Publish(new StageObjectMouseEnter(this));
    }

    public override void OnMouseExit()
    {
        base.OnMouseExit();
        WorldMessageBroker.Publish(new StageObjectMouseExit(this));
    }

    public override void OnMouseLeftUp()
    {
        if (FoodData.StoreBuildingType is EBuildingType.Restaurant or EBuildingType.Windmill)
            WorldMessageBroker.Publish(new StagePropPickup(this, FoodData.ItemType, 1));
        base.OnMouseLeftUp();
    }

    /// <summary>Nobody eats it any more: what is left lies there as before.</summary>
    protected override void OnClearReserved(StageObjectBase? oldReserver)
    {
        Tween.Complete(Transform); // it may still be falling
        ApplyOutlineEffect(false);
        EatFeedback.Stop();
        Viewer.Renderer.Transform.LocalScale = Vector2.One;
        Viewer.Renderer.Transform.LocalPosition = Vector2.Zero;
        Viewer.UpdateShader_HandDrawnEffect(0, 1);
    }

    void ShowBite(StageActorBase actor, float progress)
    {
        var side = actor.GetLocalPosition().X < GetLocalPosition().X ? -1 : 1;
        Viewer.Renderer.Transform.LocalScale = new Vector2(BiteScale);
        Viewer.Renderer.Transform.LocalPosition = new Vector2(side * Lean * progress * Viewer.BodyWidth, 0);
        Viewer.UpdateShader_HandDrawnEffect(0.5f, 5);
        if (EatFeedback.IsPlaying)
            return;
        OnEatFeedbackPlay();
        EatFeedback.Play();
    }

    /// <summary>What a piece of food saves of its own.</summary>
    [SaveName("StagePropFood")]
    public sealed class PropInstanceProperties : EdibleProperties
    {
        /// <summary>Game seconds on the farm.</summary>
        public float LifeTime { get; set; }
    }
}
