namespace SlimeFarm;

public sealed partial class AddSlimeAction
{
    const float Tiny = 0.01f, Hop = 0.1f, PopSeconds = 0.3f;

    /// <summary>A guest who came just before the game was left is still here: nobody comes twice.</summary>
    public override async Task RunAsync(TutorialContext ctx, CancellationToken token)
    {
        var slimes = ctx.Stage.Data.Actors.GetActorsOfType<StageActor_Slime>();
        var guests = slimes.Count(slime => slime.Data == SlimeData && slime.Context.IsOnTutorial);
        for (var i = guests; i < SpawnCount; i++)
        {
            await Welcome(ctx.Stage, SpawnCount > 1 ? SpawnPosition.X + Rng.Shared.Range(-1f, 1f) : SpawnPosition.X);
            if (SpawnDelay > 0 && i < SpawnCount - 1)
                await Clocks.Scaled.Delay(SpawnDelay, token);
        }
    }

    async Task Welcome(GameStage stage, float x)
    {
        var slime = await stage.Logic.TrySpawnSlime(
            SlimeData!, InitialRarity, new Vector2(x, 0), new Vector2(Tiny), isIntroduced: ShowNewSlimeUI);
        if (slime == null)
            return;
        slime.Context.IsOnTutorial = stage.TutorialController.IsRunning; // the player may have left the lessons meanwhile
        foreach (var (item, count) in Inventory)
            slime.Inventory.AddItem(item, count);
        if (CustomTutorialWorldId.Length > 0)
            slime.Get<TutorialWorldId>()!.Id = CustomTutorialWorldId;
        slime.Interaction.ShowEmote(EBehaviorType.FollowMouse);
        Sequence.For(slime)
            .Append(Tween.Scale(slime.Transform, 1, PopSeconds).Ease(Ease.OutBack))
            .Join(Tween.Jump(slime.Transform, slime.GetLocalPosition(), Hop, seconds: PopSeconds))
            .Call(() => stage.Effect.ShowNotiBox(slime, GameLocalization.GetDefault("SpawnSlime7")));
    }
}

public sealed partial class PropAddAction
{
    public override async Task RunAsync(TutorialContext ctx, CancellationToken token)
    {
        for (var i = 0; i < SpawnCount; i++)
        {
            var x = SpawnPosition.X + (SpawnCount > 1 ? Rng.Shared.Range(RandomOffsetRange.X, RandomOffsetRange.Y) : 0);
            var roots = ctx.Stage.Presenter.Creator.Create(
                PropData!, 1, new Vector2(x, SpawnPosition.Y), clampPositionInMap: ClampPositionInMap,
                customUserData: CustomUserDataString.Length > 0 ? CustomUserDataString : null);
            if (await roots.WaitForFirst<StagePropBase>(token) is { } prop)
                Furnish(prop, ctx.Stage);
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
        if (CustomTutorialWorldId.Length > 0)
            prop.Get<TutorialWorldId>()!.Id = CustomTutorialWorldId;
    }
}

public sealed partial class PropPickUpAction
{
    protected override void Run(TutorialContext ctx)
    {
        var piles = ctx.Stage.Data.Props.GetAll().OfType<StagePropETC>().Where(pile => pile.ItemType == ItemType && pile.IsValid);
        foreach (var pile in piles)
            pile.PickupThisItem();
    }
}

public sealed partial class PropRemoveAction
{
    protected override void Run(TutorialContext ctx)
    {
        if (PropData is BuildingData { eBuildingType: var kind } && ctx.Stage.Data.Props.TryGet(kind, out var buildings))
            Array.ForEach([.. buildings], static building => building.Despawn());
    }
}

public sealed partial class StopPlacingAction
{
    /// <summary>With the end of the placing the lessons are taken up anew: only in the next frame the hand is empty for them too.</summary>
    public override async Task RunAsync(TutorialContext ctx, CancellationToken token)
    {
        await Wait.NextFrame(token);
        ctx.Stage.Logic.TryCancelWork();
    }
}

public sealed partial class DataResetAction
{
    protected override void Run(TutorialContext ctx)
    {
        if (resetDataType != EResetDataType.FarmField)
            return;
        foreach (var field in ctx.Stage.Data.Contents.Context.FarmFieldController.DataInstanceDic.Values)
            field.Clear();
    }
}
