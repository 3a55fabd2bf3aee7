namespace SlimeFarm.Game.Tests.Rules;

/// <summary>The gifts that the game is shipped with.</summary>
[Collection("Loop")]
public sealed class GiftContentTests : IDisposable
{
    /// <summary>They come in place of a slime that finds no room, and only then.</summary>
    const string PlainGems = "PlainGems";

    readonly WholeGame _game = new();
    readonly GameStage _farm;

    public GiftContentTests() => _farm = _game.BeginFarm();

    Data_DailyGiftController Gifts => _farm.Data.Contents.Context.DailyGiftController;

    public void Dispose() => _game.Dispose();

    [Fact]
    public void EveryRewardComesSoonerOrLaterAndNoDayOffersGemsTwice()
    {
        var groups = _farm.Data.MasterData.DailyGiftGroup;
        var unseen = groups.Where(static group => group.title != PlainGems)
            .SelectMany(static group => group.SlimeRewards.Keys.Concat<Record>(group.FoodRewards.Keys).Append(group))
            .Select(static record => record.guid).ToHashSet();
        var day = new Data_DailyGift();
        for (var i = 0; i < 8000; i++)
        {
            Gifts.CreateGiftOption(2 + i % 40, day);
            var kinds = day.Options.Select(option => groups.Single(group => group.guid == option.GiftGroupGuid)).ToArray();
            Assert.Equal(3, kinds.Length);
            Assert.InRange(kinds.Count(static gift => gift.ItemRewards.Count + gift.SlimeRewards.Count > 0), 0, 1);
            unseen.ExceptWith(
                day.Options.SelectMany(static option => new[] { option.GiftGroupGuid, option.SpecificSlimeGuid, option.SpecificFoodGuid }));
        }
        Assert.Empty(unseen);
    }

    [Fact]
    public void GemsInPlaceOfASlimeAreAsManyAsTheDayHasNotedDown()
    {
        var groups = _farm.Data.MasterData.DailyGiftGroup;
        var (day, slimes) = (new Data_DailyGift(), groups.First(static group => group.SlimeRewards.Count > 0));

        Gifts.CreateOptionOne(day, new DailyGiftPack { DailyGiftGroups = [slimes] }, hasRoomForSlime: false);

        var gems = groups.Single(static group => group.title == PlainGems);
        Assert.Equal((gems.guid, gems.ItemRewards[EItemType.Gem]), (day.Options[0].GiftGroupGuid, day.Options[0].Amount));
    }

    [Fact]
    public void TheLuckyStarWorksOneTimeInFive()
    {
        var slime = _farm.Data.Actors.Slimes.Single();
        var star = _farm.Data.MasterData.DailyGiftGroup.Single(static group => group.GroupType == EDailyGiftGroup.RandomSlimeRarityUp);
        Gifts.GetOrAddInstanceData(2)!.Options[0] = new DailyGiftOptionState { GiftGroupGuid = star.guid };
        var raised = 0;
        for (var i = 0; i < 300; i++)
        {
            slime.Context.SetRarity(ERarity.Common);
            _farm.Logic.ClaimDailyGift(2, 0).Forget("Wishing on a star");
            raised += slime.Context.Rarity - ERarity.Common;
        }
        Assert.InRange(raised, 30, 95);
    }
}
