using SlimeFarm.Playtest;

namespace SlimeFarm.Game.Tests.Buildings;

/// <summary>The rockets and lanterns over the arch.</summary>
[Collection("Loop")]
public sealed class LanternShowTests
{
    static StagePropBuilding Arch => Farms.Find("Luminarie");

    [Fact]
    public void TheShowCallsThoseWhoAreOnTheirWayToBed()
    {
        using var game = new WholeGame();
        FullFarm.Begin(game.Player, slimes: 12);
        Farms.Current.Data.Player.Context.InGameTime.DayProgress01 = 0.8f;
        var slimes = Farms.Current.Data.Actors.Slimes;
        Assert.True(game.Player.WaitUntil(() => slimes.Count(WillSleep) > 3));

        var show = Arch.Get<StagePropBuilding_Luminarie>()!.InstanceData!;
        show.EventType = Data_BuildingLuminarie.EEventType.Ready;
        Assert.True(Farms.Current.Logic.TryLuminarieStartEvent(Arch.InstanceID, show));

        Assert.DoesNotContain(slimes, WillSleep);

        static bool WillSleep(StageActor_Slime slime) =>
            slime.Hold <= EHold.Expected && slime.CommandRunner.GetAllCommand().Any(static command => command is SleepCommandForDuration);
    }

    [Fact]
    public void WhoComesBackInMidShowFindsItsGuestsOnTheWay()
    {
        using var game = new WholeGame();
        FullFarm.Begin(game.Player, slimes: 4);
        Arch.Get<StagePropBuilding_Luminarie>()!.InstanceData!.EventType = Data_BuildingLuminarie.EEventType.InProgress;
        Farms.ComeBack(game.Player);
        Assert.All(Farms.Current.Data.Actors.Slimes, static slime =>
            Assert.Contains(slime.CommandRunner.GetAllCommand(), static command => command is VisitToLuminarieCommand));
    }

    [Fact]
    public void ByDayItGrowsDarkForAShowUntilTheArchIsStored()
    {
        using var game = new WholeGame();
        FullFarm.Begin(game.Player, slimes: 1);
        Arch.Get<StagePropBuilding_Luminarie>()!.InstanceData!.EventType = Data_BuildingLuminarie.EEventType.InProgress;
        game.Player.Wait(5);
        Assert.Equal((1, true), (Night(), AreLampsLit()));

        Farms.ComeBack(game.Player);
        Assert.Equal((1, true), (Night(), AreLampsLit()));

        Farms.Store("Luminarie");
        game.Player.Wait(5);
        Assert.Equal((0, false), (Night(), AreLampsLit()));

        static float? Night() => Farms.Current.View.DayNight.GetVolumeByPhase(EDayPhase.Night);

        static bool AreLampsLit() => BuildingLightContainer.BuildingLights.All(static light => light.Get<Lamp>()!.Enabled);
    }

    [Fact]
    public void TheGiftOfTheDayWaitsForTheEndOfAShow()
    {
        using var game = new WholeGame();
        FullFarm.Begin(game.Player, slimes: 1);
        var show = Arch.Get<StagePropBuilding_Luminarie>()!.InstanceData!;
        show.EventType = Data_BuildingLuminarie.EEventType.InProgress;
        Farms.Current.UI.ShowMobileDailyGiftPanel(dayIndex: 77).Forget("Offering a gift");
        game.Player.Wait(10);
        Assert.False(IsOffered());

        show.EventPlayRemainTime = 0;
        game.Player.Wait(10);
        Assert.True(IsOffered());

        static bool IsOffered() => Services.Get<ManagerUI>().IsShow(EUIPanel.MobileDailyGift);
    }

    [Fact]
    public void AnArchThatWasStoredInMidShowFiresNothingUntilItStandsAgain()
    {
        using var game = new WholeGame();
        FullFarm.Begin(game.Player, slimes: 1);
        Arch.Get<StagePropBuilding_Luminarie>()!.InstanceData!.EventType = Data_BuildingLuminarie.EEventType.InProgress;
        var place = Arch.GetLocalPosition().X;
        Farms.Store("Luminarie");

        Farms.ComeBack(game.Player);
        game.Player.Wait(5);
        Assert.Empty(Arch.Object.GetAllInChildren<Firework>(includeInactive: true));

        Farms.Move(game.Player, "Luminarie", place);
        Assert.NotEmpty(Arch.Object.GetAllInChildren<Firework>());
    }

    [Fact]
    public void TheShowMakesWayForWhoeverArrangesDecorationsAndGoesOnAfterwards()
    {
        using var game = new WholeGame();
        FullFarm.Begin(game.Player, slimes: 1);
        Arch.Get<StagePropBuilding_Luminarie>()!.FireworksPlayer.Play();
        game.Player.Wait(2);

        new BM_DecoEditModeChange(BM_DecoEditModeChange.EDecoEditMode.Move).Invoke();
        game.Player.Wait(0.5f);
        Assert.Empty(Arch.Object.GetAllInChildren<Firework>());

        game.Player.Press(Key.Escape);
        game.Player.Wait(5);
        Assert.NotEmpty(Arch.Object.GetAllInChildren<Firework>());
    }
}
