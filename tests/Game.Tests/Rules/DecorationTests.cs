using static SlimeFarm.BM_DecoEditModeChange;
using static SlimeFarm.CursorInteraction;

namespace SlimeFarm.Game.Tests.Rules;

/// <summary>Arranging decorations, and the view behind the farm.</summary>
[Collection("Loop")]
public sealed class DecorationTests
{
    readonly PlayedFarm _farm = new();

    EInteraction Work => Services.Get<ManagerCursor>().CursorInteraction.Type;

    [Fact]
    public void ADecorationStaysWhereItIsPutAndGoesBackWhenThePlayerThinksBetter()
    {
        var tulips = new DecorationData { guid = "tulips", title = "Tulips", PricePurchase = { [EItemType.Gem] = 60 } };
        var slime = _farm.AddSlime();
        Assert.True(PlayedFarm.Finish(() => _farm.Logic.TryPurchaseStageObject(tulips, new Vector2(-1, 0))));
        PlayedFarm.Pass(2);
        var bought = Assert.Single(_farm.Stage.Data.Props.GetPropsOfType<StagePropDecoration>());

        using var loop = FrameLoop.Enter();
        new BM_DecoEditModeChange(EDecoEditMode.Move).Invoke();
        PlayedFarm.Pass(0.2f);
        Assert.False(slime.Viewer.VisualRoot.Object.Active);

        Pick(bought, pointer: 1);
        Services.Get<ManagerCursor>().InvokeComplete();
        Assert.Equal((1, EInteraction.DecorationChange), (MathF.Round(bought.GetLocalPosition().X, 2), Work));
        Assert.False(bought.Viewer.Collider.Enabled); // or a double click would pick it up again
        PlayedFarm.Pass(0.6f);
        Assert.True(bought.Viewer.Collider.Enabled);

        Pick(bought, pointer: 2);
        _farm.Logic.TryCancelWork();
        Assert.Equal((1, EInteraction.DecorationChange), (MathF.Round(bought.GetLocalPosition().X, 2), Work));

        _farm.Logic.TryCancelWork();
        PlayedFarm.Pass(0.6f);
        Assert.False(bought.Viewer.Collider.Enabled);
        Assert.Equal((EDecoEditMode.None, false, 1f),
            (_farm.Logic.DecoEditMode, Services.Get<ManagerCursor>().IsWorking, Clocks.Scaled.Scale));
        Assert.True(slime.Viewer.VisualRoot.Object.Active);
    }

    [Fact]
    public void ADoubleClickBuysOneFlower()
    {
        var tulips = new DecorationData { guid = "tulips", title = "Tulips", PricePurchase = { [EItemType.Gem] = 1 } };
        for (var x = -2; x <= 2; x++) // each falls from another side
        {
            Assert.True(Buy(x));
            PlayedFarm.Pass(0.1f);
            Assert.False(Buy(x));
        }

        bool Buy(int x) => PlayedFarm.Finish(() => _farm.Logic.TryPurchaseStageObject(tulips, new Vector2(x, 0)));
    }

    [Fact]
    public void NothingStaysInTheAirWhileArrangingAndSignsComeBackAsTheyWere()
    {
        var house = _farm.Stage.Presenter.GetFarmHouse()!.Object;
        var slime = _farm.AddSlime();
        var bubble = slime.Object.GetInChildren<EmojiController>(includeInactive: true)!;
        using var loop = FrameLoop.Enter();
        bubble.ShowTalkEmoji(EmojiController.ETalkStatus.Nice);
        _farm.Stage.Effect.ShowNotiBox(slime, "Carrot +1");
        _farm.Stage.Effect.ShowSlimeGetNew(slime);
        var effects = CountEffects();
        var (sign, idleBar) = (UIWorldFeelIcon.Build(house, 1).Object, UIWorldProgressBar.Build(house, 1).Object);

        new BM_DecoEditModeChange(EDecoEditMode.Move).Invoke();
        PlayedFarm.Pass(0.2f);
        Assert.Equal((false, false, 0), (sign.Active, bubble.Object.Active, CountEffects()));

        _farm.Logic.TryCancelWork();
        Assert.Equal((true, false, effects), (sign.Active, idleBar.Active, CountEffects()));

        int CountEffects() => _farm.Stage.View.Object.GetAllInChildren<FeedbackPlayer>()
            .Count(static effect => effect.Object.GetAllInChildren<StageRenderer>().Exists(static part => part.IsRunning));
    }

    [Theory]
    [InlineData(Key.UpArrow, -10, new[] { -6, -5 }, -4)] // past all that stand behind the slimes
    [InlineData(Key.UpArrow, -1, new[] { 3, 7 }, 4)]
    [InlineData(Key.UpArrow, -1, new[] { -1 }, 1)] // 0 belongs to the slimes
    [InlineData(Key.DownArrow, 9, new[] { 3, 7 }, 6)]
    [InlineData(Key.DownArrow, 5, new[] { 7 }, -1)]
    [InlineData(Key.DownArrow, -1, new[] { -1 }, -3)] // -2 belongs to the buildings
    public void ADecorationJumpsPastItsNeighbours(Key key, int order, int[] others, int expected)
    {
        foreach (var other in others)
            AddDecoration().Viewer.SetCustonSortingOrder(other);
        using var loop = FrameLoop.Enter();
        var moved = BeginMove();
        moved.Viewer.SetCustonSortingOrder(order);

        PlayedFarm.Press(key);

        Assert.Equal(expected, moved.Viewer.SortingGroup.SortingOrder);
    }

    [Fact]
    public void AMoveGoesOnUnlessThePlayerConfirmsTheRemoval()
    {
        using var loop = FrameLoop.Enter();
        var moved = BeginMove();

        PlayedFarm.Press(Key.RightArrow);
        Assert.Equal((true, 1f), (moved.Viewer.Renderer.FlipX, MathF.Round(moved.GetLocalPosition().X, 2))); // the pointer has it
        PlayedFarm.Press(Key.RightArrow);

        PlayedFarm.Press(Key.Delete);
        PlayedFarm.Press(Key.LeftArrow);
        PlayedFarm.Pass(3);
        PlayedFarm.Click("Cancel");
        Assert.Equal((true, false, EInteraction.MoveStageObject), (moved.IsValid, moved.Viewer.Renderer.FlipX, Work));

        PlayedFarm.Press(Key.Delete);
        PlayedFarm.Pass(3);
        PlayedFarm.Click("Ok");
        Assert.Equal((false, EInteraction.DecorationChange), (moved.IsValid, Work));
        Assert.Equal(0, _farm.Player.Statistics.Get(EStatisticsType.DecoRemoved));
    }

    [Fact]
    public void ADecorationInHandIsSavedAsItStoodBefore()
    {
        using var loop = FrameLoop.Enter();
        var moved = BeginMove();
        PlayedFarm.Press(Key.RightArrow);
        PlayedFarm.Press(Key.Equals);
        Assert.Equal((0, false, 1f), Saved());

        Services.Get<ManagerCursor>().InvokeComplete();
        Assert.Equal((1, true, 1.1f), Saved());

        (float, bool, float) Saved()
        {
            var saved = _farm.Stage.Data.Props.BuildRestoreDataList().Single(prop => prop.InstanceId == moved.InstanceID);
            return (MathF.Round(saved.LocalPosition.X, 2), saved.Renderer_FlipX, MathF.Round(saved.Renderer_localScale.X, 2));
        }
    }

    [Fact]
    public void HillsThatAreThereAlreadyAreTakenAwayButNeverTheSky()
    {
        using var loop = FrameLoop.Enter();
        var chosen = _farm.Player.Background.Context;
        var (sky, hills) = (new StageBackgroundData { guid = "sky" }, new StageBackgroundData { guid = "hills", Layer = 2 });
        foreach (var expected in (string[])["hills", ""])
        {
            _farm.Logic.ChangeBackground(sky, toggle: true);
            _farm.Logic.ChangeBackground(hills, toggle: true);
            Assert.Equal(("sky", expected), (chosen.BackgroundDataGuid, chosen.BackgroundLayersDataGuid[2]));
        }
    }

    StagePropDecoration AddDecoration() => PlayedFarm.Finish(() => _farm.Stage.Presenter.Creator
        .Create(new DecorationData { guid = "tulips", title = "Tulips" }, 1, Vector2.Zero).WaitForFirst<StagePropDecoration>(default))!;

    StagePropDecoration BeginMove()
    {
        var decoration = AddDecoration();
        new BM_DecoEditModeChange(EDecoEditMode.Move).Invoke();
        PlayedFarm.Pass(0.2f);
        Pick(decoration, pointer: 1);
        return decoration;
    }

    void Pick(StagePropDecoration decoration, float pointer)
    {
        decoration.OnMouseLeftUp();
        Assert.Equal(EInteraction.MoveStageObject, Work);
        var place = _farm.Stage.View.GOObjectContainer.Transform.ToWorld(new Vector2(pointer, 0));
        Input.FeedPointer(Services.Get<ManagerCamera>().MainCamera.WorldToScreen(place));
        PlayedFarm.Pass(0.1f);
    }
}
