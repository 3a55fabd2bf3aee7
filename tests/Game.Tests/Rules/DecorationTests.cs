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

        Pick(bought, pointer: 2);
        _farm.Logic.TryCancelWork();
        Assert.Equal((1, EInteraction.DecorationChange), (MathF.Round(bought.GetLocalPosition().X, 2), Work));

        _farm.Logic.TryCancelWork();
        PlayedFarm.Pass(0.2f);
        Assert.Equal((EDecoEditMode.None, false, 1f), (_farm.Logic.DecoEditMode, Services.Get<ManagerCursor>().IsWorking, Clocks.Scaled.Scale));
        Assert.True(slime.Viewer.VisualRoot.Object.Active);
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

    void Pick(StagePropDecoration decoration, float pointer)
    {
        decoration.OnMouseLeftUp();
        Assert.Equal(EInteraction.MoveStageObject, Work);
        var place = _farm.Stage.View.GOObjectContainer.Transform.ToWorld(new Vector2(pointer, 0));
        Input.FeedPointer(Services.Get<ManagerCamera>().MainCamera.WorldToScreen(place));
        PlayedFarm.Pass(0.1f);
    }
}
