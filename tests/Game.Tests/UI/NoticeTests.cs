using SlimeFarm.Game.Tests.Rules;

namespace SlimeFarm.Game.Tests.UI;

[Collection("Loop")]
public sealed class NoticeTests
{
    readonly PlayedFarm _farm = new();

    public NoticeTests() => PlayedFarm.PutCardAway();

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void TwoNoticesAreBothReadable(bool isGuideFirst)
    {
        foreach (var isGuide in new[] { isGuideFirst, !isGuideFirst })
        {
            Tell(isGuide);
            PlayedFarm.Pass(1);
        }

        var strips = Ui.EnumerateVisible().OfType<NoticeStrip>().Select(static strip => strip.ScreenBounds).ToArray();
        Assert.Equal(2, strips.Length);
        Assert.False(strips[0].IntersectsWith(strips[1]));
    }

    [Fact]
    public void ANoticeStaysItsTimeWhenAPageIsOpened()
    {
        Tell(isGuide: true);
        PlayedFarm.Pass(1);
        Open(EUIPanel.BuildingCollection);
        Assert.Single(Ui.EnumerateVisible().OfType<NoticeStrip>());

        PlayedFarm.Pass(3);
        Assert.Empty(Ui.EnumerateVisible().OfType<NoticeStrip>());
    }

    [Fact]
    public void WordsAboutAPageStandBelowTheStripOfWhatIsTakenOutOfIt()
    {
        _farm.Find(EBuildingType.Windmill).Inventory.AddItem(PlayedFarm.Carrot.ItemType, 1);
        Open(EUIPanel.MobileMainSlimeFeed);
        Tell(isGuide: true);
        using (FrameLoop.Enter())
            new BM_TakeFoodOut(_farm.Find(EBuildingType.Windmill).Inventory, PlayedFarm.Carrot).Invoke();
        PlayedFarm.Pass(1);

        var words = Ui.EnumerateVisible().OfType<NoticeStrip>().Single().ScreenBounds;
        var strip = Ui.EnumerateVisible().OfType<UIPanelPreviewGuideView>().Single().EnumerateAll().OfType<InkGlass>().First().ScreenBounds;
        Assert.False(words.IntersectsWith(strip));
    }

    void Open(EUIPanel page)
    {
        using (FrameLoop.Enter())
            _farm.Stage.UI.Show(page);
        PlayedFarm.Pass(0.5f);
    }

    void Tell(bool isGuide)
    {
        using var loop = FrameLoop.Enter();
        if (isGuide)
            Services.Get<ManagerUI>().Interactions.ShowNpcNotiBox(UINpcPortraitImage.EType.Smile, "Two\nlines");
        else
            _farm.Stage.UI.ShowNotiBox("A line");
    }
}
