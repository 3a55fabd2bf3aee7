using SlimeFarm.Game.Tests.Rules;

namespace SlimeFarm.Game.Tests.View;

[Collection("Loop")]
public sealed class PileTests
{
    readonly PlayedFarm _farm = new();

    [Theory]
    [InlineData(5, 90, ERarity.Common, 10)]
    [InlineData(2, 50, ERarity.Epic, 45)]
    [InlineData(5, 900, ERarity.Mythic, 999)]
    public void DustHidesWhatTheSlimeDeserves(int stars, float level, ERarity rarity, int gems)
    {
        var dust = (StagePropETC_Dust)Put(EItemType.ETC_Dust);
        dust.SetupDust(stars, level, rarity);
        Assert.Equal(gems, dust.ItemCount);
    }

    [Fact]
    public void DustWantsToBeSweptAndThenShowsItsGems()
    {
        var dust = (StagePropETC_Dust)Put(EItemType.ETC_Dust);
        dust.SetupDust(1, 1, ERarity.Common);

        dust.OnMouseEnter();
        PlayedFarm.Pass(0.5f);
        Assert.True(dust.IsValid);

        for (var sweep = 0; sweep < 3 && dust.IsValid; sweep++)
            dust.OnMouseLeftUp();
        PlayedFarm.Pass(1);
        Assert.Equal((false, 10), (dust.IsValid, _farm.GemPiles().Sum()));
    }

    [Fact]
    public void GemsAreCollectedByPointingAndLieOnTheGroundWhereverTheyAreSaved()
    {
        var gems = Put(EItemType.Gem, new DropItem(EItemType.Gem, 30, true));
        Assert.Equal(0, gems.GetLocalPosition().Y);

        gems.OnMouseEnter();
        PlayedFarm.Pass(0.5f);

        Assert.Equal((false, 130), (gems.IsValid, _farm.Player.Inventory.GetItemCount(EItemType.Gem)));
    }

    StagePropETC Put(EItemType type, DropItem? items = null)
    {
        Assert.True(Services.Get<MasterData>().PropData.TryGetItemData(type, out var data));
        var roots = _farm.Stage.Presenter.Creator.Create(data, 1, Vector2.Zero, customUserData: items);
        PlayedFarm.Pass(0.1f);
        return (StagePropETC)roots[0].ObjectBase!;
    }
}
