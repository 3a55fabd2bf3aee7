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
            Gem.icon = new Sprite
            {
                Key = "Gem", Page = "", Source = default, Trim = default, Size = default, Pivot = default, PixelsPerUnit = 1, Opaque = default,
            };

        using (FrameLoop.Enter())
            _farm.Stage.UI.ShowItemReward(EItemType.Gem, count, Vector2.Zero, new Vector2(100));

        Assert.Equal(isShown, IsShown);
        PlayedFarm.Pass(1.6f);
        Assert.Equal(isShown, IsShown);
        PlayedFarm.Pass(0.2f);
        Assert.False(IsShown);
    }

    static bool IsShown => Services.Get<ManagerUI>().IsShow(EUIPanel.RewardEffect);

    static EtcData Gem => Services.Get<MasterData>().Database.GetDataList<EtcData>().First(static data => data.ItemType == EItemType.Gem);
}
