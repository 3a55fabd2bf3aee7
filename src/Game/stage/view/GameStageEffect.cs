namespace SlimeFarm;

/// <summary>The short effects of the stage: texts, bursts and squashes. Nobody waits for them.</summary>
public sealed partial class GameStageEffect(GameStage stage, ManagerEffect managerEffect) : GameStageBase(stage)
{
    const int SpawnTexts = 29, TextsPerStar = 6;

    /// <summary>Amounts that rise closer together than this, in a plain view, cannot be read.</summary>
    const float NumberRoom = 0.6f;

    /// <summary>How far below the foot of the farm house its words stand, in a plain view.</summary>
    const float BeforeHouse = 0.75f;

    readonly List<Component> _hidden = [];
    (FeedbackPlayer? Text, Vector2 Place, int Gems) _lastGain;

    public void ShowSlimeMergeCompleteEffect(StageActor_Slime mergedSlime) => ShowAt(EEffects.SlimeMergeComplete, mergedSlime);

    /// <summary>A gem jumps out, and the amount rises. It takes in the one before, if that is still rising beside it.</summary>
    public void ShowGemGetEffect(StageObjectBase gemObj, int itemCount = 0)
    {
        ShowAt(EEffects.GemGet, gemObj);
        if (itemCount <= 0)
            return;
        var place = gemObj.GetWorldPosition();
        if (_lastGain.Text.IsAlive() && Vector2.Distance(_lastGain.Place, place) < NumberRoom * Services.Get<ManagerCamera>().Yard.Zoom)
        {
            _lastGain.Text.Object.Destroy();
            itemCount += _lastGain.Gems;
        }
        _lastGain = (ShowNumber(EEffects.GemGetText, gemObj, "+" + NumberUtils.ToWithComma(itemCount), rise: 0.15f), place, itemCount);
    }

    /// <summary>Something new has arrived.</summary>
    public void ShowSlimeGetNew(StageObjectBase? obj, float localscale = 1)
    {
        if (obj != null)
            ShowAt(EEffects.SlimeGetNew, obj, effect => effect.Transform.LocalScale = new Vector2(localscale));
    }

    public void ShowArchiveToBungalow(StageObjectBase obj) => ShowAt(EEffects.GemGet, obj);

    public void ShowTakeOutFromBungalow(StageObjectBase obj) => ShowSlimeGetNew(obj);

    /// <summary>A price rises from what was paid for.</summary>
    public void ShowGemConsumeTextWithGem(StageObjectBase obj, int itemCount) =>
        ShowNumber(EEffects.GemConsumeTextWithGem, obj, "-" + NumberUtils.ToWithComma(itemCount), rise: 0.35f, GetRoomAbove(obj));

    /// <summary>The same over the first building of a kind, if it stands on the farm.</summary>
    public void ShowGemConsumeTextWithGem(EBuildingType buildingType, int cost, object? payload = null)
    {
        if (FindAnchor(buildingType, payload) is { IsInstalled: true } building)
            ShowGemConsumeTextWithGem(building, cost);
    }

    /// <summary>Words over the head of somebody. They stay there when he walks on.</summary>
    public void ShowNotiBoxAtWorld(StageObjectBase objBase, string text, Color textColor = default) =>
        Say(EEffects.NotiText, text, textColor, effect =>
            effect.Transform.Position = objBase.GetWorldPosition().OffsetY(GetHeadroom(objBase)));

    /// <summary>Words over the first building of a kind; without one, over the farm house.</summary>
    public void ShowNotiBoxAtWorld(EBuildingType buildingType, string text, Color textColor = default, object? payload = null)
    {
        if (FindAnchor(buildingType, payload) is { } building)
            ShowNotiBoxAtWorld(building.GetWorldPosition().OffsetY(0.4f), text, textColor);
        else if (Presenter.GetFarmHouse() is { } house)
            ShowNotiBoxAtWorld(house.GetWorldPosition().OffsetY(0.2f), text, textColor);
    }

    public void ShowNotiBoxAtWorld(Vector2 worldPos, string text, Color textColor = default) =>
        Say(EEffects.NotiTextAtWorld, text, textColor, effect =>
        {
            var way = effect.First<MoveFeedback>()!;
            (way.From, way.To) = (worldPos.OffsetY(0.1f), worldPos.OffsetY(0.15f));
        });

    /// <summary>Words on the lawn before the farm house: over its roof stand the gems, and nothing should hide it while it grows.</summary>
    public void ShowNotiBoxBeforeHouse(StagePropBuilding house, string text) =>
        ShowNotiBoxAtWorld(house.GetWorldPosition().OffsetY(-BeforeHouse * Services.Get<ManagerCamera>().Yard.Zoom), text);

    /// <summary>Words over the head of somebody, who may walk on with them.</summary>
    public FeedbackPlayer? ShowNotiBox(StageObjectBase stageObj, string text, Color textColor = default) =>
        Say(EEffects.NotiText, text, textColor, effect =>
            effect.Object.Add(new WorldUIFollower2D(stageObj.Object, new Vector2(0, GetHeadroom(stageObj)))));

    /// <summary>
    /// Hides all that rises, bursts or glows, or shows it again: while the farm's time stands still, it would stay in the air.
    /// </summary>
    public void ShowAll(bool show)
    {
        if (!show)
            _hidden.AddRange(View.Object.GetAllInChildren<FeedbackPlayer>()
                .SelectMany(static effect => effect.Object.GetAllInChildren<Component>())
                .Where(static part => part is StageRenderer or Lamp && part.Enabled));
        foreach (var part in _hidden)
            part.Enabled = show;
        if (show)
            _hidden.Clear();
    }

    /// <summary>Whoever gives a buff and whoever gets it show that.</summary>
    public void ShowBuffApplied(BuffData buffData, StageObjectBase? sender, StageObjectBase[]? targets)
    {
        var isNice = buffData.MoodModifiers.ContainsKey(EMoodType.Happy) || buffData.MoodInstantModifiers.ContainsKey(EMoodType.Happy);
        foreach (var target in buffData.ApplyEffectTypeForTarget == EEffects.None ? [] : targets ?? [])
        {
            var isNew = target.BuffController.GetTotalStackCount(buffData) <= 1; // buildings renew theirs every ten seconds
            if (isNice && target is StageActor_Slime slime)
                slime.Interaction.ShowEmote(EBehaviorType.Pet, isHeard: isNew);
            ShowOn(buffData.ApplyEffectTypeForTarget, target);
        }
        if (sender != null)
            ShowOn(buffData.ApplyEffectTypeForSender, sender);
    }

    /// <summary>Wraps a slime in light for so many seconds.</summary>
    public void ShowEvolveEffect(StageActor_Slime targetSlime, float duration) =>
        managerEffect.Spawn(OfRarity(EEffects.SlimeEvolve_Common, targetSlime), effect =>
        {
            effect.First<SetParentFeedback>()!.Parent = targetSlime.Transform;
            effect.First<ScaleFeedback>()!.To = SizeFor(targetSlime);
            effect.First<MoveFeedback>()!.To = targetSlime.Viewer.Stand.LocalScale * Flat(targetSlime.SlimeData.EvolveEffectLocalPosition);
            effect.First<ParticlesFeedback>()!.Emitter.Object.SetDurationAll(duration);
            var parting = effect.Last<SetParentFeedback>()!;
            (parting.Parent, parting.Delay) = (ContainerOf(targetSlime), duration);
            effect.Play();
        });

    /// <summary>
    /// A sold slime floats away. It can be taken off the farm at once: <paramref name="onComplete"/> is called before this returns.
    /// </summary>
    public void ShowSellEffect(StageActor_Slime targetSlime, Action onComplete)
    {
        try
        {
            managerEffect.Spawn(OfRarity(EEffects.SlimeSold_Common, targetSlime), effect =>
            {
                var middle = targetSlime.Viewer.Collider.Bounds.Center;
                effect.First<SetParentFeedback>()!.Parent = ContainerOf(targetSlime);
                effect.First<MoveFeedback>()!.To = ContainerOf(targetSlime).ToLocal(middle);
                effect.Play();
                effect.Transform.LocalScale = SizeFor(targetSlime);
                effect.Object.GetInChildren<Farewell>()?.Take(targetSlime, feet: effect.Transform.ToLocal(targetSlime.GetWorldPosition()));
            });
        }
        catch (Exception e)
        {
            Log.Exception(e, "Showing the farewell of a slime failed");
        }
        onComplete();
    }

    /// <summary>A new slime jumps onto the farm and says something; the more stars, the more it has to say.</summary>
    public void SlimeSpawnEffect(StageActor_Slime slime, int starGrade)
    {
        ShowSlimeJumpIntoTheWorld(slime);
        var text = Rng.Shared.Range(0, Math.Clamp(TextsPerStar * starGrade, TextsPerStar, SpawnTexts));
        ShowNotiBoxAtWorld(slime, GameLocalization.GetDefault($"SpawnSlime{text}"));
    }

    /// <summary>The first building of a kind; of the fields the one whose record is the payload.</summary>
    StagePropBuilding? FindAnchor(EBuildingType type, object? payload) => Data.Props.TryGet(type, out var buildings)
        ? buildings.FirstOrDefault(one => type != EBuildingType.FarmField || one.Get<StagePropBuilding_FarmField>()?.FarmField == payload)
        : null;

    /// <summary>Plays an effect where an object stands; it stays when the object goes.</summary>
    void ShowAt(EEffects kind, StageObjectBase obj, Action<FeedbackPlayer>? change = null) => managerEffect.Spawn(kind, effect =>
    {
        effect.First<SetParentFeedback>()!.Parent = ContainerOf(obj);
        effect.First<MoveFeedback>()!.ToObject = obj.Transform;
        effect.Play();
        change?.Invoke(effect);
    });

    /// <summary>Plays an effect that goes along with an object.</summary>
    void ShowOn(EEffects kind, StageObjectBase obj) => managerEffect.Spawn(kind, effect =>
    {
        effect.First<SetParentFeedback>()!.Parent = obj.Transform;
        effect.Play();
    });

    FeedbackPlayer? ShowNumber(EEffects kind, StageObjectBase obj, string number, float rise, float lower = 0) =>
        managerEffect.Spawn(kind, effect =>
        {
            effect.First<SetParentFeedback>()!.Parent = ContainerOf(obj);
            var way = effect.First<MoveFeedback>()!;
            var foot = ContainerOf(obj).ToLocal(obj.GetWorldPosition()).OffsetY(-lower);
            (way.From, way.To) = (foot, foot.OffsetY(rise));
            effect.First<TextFeedback>()!.Text = number;
            effect.Play();
        });

    FeedbackPlayer? Say(EEffects kind, string text, Color color, Action<FeedbackPlayer> place) => managerEffect.Spawn(kind, effect =>
    {
        effect.Object.SetParent(View.Object);
        place(effect);
        var words = effect.First<TextFeedback>()!;
        words.Text = text;
        if (color != default)
            words.Target.Color = color;
        effect.Play();
    });

    /// <summary>
    /// So much lower than others a price rises where something stands over it: the gem count over the farm house, and over an empty field
    /// the news of what is planted. The wider the view, the higher numbers fly.
    /// </summary>
    static float GetRoomAbove(StageObjectBase obj)
    {
        var lid = obj switch
        {
            StagePropBuilding { BuildingType: EBuildingType.FarmHouse } => obj.Viewer.BodyHeight,
            StagePropBuilding when obj.Get<StagePropBuilding_FarmField>()?.FarmField?.IsEmpty() == true => GetHeadroom(obj),
            _ => float.MaxValue,
        };
        return Math.Max(0, 0.35f + 0.6f * Services.Get<ManagerCamera>().Yard.Zoom - lid);
    }

    /// <summary>
    /// Over a field, the plants need room to hop out, and its sign stands over them; over an actor's head, the bubble that is up.
    /// </summary>
    static float GetHeadroom(StageObjectBase obj) =>
        (obj.Viewer.BodyHeight + (obj.Object.GetInChildren<EmojiController>()?.Height ?? 0)) * obj.Viewer.Stand.LocalScale.Y
        + (obj is StagePropBuilding { BuildingType: EBuildingType.FarmField } ? 0.52f : 0.1f);

    /// <summary>What the objects stand in. Their own roots go with them.</summary>
    static Transform ContainerOf(StageObjectBase obj) => obj.RootObj.Parent;

    static EEffects OfRarity(EEffects common, StageActor_Slime slime) =>
        Enum.IsDefined(slime.Context.Rarity) ? common + (int)slime.Context.Rarity : EEffects.SlimeEvolve;

    /// <summary>What wraps a slime or stands in for it is as large as the slime is at its depth.</summary>
    static Vector2 SizeFor(StageActor_Slime slime) => slime.SlimeData.EvolveEffectScale * slime.Viewer.Stand.LocalScale;

    static Vector2 Flat(Vector3 point) => new(point.X, point.Y);
}
