using SlimeFarm.Playtest;
using static SlimeFarm.BM_MobileSlimeNew;

namespace SlimeFarm.Game.Tests.Rules;

/// <summary>Slimes that look for a home, and those that the player sends for.</summary>
[Collection("Loop")]
public sealed class AdoptionTests : IDisposable
{
    readonly WholeGame _game = new();

    public AdoptionTests() => _game.BeginFarm();

    static Data_SlimeAdoption Adoption => Farms.Current.Logic.SlimeAdoption;

    static List<AdoptionSlimeData> Candidates => Adoption.AdoptionBasicState.CandidateSlimes;

    static StageActor_Slime[] Slimes => Farms.Current.Data.Actors.Slimes;

    public void Dispose() => _game.Dispose();

    [Fact]
    public void TwoQuickPressesBringOneSlimeAndTheOfferStaysClosedAfterALoad()
    {
        using var loop = FrameLoop.Enter();
        var (before, chosen) = (Slimes.Length, Candidates[1]);
        chosen.SlimeRarity = ERarity.Epic;
        Farms.Current.UI.ShowMobileMainSlime();
        _game.Player.Wait(0.5f);
        ((Pressable)Ui.Find("Adopt1")!).Click();
        Take(ECommandType.TakeNewBasicAdoptionSlime, Candidates[2]);
        Assert.False(Farms.Current.UI.ManagerUI.IsShow(EUIPanel.MobileMainSlime));

        Farms.WelcomeNewSlimes();
        Farms.Leave(_game.Player);
        Farms.ComeBack(_game.Player);
        Take(ECommandType.TakeNewBasicAdoptionSlime, Candidates[0]);

        Assert.Equal((before + 1, 1), (Slimes.Length, Adoption.AdoptionBasicState.AdoptionCount));
        Assert.Equal([true, false, true], Candidates.Select(static candidate => candidate.HasGoneOn));
        Assert.Contains(Slimes, slime => slime.SlimeData.guid == chosen.SlimeGuid && slime.Context.Rarity == ERarity.Epic);
        Assert.Empty(_game.Player.Errors);
    }

    [Fact]
    public void NobodyComesWithoutItsAdvertisementOrFromOutsideTheOfferAndAFailureLeavesTheOfferOpen()
    {
        var before = Slimes.Length;
        Take(ECommandType.TakeNewRewardedAdSlime, Adoption.AdoptionAdState.CandidateSlimes[0]);
        Take(ECommandType.TakeNewBasicAdoptionSlime, Adoption.AdoptionAdState.CandidateSlimes[0]);
        Candidates[0].SlimeGuid = "a kind that is gone";
        Take(ECommandType.TakeNewBasicAdoptionSlime, Candidates[0]);

        Assert.Equal((before, 0), (Slimes.Length, Adoption.AdoptionBasicState.AdoptionCount));
        Assert.DoesNotContain(Candidates, static candidate => candidate.IsAdopted);
    }

    [Theory]
    [InlineData(4, false)]
    [InlineData(5, true)]
    public void AnHourAwayBringsNewVisitorsAndDearOnesOnlyToWhoHasAdoptedOften(int adoptions, bool mayCost)
    {
        Adoption.SetBasicStateAdopted(false);
        Adoption.AdoptionBasicState.AdoptionCount = adoptions;
        Farms.Current.Logic.ProcessOfflineTime(3000);
        Assert.True(Candidates[0].IsAdopted);

        var wasDear = false;
        for (var i = 0; i < 20; i++)
        {
            Farms.Current.Logic.ProcessOfflineTime(5000);
            Assert.Equal((3, 3600), (Candidates.Count(static c => !c.IsAdopted), Adoption.AdoptionBasicState.RemainCandidateTime));
            Assert.Equal(0, Candidates[0].Price);
            Assert.All(Adoption.AdoptionAdState.CandidateSlimes, static c => Assert.True(c.SlimeRarity <= ERarity.Epic));
            wasDear |= Candidates.Exists(static c => c.Price > 0);
        }
        Assert.Equal(mayCost, wasDear);
    }

    [Fact]
    public void ASlimeThatWasTriedForComesEvenWhenTheBungalowStandsAtTheEdge()
    {
        var (stage, before) = (Farms.Current, Slimes.Length);
        Farms.AddGems(50_000);
        Farms.Buy(_game.Player, "SlimeBungalow", 2.3f);
        Farms.Find("SlimeBungalow").SetLocalPosition(new Vector2(stage.Data.Contents.Context.StageGroundSize / 2f - 0.1f, 0));
        var kind = stage.Data.MasterData.ActorData.SlimeDataList.First(static kind => kind.GetPricePurhcaseByGem() > 0);
        new BM_SlimeBuyOption(true, kind, ERarity.Common, 1).Invoke();
        _game.Player.Wait(1);
        Assert.Equal(before + 1, Slimes.Length);
    }

    void Take(ECommandType command, AdoptionSlimeData candidate)
    {
        UIMessageBroker.Publish(new BM_MobileSlimeNew(command, candidate));
        _game.Player.Wait(2);
    }
}
