using SlimeFarm.Game.Tests.Rules;

namespace SlimeFarm.Game.Tests.View;

[Collection("Loop")]
public sealed class EffectTests
{
    readonly PlayedFarm _farm = new();

    GameStageEffect Effect => _farm.Stage.Effect;

    [Fact]
    public void EveryKindPlaysAndIsGoneAfterwards()
    {
        var manager = Services.Get<ManagerEffect>();
        foreach (var kind in Enum.GetValues<EEffects>())
            Assert.Equal(kind != EEffects.None, manager.TrySpawnAndPlay(kind, out _));
        var slime = _farm.AddSlime();
        Effect.ShowEvolveEffect(slime, 1);
        Effect.ShowGemGetEffect(slime, 5);
        Effect.ShowNotiBox(slime, "Hello");
        Assert.True(manager.TrySpawnAndPlay(EEffects.SlimeDust, out var last));

        PlayedFarm.Pass(12);

        Assert.False(last.IsAlive());
        Assert.Empty(_farm.Stage.View.Object.GetAllInChildren<FeedbackPlayer>(includeInactive: true));
    }

    [Theory]
    [InlineData(ERarity.Common)]
    [InlineData(ERarity.Mythic)]
    [InlineData((ERarity)77)]
    public void ASaleGoesOnExactlyOnceWhateverCanBeShown(ERarity rarity)
    {
        var slime = _farm.AddSlime();
        slime.Context.SetRarity(rarity);
        var calls = 0;
        Effect.ShowSellEffect(slime, () => calls++);
        Assert.Equal(1, calls);
        PlayedFarm.Pass(3);
        Assert.Equal(1, calls);
    }

    [Fact]
    public void WhoIsStartledOrTouchedInTheAirComesDown()
    {
        var slime = _farm.AddSlime();
        var house = _farm.Stage.Presenter.GetFarmHouse()!;
        var (ground, floor) = (slime.GetLocalPosition(), house.GetLocalPosition());
        SlimeTweenPresets.CreateStartleJump(slime.Transform);
        Effect.ShowBuildingInstallEffect(house);
        PlayedFarm.Pass(0.1f);

        SlimeTweenPresets.CreateStartleJump(slime.Transform);
        Effect.ShowBuildingTouchEffect(house);
        PlayedFarm.Pass(1);

        Assert.Equal((ground, Vector2.One), (slime.GetLocalPosition(), slime.Transform.LocalScale));
        Assert.Equal((floor, Vector2.One), (house.GetLocalPosition(), house.Transform.LocalScale));
    }
}
