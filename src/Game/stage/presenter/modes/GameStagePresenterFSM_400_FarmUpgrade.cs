namespace SlimeFarm;

/// <summary>
/// A larger farm house takes the place of the old one, and everybody cheers. All that is saved is settled before the show begins; however
/// it ends, the farm is in play again.
/// </summary>
public sealed class GameStagePresenterFSM_400_FarmUpgrade : GameStagePresenterFSMBase
{
    const float HopSeconds = 0.3f, HopHeight = 0.15f, FirstHop = 0.7f, HopDelay = 0.05f;

    /// <summary>Slimes that can't finish their dance don't hold up the farm.</summary>
    const float LongestCheer = 5;

    const float Volume = 0.5f;

    readonly List<StageActor_Slime> _allEventSlimes = [];
    StagePropBuilding _oldHouse = null!;
    StagePropBuilding _house = null!;

    CancellationToken Leaving => Stage.StageCancellationToken;

    /// <summary>Says what the next show is about.</summary>
    public void Prepare(StagePropBuilding oldHouse, StagePropBuilding house) => (_oldHouse, _house) = (oldHouse, house);

    public override void OnExit()
    {
        foreach (var slime in _allEventSlimes.Where(IsCheering))
            slime.CommandRunner.ResumeFromEmergencyManually();
        _allEventSlimes.Clear();
        Managers.UI.WindowsEscapeKeySetup(true);
        Managers.Cursor.BlockGlobalClick(false, this);
    }

    protected override async Task Enter()
    {
        var level = _house.BuildingData.BuildingLevel;
        try
        {
            Managers.Cursor.BlockGlobalClick(true, this);
            HidePanels();
            await Show();
        }
        catch (Exception e)
        {
            if (!Leaving.IsCancellationRequested)
                Log.Exception(e, "Showing the larger farm house failed");
        }
        if (Leaving.IsCancellationRequested)
        {
            GiveBackPanels();
            return;
        }
        Settle();
        if (Machine.Current != this)
            return;
        Machine.ChangeTo<GameStagePresenterFSM_100_Play>();
        UI.ShowFarmLevelupCutScene(true, level);
    }

    static bool IsCheering(StageActor_Slime slime) => slime.IsAlive() && slime.CommandRunner.IsEmergencyMode;

    /// <summary>The thing itself stands in its new place at once, as a save should find it; its picture follows.</summary>
    static void Hop(StageObjectBase thing, float way, float delay)
    {
        var picture = thing.Viewer.VisualRoot;
        thing.SetLocalPosition(thing.GetLocalPosition().OffsetX(way));
        picture.LocalPosition = new Vector2(-way, 0);
        Tween.Jump(picture, Vector2.Zero, HopHeight, HopSeconds).After(delay).Real().OnEnd(() => picture.LocalPosition = Vector2.Zero);
    }

    async Task Show()
    {
        BuildingAnimation();
        SlimeAnimation();
        await FarmHouseAnimation();
        var end = Clocks.Real.Now + LongestCheer;
        await Wait.Until(() => Clocks.Real.Now >= end || !_allEventSlimes.Exists(IsCheering), Leaving);
    }

    async Task FarmHouseAnimation()
    {
        await GameStageEffect.SinkIntoGround(_oldHouse).Real().Finished(Leaving);
        Stage.Effect.ShowNotiBoxBeforeHouse(_oldHouse, GameLocalization.GetNpcNoti("LevelUpSuccess"));
        _oldHouse.Despawn();
        Managers.Sound.PlaySFX("FarmUpgrade", Volume);
        await Stage.Effect.RiseFromGround(_house).Real().Finished(Leaving);
        Tween.PunchPosition(_house.Viewer.VisualRoot, new Vector2(0, 0.05f), 0.3f).Real();
        Managers.Sound.PlaySFX("FarmUpgradeKisYeah", Volume);
    }

    void SlimeAnimation()
    {
        _allEventSlimes.Clear();
        foreach (var (slime, gems) in Logic.GetThanksForLargerHouse())
        {
            Logic.OnTheWay.Send(EItemType.Gem, gems);
            Tween.Delay(_house, GameStageEffect.RebuildingSeconds + Rng.Shared.Range(0, 0.5f), () => Thank(slime, gems)).Real();
            if (slime.Hold > EHold.Absorbed) // who sits, sleeps on a roof or is in the middle of a change only says that he is glad
                continue;
            _allEventSlimes.Add(slime);
            foreach (var step in (ReadOnlySpan<IStageCommand>)
                [
                    new IdleCommand(GameStageEffect.RebuildingSeconds), new CallbackCommand(() => Startle(slime)),
                    new IntervalCommand(0.5f), new PlayDanceCommand(), new IdleCommand(0),
                ])
                slime.CommandRunner.EnqueueEmergency(step);
        }
    }

    void Startle(StageActor_Slime slime)
    {
        slime.Viewer.LookAtForLocalPosition(_house.GetLocalPosition());
        SlimeTweenPresets.CreateStartleJump(slime.Transform, Rng.Shared.Range(0.1f, 0.2f), delayJitter: 0.08f);
    }

    void Thank(StageActor_Slime slime, int gems)
    {
        Logic.OnTheWay.Arrive(EItemType.Gem, gems);
        if (!slime.IsAlive() || !slime.IsValid)
            return;
        slime.Interaction.ShowEmote(EBehaviorType.BuffReceived);
        Logic.DropGems(gems, slime.GetLocalPosition());
    }

    /// <summary>The neighbours make room on both sides, as far as the ground reaches and without treading on each other.</summary>
    void BuildingAnimation()
    {
        var middle = _house.GetLocalPosition().X;
        var neighbours = Data.Props.GetPropsOfType<StagePropBuilding>()
            .Where(building => building != _house && building is { IsInstalled: true, BuildingType: not EBuildingType.Fence })
            .ToLookup(building => Math.Sign(building.GetLocalPosition().X - middle));
        MakeRoom(neighbours[-1], -1);
        MakeRoom(neighbours[1], 1);
    }

    void MakeRoom(IEnumerable<StagePropBuilding> neighbours, int side)
    {
        var outermostFirst = neighbours.OrderByDescending(building => side * building.GetLocalPosition().X).ToArray();
        var (edge, way) = (Data.Contents.Context.StageGroundSize / 2f, outermostFirst.Select(FindWay).DefaultIfEmpty().Max());
        for (var i = 0; i < outermostFirst.Length; i++)
        {
            var building = outermostFirst[i];
            var room = edge - side * building.GetLocalPosition().X - building.Viewer.BodyWidth / 2;
            foreach (var outer in outermostFirst.AsSpan(0, i))
                room = Math.Min(room, GameStageLogic.GetGap(building, outer));
            var step = side * Math.Clamp(room, 0, way);
            var delay = FirstHop + HopDelay * (outermostFirst.Length - 1 - i);
            foreach (var guest in Data.Actors.GetAll().Where(actor => actor.ReservedBy == building || actor.Perch == building))
                Hop(guest, step, delay);
            Hop(building, step, delay);
        }
    }

    /// <summary>As much as the house grows on one side; between roofs that may be more.</summary>
    float FindWay(StagePropBuilding neighbour)
    {
        var growth = (_house.Viewer.BodyWidth - _oldHouse.Viewer.BodyWidth) * 0.505f;
        return Math.Max(0, Math.Max(growth, GameStageLogic.GetGap(neighbour, _oldHouse) - GameStageLogic.GetGap(neighbour, _house)));
    }

    /// <summary>A show that was broken off leaves one whole house as well.</summary>
    void Settle()
    {
        if (_oldHouse.IsAlive())
            _oldHouse.Despawn();
        Tween.Complete(_house.Transform);
        _house.Transform.LocalScale = Vector2.One;
    }

    /// <summary>The farm is being left: nobody else would give the player his panels and his keys back.</summary>
    void GiveBackPanels()
    {
        OnExit();
        Managers.UI.SetMainCanvasLock(false);
        Managers.UI.SetMainCanvasAlpha(1, PanelFade);
    }
}
