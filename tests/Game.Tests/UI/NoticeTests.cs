using SlimeFarm.Game.Tests.Rules;

namespace SlimeFarm.Game.Tests.UI;

[Collection("Loop")]
public sealed class NoticeTests
{
    readonly PlayedFarm _farm = new();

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

    void Tell(bool isGuide)
    {
        using var loop = FrameLoop.Enter();
        if (isGuide)
            Services.Get<ManagerUI>().Interactions.ShowNpcNotiBox(UINpcPortraitImage.EType.Smile, "Two\nlines");
        else
            _farm.Stage.UI.ShowNotiBox("A line");
    }
}
