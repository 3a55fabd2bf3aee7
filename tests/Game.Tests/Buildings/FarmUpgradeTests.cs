using SlimeFarm.Game.Tests.Rules;

namespace SlimeFarm.Game.Tests.Buildings;

/// <summary>The farm house grows, and the farm celebrates.</summary>
[Collection("Loop")]
public sealed class FarmUpgradeTests
{
    readonly FieldFarm _farm = new();

    [Theory]
    [InlineData(0.3f)] // the old house still sinks, the neighbours are in the air
    [InlineData(10)]
    public void NeighboursMakeRoomOnTheGroundAndAreSavedThere(float secondsBeforeLeaving)
    {
        var (near, outer) = (_farm.Buy(FieldFarm.Bench, 1).InstanceID, _farm.Buy(FieldFarm.Bench, 2.2f).InstanceID);
        var slime = _farm.AddSlime();

        Upgrade();
        PlayedFarm.Pass(secondsBeforeLeaving);
        Assert.Equal(secondsBeforeLeaving > 5, _farm.Stage.Presenter.FSM.Is<GameStagePresenterFSM_100_Play>());
        Assert.Equal(secondsBeforeLeaving > 5, _farm.GemPiles().Length > 0);
        Assert.False(secondsBeforeLeaving > 5 && (slime.CommandRunner.IsEmergencyMode || slime.BehaviorAI.IsBehaviorLocked));
        _farm.ComeBack();

        Assert.Equal((2, 1),
            (_farm.Find(EBuildingType.FarmHouse).BuildingData.BuildingLevel, _farm.Props.GetBuildingCount(EBuildingType.FarmHouse)));
        Assert.Equal(new Vector2(1.2525f, 0), PlaceOf(near));
        Assert.Equal(new Vector2(2.25f, 0), PlaceOf(outer)); // the ground ends here
        Assert.True(Ui.Main.Touchable);
    }

    [Fact]
    public void AShowThatFailsEndsInPlay()
    {
        var presenter = _farm.Stage.Presenter;
        PlayedFarm.Do(() => presenter.FSM.ShowFarmUpgrade(null!, _farm.Find(EBuildingType.FarmHouse)));
        PlayedFarm.Pass(2);
        Assert.True(presenter.FSM.Is<GameStagePresenterFSM_100_Play>() && Ui.Main.Touchable && _farm.Stage.CanSaveCurrentState());
    }

    void Upgrade()
    {
        var house = _farm.Find(EBuildingType.FarmHouse);
        (house.BuildingData.BuildingDataOfNextLevel, house.BuildingData.BuildingLevelUpCost) = (FieldFarm.LargeHouse, 300);
        PlayedFarm.Do(() => { _ = _farm.Logic.TryFacilityLevelUp(house); });
        foreach (var button in (string[])["LevelUp", "Ok"])
        {
            PlayedFarm.PassUntil(() => Ui.Find(button) != null);
            PlayedFarm.Do(((Pressable)Ui.Find(button)!).Click);
        }
        PlayedFarm.PassUntil(() => _farm.Stage.Presenter.FSM.Is<GameStagePresenterFSM_400_FarmUpgrade>());
    }

    Vector2 PlaceOf(int id) => _farm.Props.TryGet(id, out var building) ? building.GetLocalPosition() : default;
}
