using SlimeFarm.Playtest;

namespace SlimeFarm.Game.Tests.UI;

/// <summary>The saved farms on the title.</summary>
[Collection("Loop")]
public sealed class TitleTests
{
    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    public void AFarmIsDeletedOrThePlayerHearsThatItIsNot(int failures)
    {
        var disk = new FailingFiles(new MemoryFiles(), int.MaxValue, failures);
        using var player = new Player(new Vector2(1280, 720), files: disk);
        player.WaitUntil(Farms.IsTitleShown);
        Farms.Begin(player);
        Farms.Leave(player);
        player.Wait(1);
        player.Click(Places.Find("Delete0"));
        player.Wait(1);

        disk.FirstFailure = disk.Operations;
        player.Click(Places.Find("Ok"));
        player.Wait(1);

        Assert.Equal(failures > 0, Ui.Find("Delete0") != null);
        Assert.Equal(failures > 0, Services.Get<ManagerUI>().IsShow(EUIPanel.MessageBox));
        Assert.Equal(failures, player.Errors.Count);
    }
}
