using SlimeFarm.Game.Tests.Rules;

namespace SlimeFarm.Game.Tests.Tutorial;

/// <summary>The finger knows the way from wherever the player has got to.</summary>
[Collection("Loop")]
public sealed class TutorialFingerTests
{
    readonly PlayedFarm _farm = new();
    readonly Pressable _tab = Ui.Main.Add(new Pressable { Name = "Tab", Size = new Vector2(50) });
    readonly Pressable _buy = Ui.Main.Add(new Pressable { Name = "Buy", Size = new Vector2(50) });

    static UIPanelTutorialFingerView View =>
        Services.Get<ManagerUI>().TryGetView<UIPanelTutorialFingerView>(EUIPanel.TutorialFinger, out var view) ? view : null!;

    [Fact]
    public void ItPointsToTheLastThingOnTheWayThatCanBeClicked()
    {
        PlayedFarm.Pass(2);
        Services.Get<ManagerUI>().HideAll(); // the card of the first slime
        using (FrameLoop.Enter())
        {
            var presenter = new TutorialPresenter(_farm.Stage.UI);
            presenter.ShowFinger("Buy", default, showLeftClick: true, showRightClick: false);
            presenter.ShowHighlight("Buy", default);
            presenter.ShowWay(
                [new() { TargetId = "FarmHouse" }, new() { TargetId = "Tab" }, new() { TargetId = "Windmill", IsForPlacing = true }]);
        }
        Assert.Same(_buy, Find()?.Control);

        _buy.Visible = false;
        Assert.Same(_tab, Find()?.Control);

        _tab.Remove();
        Assert.Equal(_farm.Stage.Presenter.GetFarmHouse(), Find()?.Thing);

        Services.Get<ManagerCursor>().SetCursorInteraction(CursorInteraction.EInteraction.PurchaseStageObject, "a building");
        var guest = Find()?.Thing!;
        Assert.Equal(("Windmill", true), (guest.Data.title, View.IsTapping));

        _farm.AddFood(1).TryReserve(guest);
        Assert.Equal((guest, false), (Find()?.Thing, View.IsTapping));
    }

    [Fact]
    public void WhoHasServedIsNotSentToBuyMoreUntilTheFoodIsLeftAlone()
    {
        PlayedFarm.Pass(2);
        Services.Get<ManagerUI>().HideAll();
        var food = _farm.AddFood(-2);
        using (FrameLoop.Enter())
        {
            var presenter = new TutorialPresenter(_farm.Stage.UI);
            presenter.ShowFinger("", default, showLeftClick: true, showRightClick: false);
            presenter.ShowHighlight("", default);
            presenter.ShowWay([new() { TargetId = "Buy" }, new() { TargetId = "Food", IsForWatching = true }]);
        }
        Assert.Equal(food, Find()?.Thing);

        PlayedFarm.Pass(25);
        Assert.Same(_buy, Find()?.Control);
    }

    static TutorialTarget? Find()
    {
        PlayedFarm.Pass(0.2f);
        Assert.Equal(View.Target, View.Framed);
        return View.Target;
    }
}
