/*
 * Carries out those actions of a step that change the farm itself: bringing in slimes and props,
 * picking up, removing, cancelling work and resetting fields. Each reaches the stage through
 * StageOf or the context's query. Actions that take time override Perform and heed the token; the
 * others do their work at once in Run.
 */
namespace SlimeFarm;

public abstract partial class TutorialAction
{
    protected static GameStage StageOf(TutorialContext ctx) => ctx.Presenter.GetCurrentStageContext().Stage;
}

public sealed partial class AddSlimeAction
{
    const float Tiny = 0.01f, Hop = 0.1f, PopSeconds = 0.3f, StandSeconds = 1, RestSeconds = 5;

    /// <summary>A guest who came just before the game was left is still here: nobody comes twice.</summary>
    protected override async Task Perform(TutorialContext ctx, CancellationToken token)
    {
        var stage = StageOf(ctx);
        // Tells apart the same action used in several steps or places. IndexOf gives -1 for the
        // list that lacks it, so the second enter action ends in ":1:-1". Moving an action within
        // its step changes the name, and guests already here are no longer recognised by it.
        var invitation = ctx.CurrentStep is { } step
            ? $"{step.guid}:{step.ProgressKey}:{step.EnterActions.IndexOf(this)}:{step.ExitActions.IndexOf(this)}"
            : guid;
        var guests = stage.Data.Actors.Slimes.Count(slime => IsGuest(slime, invitation));
        // Starts at the number already here: with a SpawnCount of 3 and one guest left from
        // before, only two more come.
        for (var i = guests; i < SpawnCount; i++)
        {
            var place = new Vector2(SpawnPosition.X + (SpawnCount > 1 ? Rng.Shared.Range(-1f, 1f) : 0), SpawnPosition.Y);
            // The slime starts at almost no size, and PopIn lets it grow to full size; without
            // that it would stay a speck.
            var slime = await stage.Logic.TrySpawnGuest(
                SlimeData!, InitialRarity, place, new Vector2(Tiny), ShowNewSlimeUI, guest => Furnish(guest, stage, invitation));
            if (slime != null)
                await Welcome(slime, stage, token);
            if (SpawnDelay > 0 && i < SpawnCount - 1)
                await Clocks.Scaled.Delay(SpawnDelay, token);
        }
    }

    /// <summary>The guests of older saves don't know who has invited them.</summary>
    bool IsGuest(StageActor_Slime slime, string invitation) =>
        slime.Data == SlimeData && slime.Context is { IsOnTutorial: true, TutorialInvitation: var his }
        && (his ?? invitation) == invitation;

    /// <summary>
    /// A guest marked while all lessons are complete gets IsOnTutorial false, and IsGuest will not
    /// count it.
    /// </summary>
    void Furnish(StageActor_Slime slime, GameStage stage, string invitation)
    {
        slime.Context.IsOnTutorial = !stage.Data.Player.Context.Tutorial.IsCompleteAll(); // the player may have left the lessons meanwhile
        slime.Context.TutorialInvitation = invitation;
        foreach (var (item, count) in Inventory)
            slime.Inventory.AddItem(item, count);
        if (CustomTutorialWorldId.Length > 0)
            slime.Get<TutorialWorldId>()!.ResetId(CustomTutorialWorldId);
    }

    /// <summary>It stands for a moment, looks for food, and stays long enough to be clicked.</summary>
    async Task Welcome(StageActor_Slime slime, GameStage stage, CancellationToken token)
    {
        slime.BehaviorAI.StopAI();
        try
        {
            PopIn(slime, stage);
            await Clocks.Scaled.Delay(StandSeconds, token);
        }
        finally
        {
            // Also reached on cancellation, so a broken-off lesson doesn't leave the slime without
            // its AI. The slime may have gone during the delay, hence this test and the one below.
            if (slime.IsValid)
                slime.BehaviorAI.StartAI();
        }
        if (!slime.IsValid)
            return;
        // Cleared first, so the meal comes next and not after whatever the AI has queued since its
        // start.
        slime.CommandRunner.Clear();
        slime.CommandRunner.Enqueue(new EatCommand());
        slime.CommandRunner.Enqueue(new IntervalCommand(RestSeconds));
    }

    void PopIn(StageActor_Slime slime, GameStage stage)
    {
        stage.Managers.Sound.PlaySFX("SlimeSpawn", 0.2f, 1.6f);
        slime.Interaction.ShowEmote(EBehaviorType.FollowMouse);
        var pop = Sequence.For(slime)
            .Append(Tween.Scale(slime.Transform, 1, PopSeconds).Ease(Ease.OutBack))
            .Join(Tween.Jump(slime.Transform, slime.GetLocalPosition(), Hop, seconds: PopSeconds));
        if (!PlaySpawnEffect)
            return;
        // Left to the sequence instead of being run here, while the slime is still tiny.
        pop.Call(() =>
        {
            stage.Effect.ShowSlimeGetNew(slime, 1);
            stage.Effect.ShowNotiBox(slime, GameLocalization.GetDefault("SpawnSlime7"));
        });
    }
}

public sealed partial class PropAddAction
{
    /// <summary>
    /// Unlike AddSlimeAction, this doesn't look for what an earlier run has left, so playing the
    /// step again adds SpawnCount props more. The sideways offset is drawn only when several are
    /// made, and the delay falls between them, not after the last.
    /// </summary>
    protected override async Task Perform(TutorialContext ctx, CancellationToken token)
    {
        for (var i = 0; i < SpawnCount; i++)
        {
            var x = SpawnPosition.X + (SpawnCount > 1 ? Rng.Shared.Range(RandomOffsetRange.X, RandomOffsetRange.Y) : 0);
            var roots = StageOf(ctx).Presenter.Creator.Create(
                PropData!, 1, new Vector2(x, SpawnPosition.Y), clampPositionInMap: ClampPositionInMap,
                customUserData: CustomUserDataString.Length > 0 ? CustomUserDataString : null);
            if (await roots.WaitForFirst<StagePropBase>(token) is { } prop)
                Furnish(prop, StageOf(ctx));
            if (SpawnDelay > 0 && i < SpawnCount - 1)
                await Clocks.Scaled.Delay(SpawnDelay, token);
        }
    }

    void Furnish(StagePropBase prop, GameStage stage)
    {
        if (PlaySpawnEffect && stage.Managers.Effect.TrySpawnAndPlay(SpawnEffectType, out var effect))
            effect.Transform.Position = prop.GetWorldPosition();
        if (prop.Get<StagePropBuilding_Preview>() is { } outline
            && stage.Data.MasterData.PropData.TryGetBuildingData(BuildingType, 1, out var building))
            outline.SetPreviewBuilding(building);
        // A prop may lack a TutorialWorldId and is then given one, whereas a slime is expected to
        // bring its own.
        if (CustomTutorialWorldId.Length > 0)
            (prop.Get<TutorialWorldId>() ?? prop.Object.Add(new TutorialWorldId(""))).ResetId(CustomTutorialWorldId);
    }
}

public sealed partial class PropPickUpAction
{
    protected override void Run(TutorialContext ctx)
    {
        // The filter runs as the loop advances, so IsValid is tested just before each pickup and a
        // pile that an earlier one made invalid is skipped.
        var piles = StageOf(ctx).Data.Props.GetAll().OfType<StagePropETC>().Where(pile => pile.ItemType == ItemType && pile.IsValid);
        foreach (var pile in piles)
            pile.PickupThisItem();
    }
}

public sealed partial class PropRemoveAction
{
    protected override void Run(TutorialContext ctx)
    {
        // Clears away all buildings of the kind, not just one; PropData that is no BuildingData
        // does nothing. The copy keeps the walk independent of the list, which despawning may
        // change.
        if (PropData is BuildingData { eBuildingType: var kind } && StageOf(ctx).Data.Props.TryGet(kind, out var buildings))
            Array.ForEach([.. buildings], static building => building.Despawn());
    }
}

public sealed partial class StopPlacingAction
{
    /// <summary>With the end of the placing the lessons are taken up anew: only in the next frame the hand is empty for them too.</summary>
    protected override async Task Perform(TutorialContext ctx, CancellationToken token)
    {
        await Wait.NextFrame(token);
        StageOf(ctx).Logic.TryCancelWork();
    }
}

public sealed partial class DataResetAction
{
    protected override void Run(TutorialContext ctx)
    {
        // Other values of resetDataType leave everything as it is.
        if (resetDataType == EResetDataType.FarmField)
            ctx.Query.ResetData_FarmField();
    }
}
