using SlimeFarm.Game.Tests.Rules;

namespace SlimeFarm.Game.Tests.UI;

/// <summary>Icons of what the player has earned, on their way.</summary>
[Collection("Loop")]
public sealed class RewardFlightTests
{
    readonly PlayedFarm _farm = new();

    [Theory]
    [InlineData(0, false, false)]
    [InlineData(5, false, false)]
    [InlineData(5, true, true)]
    public void ThePanelStaysUntilTheLastIconHasLanded(int count, bool hasPicture, bool isShown)
    {
        if (hasPicture)
            GiveGemAPicture();

        Reward(count);

        Assert.Equal(isShown, IsShown);
        PlayedFarm.Pass(1.6f);
        Assert.Equal(isShown, IsShown);
        PlayedFarm.Pass(0.2f);
        Assert.False(IsShown);
    }

    [Fact]
    public void ARewardThatComesWhileAnotherFliesIsSeenTooAndOnlyOnce()
    {
        GiveGemAPicture();
        Reward(1);
        PlayedFarm.Pass(1);

        Reward(1);
        Assert.Equal(2, CountIcons());
        PlayedFarm.Pass(1.3f);
        Assert.Equal(1, CountIcons());

        using (FrameLoop.Enter())
            Services.Get<ManagerUI>().Refresh();
        PlayedFarm.Pass(0.4f);
        Assert.False(IsShown);
    }

    void Reward(int count)
    {
        using (FrameLoop.Enter())
            _farm.Stage.UI.ShowItemReward(EItemType.Gem, count, Vector2.Zero, new Vector2(100));
    }

    static void GiveGemAPicture() => Gem.icon = new Sprite
    {
        Key = "Gem", Size = default, Pivot = default, PixelsPerUnit = 1, Opaque = default,
    };

    static int CountIcons() => Ui.EnumerateVisible().OfType<UIRewardEffectItem>().Count();

    static bool IsShown => Services.Get<ManagerUI>().IsShow(EUIPanel.RewardEffect);

    static EtcData Gem => Services.Get<MasterData>().Database.GetDataList<EtcData>().First(static data => data.ItemType == EItemType.Gem);
}
