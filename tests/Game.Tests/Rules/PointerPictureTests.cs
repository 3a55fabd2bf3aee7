using static SlimeFarm.CursorInteraction;

namespace SlimeFarm.Game.Tests.Rules;

/// <summary>What the pointer looks like over the farm.</summary>
[Collection("Loop")]
public sealed class PointerPictureTests
{
    readonly PlayedFarm _farm = new();

    [Fact]
    public void ThePointerShowsWhatAClickWouldDo()
    {
        using var loop = FrameLoop.Enter();
        var (slime, food, house) = (_farm.AddSlime(), _farm.AddFood(1), _farm.Stage.Presenter.GetFarmHouse()!);

        Assert.Equal(EInteraction.Petting, PictureOver(slime));
        slime.FSMBehavior.Enter(EBehaviorType.Sleep);
        Assert.Equal(EInteraction.WakeUp, PictureOver(slime));
        Assert.Equal(EInteraction.ItemPickup, PictureOver(food));
        Assert.Equal(EInteraction.BuildingGoIn, PictureOver(house));

        _farm.Logic.StageObjectMouseExit(house);
        Assert.True(Services.Get<ManagerCursor>().CursorInteraction.IsClear);
    }

    EInteraction PictureOver(StageObjectBase thing)
    {
        _farm.Logic.StageObjectMouseEnter(thing);
        return Services.Get<ManagerCursor>().Picture;
    }
}
