using SkiaSharp;
using SlimeFarm.Playtest;

namespace SlimeFarm.Game.Tests.Tutorial;

/// <summary>What the guide points to on the farm can be seen, and her words hide no slime.</summary>
[Collection("Loop")]
public sealed class LessonHintPlaceTests : IDisposable
{
    readonly WholeGame _game = new();
    readonly GameStage _farm;

    public LessonHintPlaceTests() => _farm = _game.BeginFarm();

    static UIPanelTutorialFingerView View =>
        Services.Get<ManagerUI>().TryGetView<UIPanelTutorialFingerView>(EUIPanel.TutorialFinger, out var view) ? view : null!;

    static SKRect Words => Assert.Single(View.EnumerateAll().OfType<NoticeStrip>()).ScreenBounds;

    public void Dispose() => _game.Dispose();

    [Theory]
    [InlineData(-1, null, true)]
    [InlineData(0.84f, null, false)] // half of it can be seen
    [InlineData(2, "Close", true)]
    public void WhatASheetCoversIsReachedByClosingIt(float x, string? button, bool isFramed)
    {
        PutSlime(new Vector2(x, 0));
        PointTo("Slime");

        _farm.UI.Show(EUIPanel.MobileMainSlimeFeed);
        _game.Player.Wait(1);
        Assert.Equal((button, isFramed), (View.Target?.Control?.Name, View.Framed != null));

        _game.Player.Press(Key.Escape);
        _game.Player.Wait(1);
        Assert.Equal((true, true), (View.Target?.Thing != null, View.Framed != null));
    }

    [Fact]
    public void NoFrameStandsOnASheetThatCoversAMeal()
    {
        PutSlime(new Vector2(-2, 0));
        using (FrameLoop.Enter())
            _farm.Presenter.Creator.Create(_farm.Data.MasterData.FoodData.GetFood(EItemType.Food_Carrot)!, 1, new Vector2(2, 0));
        PointTo("", new TutorialWaypoint { TargetId = "Food", IsForWatching = true });
        Assert.IsType<StagePropFood>(View.Framed?.Thing);

        _farm.UI.Show(EUIPanel.MobileMainSlimeFeed);
        _game.Player.Wait(1);
        Assert.Equal((true, null), (View.Target?.Thing is StagePropFood, View.Framed));
    }

    [Theory]
    [InlineData(100)]
    [InlineData(120)]
    public void WordsStayAboveTheGemsWhereverASlimeGoes(int interfaceSize)
    {
        _farm.Logic.OnUISizeChanged((interfaceSize - 40) / 20);
        var slime = PutSlime(new Vector2(-1.6f, -0.6f));
        PointTo("Slime");
        var place = Words;
        Assert.InRange(place.Bottom, place.Height, Ui.Find("Gems")!.ScreenBounds.Top);

        slime.SetLocalPosition(new Vector2(1, Yard.Terrace));
        _game.Player.Wait(1);
        Assert.Equal(place, Words);
        Assert.False(place.IntersectsWith(TutorialTarget.At(slime).Box));
    }

    [Theory]
    [InlineData(-1.6f, false)]
    [InlineData(-1.6f, true)]
    [InlineData(0, true)]
    public void NoNoticeCoversHerWords(float x, bool isPlacing)
    {
        PutSlime(new Vector2(x, -0.6f));
        if (isPlacing)
        {
            var (windmill, carrot) = (Farms.Find("Windmill"), _farm.Data.MasterData.FoodData.GetFood(EItemType.Food_Carrot)!);
            windmill.Inventory.AddItem(carrot.ItemType, 1);
            using (FrameLoop.Enter())
                new BM_TakeFoodOut(windmill.Inventory, carrot).Invoke();
        }
        PointTo("Slime", new TutorialWaypoint { TargetId = "Slime", IsForPlacing = isPlacing });

        using (FrameLoop.Enter())
            _farm.UI.NpcNoti.OutOfMyGround();
        _game.Player.Wait(1);
        var strips = Ui.EnumerateVisible().OfType<NoticeStrip>().Select(static strip => strip.ScreenBounds).ToArray();
        Assert.Equal(2, strips.Length);
        Assert.False(strips[0].IntersectsWith(strips[1]));
    }

    [Fact]
    public void WordsStayInTheWindowWhenItChanges()
    {
        Screen.Size = new Vector2(500, 800);
        PointTo("FarmHouse");

        Screen.Size = new Vector2(1800, 500);
        _game.Player.Wait(1);
        Assert.InRange(Words.Bottom, Words.Height, Screen.Size.Y);
    }

    /// <summary>The only one; it stays there.</summary>
    StageActor_Slime PutSlime(Vector2 place)
    {
        var slime = Assert.Single(_farm.Data.Actors.Slimes);
        slime.BehaviorAI.StopAI();
        slime.CommandRunner.Clear();
        slime.SetLocalPosition(place);
        return slime;
    }

    void PointTo(string thing, params TutorialWaypoint[] way)
    {
        using (FrameLoop.Enter())
        {
            var presenter = new TutorialPresenter(_farm.UI);
            presenter.ShowFinger(thing, new LocalizedString("Lesson", "FirstWait"), showLeftClick: true, showRightClick: false);
            presenter.ShowHighlight(thing, default);
            presenter.ShowWay(way);
        }
        _game.Player.Wait(1);
    }
}
