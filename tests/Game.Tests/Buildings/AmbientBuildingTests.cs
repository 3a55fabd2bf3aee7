using R3;
using SlimeFarm.Game.Tests.Rules;
using static SlimeFarm.Data_BuildingLuminarie;

namespace SlimeFarm.Game.Tests.Buildings;

/// <summary>Buildings that do good every so often: flowers, fountains, lanterns.</summary>
[Collection("Loop")]
public sealed class AmbientBuildingTests
{
    readonly SlimeHouses _farm = new();

    [Fact]
    public void FlowersPleaseWhoIsNearEveryTenSeconds()
    {
        var (near, far) = (_farm.AddSlime(x: 1.5f), _farm.AddSlime(x: -1));
        var path = _farm.Build(EBuildingType.FloweryPath);
        var paths = _farm.Contents.FloweryPathController;
        var pleased = 0;
        paths.OnBuffed += _ => pleased++;

        Tick(paths, 9);
        Assert.Equal(0, pleased);
        Tick(paths, 1);
        Assert.Equal((1, true, false), (pleased, HasJoy(near, "flowers"), HasJoy(far, "flowers")));
        Assert.Equal(EBehaviorType.UseFloweryPath, near.Context.Statistics.GetTopByScore(success: true, 1).Single().Type);

        PlayedFarm.Do(() => path.SetInstall(false));
        Tick(paths, 30);
        Assert.Equal(1, pleased);
    }

    [Fact]
    public void TheyCallButterfliesThatFlyForAMinuteAtMost()
    {
        _farm.Build(EBuildingType.FloweryPath);
        Tick(_farm.Contents.FloweryPathController, 10);
        PlayedFarm.Pass(5);
        var butterfly = Assert.Single(_farm.Stage.Data.Actors.GetActorsOfType<StageActor_ButterflyOfFlowers>());
        Assert.Equal(Vector2.One, butterfly.Transform.LocalScale);
        Assert.InRange(butterfly.GetLocalPosition().Y, 0.01f, 0.5f);
        PlayedFarm.Pass(60);
        Assert.False(butterfly.IsValid);
    }

    [Fact]
    public void AFountainHasRoomForThreeAndCountsOnlyWhileSomebodyBathes()
    {
        var fountain = _farm.Build(EBuildingType.Fountain).Get<StagePropBuilding_Fountain>()!;
        var slimes = Enumerable.Range(0, 4).Select(_ => _farm.AddSlime()).ToArray();
        var (bath, fountains) = (fountain.InstanceData!, _farm.Contents.FountainController);
        Tick(fountains, 20);
        Assert.Equal(0, bath.ElapsedTime);

        foreach (var slime in slimes)
            SlimeHouses.Order(slime, new UseFountainCommand());
        PlayedFarm.PassUntil(() => !fountain.IsSeatable());
        Assert.Equal((3, false), (bath.SlimeCountInPool, fountain.CanBeStored(out _)));
        var bathers = bath.SeatedActors.ToArray();
        Tick(fountains, 10);
        Assert.All(slimes, slime => Assert.Equal(bathers.Contains(slime), HasJoy(slime, "bath")));

        PlayedFarm.PassUntil(() => bath.SlimeCountInPool == 0 && fountain.CanBeStored(out _));
        PlayedFarm.Pass(1);
        Assert.All(bathers, static slime =>
            Assert.Equal((0, Vector2.One), (slime.GetLocalPosition().Y, slime.Viewer.VisualRoot.LocalScale)));
    }

    [Fact]
    public void NobodyJumpsIntoAFountainThatWasTakenInHandMeanwhile()
    {
        var fountain = _farm.Build(EBuildingType.Fountain);
        var slime = _farm.AddSlime();
        for (var way = 0.8f; way < 1.3f; way += 0.02f) // somewhere on its last steps
        {
            PlayedFarm.Do(() => slime.SetLocalPosition(Vector2.Zero));
            SlimeHouses.Order(slime, new UseFountainCommand());
            PlayedFarm.Pass(way);
            if (slime.Perch != null)
                break;
            slime.CommandRunner.PauseAndExecuteEmergency(new WaitCommand(0.5f));
            PlayedFarm.Do(fountain.TakeInHand);
            PlayedFarm.Pass(1.5f);
            Assert.Null(slime.Perch);
            PlayedFarm.Do(slime.CommandRunner.Clear);
            PlayedFarm.Do(() => fountain.SetInstall(true));
        }
    }

    [Fact]
    public void WhoIsCalledOutOfTheWaterStandsOnTheGroundAtOnce()
    {
        var (fountain, slime) = (_farm.Build(EBuildingType.Fountain).Get<StagePropBuilding_Fountain>()!, _farm.AddSlime());
        SlimeHouses.Order(slime, new UseFountainCommand());
        PlayedFarm.PassUntil(() => !fountain.CanBeStored(out _));
        PlayedFarm.Do(slime.CommandRunner.Clear); // in the middle of its jump
        PlayedFarm.Pass(1);
        Assert.Equal((true, 0, -0.15f), (fountain.CanBeStored(out _), fountain.InstanceData!.SlimeCountInPool, slime.GetLocalPosition().Y));
        Assert.Equal(Vector2.One, slime.Viewer.VisualRoot.LocalScale);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void AFountainCanBeMovedWhileSomebodyBathes(bool isPetted)
    {
        var (fountain, slime) = (_farm.Build(EBuildingType.Fountain), _farm.AddSlime());
        SlimeHouses.Order(slime, new UseFountainCommand());
        PlayedFarm.PassUntil(() => fountain.Get<StagePropBuilding_Fountain>()!.InstanceData!.SlimeCountInPool == 1);
        if (isPetted)
        {
            slime.Context.LastTouchTime = Clocks.Scaled.Now; // another pat so soon does not call it out of the water
            PlayedFarm.Do(slime.OnMouseLeftDown);
        }

        Assert.True(GameStageLogic.IsAbleToMove(fountain));
        PlayedFarm.Do(() =>
        {
            fountain.TakeInHand();
            _farm.Logic.TrySlimeCancelCommandForReserver(fountain);
        });
        PlayedFarm.Pass(2);
        Assert.Equal((false, null, -0.15f), (fountain.IsInstalled, slime.Perch, slime.GetLocalPosition().Y));
        Assert.Equal(Vector2.One, slime.Viewer.VisualRoot.LocalScale);
    }

    [Fact]
    public void ALanternShowWaitsForThePlayerAndForItsGuests()
    {
        var (slime, luminarie) = (_farm.AddSlime(), _farm.Build(EBuildingType.Luminarie));
        var shows = _farm.Contents.LuminarieController;
        var show = luminarie.Get<StagePropBuilding_Luminarie>()!.InstanceData!;
        Assert.False(Start());

        Tick(shows, 10);
        Assert.Equal((EEventType.Ready, true), (show.EventType, HasJoy(slime, "lights")));
        Tick(shows, 99);
        SlimeHouses.Order(slime, new SleepCommandForDuration(999));
        PlayedFarm.Pass(0.2f);
        Assert.True(Start());
        PlayedFarm.PassUntil(() => slime.CommandRunner.CurrentCommand is VisitToLuminarieCommand && slime.GetLocalPosition().Y < -0.25f);

        Tick(shows, 30);
        Assert.Equal(EEventType.InProgress, show.EventType);
        Tick(shows, 5);
        Assert.Equal(EEventType.Waiting, show.EventType);

        bool Start()
        {
            var hasStarted = false;
            PlayedFarm.Do(() => hasStarted = _farm.Logic.TryLuminarieStartEvent(luminarie.InstanceID, show));
            return hasStarted;
        }
    }

    [Fact]
    public void TheArchAsksBeforeItCallsEverybody()
    {
        using var loop = FrameLoop.Enter();
        var luminarie = _farm.Build(EBuildingType.Luminarie);
        var show = luminarie.Get<StagePropBuilding_Luminarie>()!.InstanceData!;
        show.EventType = EEventType.Ready;
        var heard = new List<IMethod>();
        using var listening = UIMessageBroker.Receive<UIMsgButtonMethod>().Subscribe(message => heard.Add(message.Method));

        luminarie.OnMouseLeftUp();
        PlayedFarm.Pass(0.5f);
        Assert.Equal(EEventType.Ready, show.EventType);
        PlayedFarm.Click("Ok");

        Assert.Equal(EEventType.WaitingForSlimes, show.EventType);
        Assert.Equal(new BM_LuminarieStartEvent(luminarie.InstanceID, show), Assert.Single(heard));
    }

    static void Tick(Data_ControllerBase controller, int seconds) => PlayedFarm.Do(() =>
    {
        for (var i = 0; i < seconds; i++)
            controller.OnTickSec_ForSlowUpdate(1);
    });

    static bool HasJoy(StageActorBase slime, string buff) => slime.BuffController.ActiveBuffs.Any(active => active.Data.guid == buff);
}
