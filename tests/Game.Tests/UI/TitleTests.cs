using SkiaSharp;
using SlimeFarm.Playtest;

namespace SlimeFarm.Game.Tests.UI;

/// <summary>The saved farms on the title.</summary>
[Collection("Loop")]
public sealed class TitleTests
{
    [Theory]
    [InlineData(1, false)]
    [InlineData(int.MaxValue, true)]
    public void AFarmIsDeletedOrThePlayerHearsThatItIsNot(int failures, bool isRefused)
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

        Assert.Equal(isRefused, Ui.Find("Delete0") != null);
        Assert.Equal(isRefused, Services.Get<ManagerUI>().IsShow(EUIPanel.MessageBox));
        Assert.Equal(isRefused ? 1 : 0, player.Errors.Count);
    }

    [Fact]
    public void ANameThatTheDiskRefusesIsToldAndSavedLater()
    {
        var disk = new MemoryFiles();
        using (var player = new Player(new Vector2(1280, 720), files: disk))
        {
            player.WaitUntil(Farms.IsTitleShown);
            Farms.Begin(player);
            Farms.Leave(player);
            player.Wait(1);
            disk.IsReadOnly = true;
            Places.Press(player, "Rename0");
            ((TextField)Ui.Find("SlotName")!).Value = "Ann's";
            player.Press(Key.Return);
            player.Wait(1);
            Assert.Contains("name", Reopening.AnswerMessage(player));
            disk.IsReadOnly = false;
        }
        WholeGame.StartWith();
        Assert.Equal("Ann's", new StageSaveLoadManager(disk).GetSlotProperty(0).SlotName);
    }

    [Fact]
    public void BetweenTitleAndFarmThereIsAlwaysSomethingToSee()
    {
        using var game = new WholeGame();
        game.BeginFarm();
        Farms.Save();
        UIMessageBroker.Publish(new UIMsgGoToTitle());
        WatchUntil(Farms.IsTitleShown);
        game.Player.Wait(1);
        game.Player.Click(Places.Find("Start"));
        WatchUntil(Farms.IsPlaying);

        void WatchUntil(Func<bool> isThere)
        {
            var sky = SKRectI.Create(1000, 100, 1, 1);
            using var seen = new SKBitmap(1, 1);
            using var canvas = new SKCanvas(seen);
            for (var frames = 0; frames < 600 && !isThere(); frames++)
            {
                game.Player.Step();
                game.Player.DrawPart(canvas, sky, default);
                Assert.True(seen.GetPixel(0, 0).Blue > 100, $"frame {frames}");
            }
            Assert.True(isThere());
        }
    }
}
