using SlimeFarm.Game.Tests.Rules;

namespace SlimeFarm.Game.Tests.View;

[Collection("Loop")]
public sealed class FoodTests
{
    readonly PlayedFarm _farm = new();
    readonly StagePropFood _food;
    readonly StageActor_Slime _slime;

    public FoodTests()
    {
        (_food, _slime) = (_farm.AddFood(0.5f), _farm.AddSlime());
        _slime.ENV.FullnessCurve[0] = 1;
    }

    [Fact]
    public void OnlyWhoHasClaimedItEats()
    {
        Assert.False(_food.Interact(_slime, 0.1f, out _));

        _food.TryReserve(_slime);
        Assert.True(_food.Interact(_slime, 0.1f, out var progress));
        Assert.InRange(progress, 0.001f, 0.99f);

        var other = _farm.AddSlime(x: 1);
        _food.SetOwner(_slime);
        _food.ClearReserve();
        _food.TryReserve(other);
        Assert.False(_food.Interact(other, 0.1f, out _));
    }

    [Fact]
    public void WhatIsLeftIsSavedAndNothingLeftIsGone()
    {
        _food.TryReserve(_slime);
        _food.Interact(_slime, 0.1f, out _);
        var saved = new StagePropRestoreData();
        _food.GetDataForRestore(saved);
        var left = (StagePropFood.PropInstanceProperties)saved.Payload!;
        Assert.InRange(left.RemainingNutrition, 0.1f, PlayedFarm.Carrot.nutrition - 0.01f);

        _food.Despawn();
        left.RemainingNutrition = 0;
        _ = _farm.Stage.Presenter.Creator.CreateByRestoreData(PlayedFarm.Carrot, saved);
        PlayedFarm.Pass(0.5f);

        Assert.Empty(_farm.Stage.Data.Props.GetPropsOfType<StagePropFood>());
    }

    [Fact]
    public void ItSpoilsWhenItsTimeIsOver()
    {
        _food.OnTickSec_ForSlowUpdate(PlayedFarm.Carrot.MaxLifeTime);
        Assert.True(_food.IsValid);
        _food.OnTickSec_ForSlowUpdate(1);
        Assert.False(_food.IsValid);
    }

    [Fact]
    public void FoodThatIsReleasedInTheAirFallsDown()
    {
        _farm.Stage.Effect.ShowStageObjectDropEffect(_food, new Vector2(1, 0));
        PlayedFarm.Pass(0.1f);
        _food.ClearReserve();

        Assert.Equal(new Vector2(1, 0), _food.GetLocalPosition());
    }
}
