using SlimeFarm.Playtest;

namespace SlimeFarm.Game.Tests.Saves;

/// <summary>Ways out of a farm, with a disk that takes its time.</summary>
[Collection("Loop")]
public sealed class LeavingTests : IDisposable
{
    readonly SlowFiles _disk = new();
    readonly Player _player;

    public LeavingTests()
    {
        _player = new Player(new Vector2(1280, 720), files: _disk);
        Farms.Begin(_player);
        Worker.IsInline = false;
    }

    static bool IsShopOpen => Services.Get<ManagerUI>().IsShow(EUIPanel.MobileMainShop);

    public void Dispose()
    {
        _disk.IsSlow = false;
        _player.Dispose();
    }

    [Theory]
    [InlineData("title")]
    [InlineData("options")]
    [InlineData("window")]
    public void WhileAFarmIsSavedToBeLeftNobodyPlaysOn(string way)
    {
        using var loop = FrameLoop.Enter();
        _disk.IsSlow = true;
        Leave(way);
        _player.Wait(0.5f);
        Leave("window");
        _player.Click(Places.Find("Hud.Shop"));
        _player.Wait(0.5f);
        Assert.False(IsShopOpen || _player.Game.HasEnded);

        _disk.IsSlow = false;
        Await(() => _player.Game.HasEnded);
        Assert.Empty(_player.Errors);
    }

    [Fact]
    public void WhoStaysBecauseTheFarmCannotBeSavedPlaysOn()
    {
        using var loop = FrameLoop.Enter();
        _disk.IsBroken = true;
        Leave("title");
        Await(static () => Ui.Find("Cancel") != null);
        _player.Wait(0.5f);
        Places.Press(_player, "Cancel", "Hud.Shop");

        Assert.True(IsShopOpen && !Services.Get<ManagerTime>().IsPaused);
        Assert.Equal(2, _player.Errors.Count);
    }

    [Fact]
    public void WhoStaysFindsTimeAsItWas()
    {
        using var loop = FrameLoop.Enter();
        new BM_DecoEditModeChange(BM_DecoEditModeChange.EDecoEditMode.Move).Invoke();
        _player.Wait(0.5f);
        _disk.IsBroken = true;
        Leave("window");
        Await(static () => Ui.Find("Cancel") != null);
        _player.Wait(0.5f);
        Places.Press(_player, "Cancel");

        Assert.Equal(0, Clocks.Scaled.Scale);
    }

    void Leave(string way)
    {
        if (way == "title")
            UIMessageBroker.Publish(new UIMsgGoToTitle());
        else if (way == "window")
            _player.Game.RequestQuit();
        else
        {
            Farms.Current.Logic.ApplicationQuit().Forget("Quitting");
            Places.Press(_player, "Ok");
        }
    }

    void Await(Func<bool> condition) => OtherThreads.Await(condition, () => _player.Step());
}
