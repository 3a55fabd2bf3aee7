using SlimeFarm.Game.Tests.Rules;

namespace SlimeFarm.Game.Tests.Buildings;

/// <summary>Gifts of the garden, and its neighbours.</summary>
[Collection("Loop")]
public sealed class GardenTests
{
    static readonly GardenDefinition Gifts = new()
    {
        guid = "gifts", name = "Default", RollIntervalSeconds = 5, BaseWeight_Crop = 10, BaseWeight_Food = 10,
        LootTable_Crop = { [PlayedFarm.Carrot] = new WeightCountPair(1, 3) },
        LootTable_Food = { [PlayedFarm.Carrot] = new WeightCountPair(1, 3) },
        LootTable_Slime = { [PlayedFarm.Baby] = 1 }, RarityTable_Slime = { [ERarity.Common] = 5 },
    };

    readonly PlayedFarm _farm = new(AddContent);

    StagePropBuilding Garden => _farm.Find(EBuildingType.Garden);

    Data_BuildingGardenController Controller => _farm.Stage.Data.Contents.Context.GardenController;

    [Fact]
    public void AGiftIsHandedOutAndTheNextOneTakesItsTime()
    {
        PlayedFarm.Do(() => _farm.Find(EBuildingType.Campfire).SetInstall(false)); // it attracts slimes
        Take();
        Assert.Equal(3, Foods);

        PlayedFarm.Do(new BM_GardenClaimReward(Garden.InstanceID).Invoke);
        PlayedFarm.Pass(0.5f);
        Assert.False(IsDialogShown);

        PlayedFarm.Do(() =>
        {
            for (var i = 0; i < 5; i++)
                Controller.OnTickSec_ForSlowUpdate(1);
        });
        Take();
        Assert.Equal(6, Foods);
    }

    /// <summary>The nearest of two fires is a neighbour of the highest tier up to 2 units away; a stored one is none.</summary>
    [Theory]
    [InlineData(2, true, 0.5f)]
    [InlineData(2.1f, true, 0)]
    [InlineData(50, true, 0.2f)]
    [InlineData(1, false, 0.2f)]
    public void NearNeighboursChangeTheGifts(float distance, bool isInstalled, float slimes)
    {
        var fire = _farm.Find(EBuildingType.Campfire);
        fire.Transform.LocalPosition = Garden.GetLocalPosition().OffsetX(distance);
        PlayedFarm.Do(() => _farm.Stage.Presenter.Creator.Create(fire.BuildingData, 1, Garden.GetLocalPosition().OffsetX(50)));
        PlayedFarm.Pass(0.5f);
        if (!isInstalled)
            PlayedFarm.Do(() => fire.SetInstall(false));
        Assert.True(Controller.TryGetCategoryProbability(Garden.InstanceID, out var chances));
        Assert.Equal(slimes, chances.Slime, 0.001f);
        Assert.Equal(isInstalled && distance <= 8, Controller.IsInRangeWithBuildings(Garden, EBuildingType.Campfire));
    }

    [Fact]
    public void ANeighbourCanTakeARarityAwayAndBringAnother()
    {
        var rule = new GardenInfluenceRule
        {
            HasBasePassive = true,
            CategoryDeltas = [new(EGardenRollCategory.Slime, BaseAdd: 100, 0, 0, 0, 0)],
            RarityDeltasByTier = [new(EDistanceTier.S, CommonAdd: -9, 0, RareAdd: 1, 0, 0, 0), new(EDistanceTier.A, 0, 0, 0, 0, 0, 50)],
        };
        var rng = new Rng(1);
        var gifts = Enumerable.Range(0, 40).Select(_ => GardenRoller.RollOnce(Gifts, [new(rule, EDistanceTier.S)], rng));
        var slimes = gifts.Where(static gift => gift.Category == EGardenRollCategory.Slime);
        Assert.Equal([ERarity.Rare], slimes.Select(static gift => gift.Rarity).Distinct());
        Assert.Equal(new() { [ERarity.Common] = 5 }, Gifts.RarityTable_Slime);
    }

    [Fact]
    public void HugeWeightsDoNotOverflow()
    {
        var (weights, rng) = (new Dictionary<string, int> { ["a"] = int.MaxValue, ["b"] = int.MaxValue }, new Rng(1));
        Assert.Equal(["a", "b"], Enumerable.Range(0, 40).Select(_ => GardenRoller.WeightedPick(weights, rng)).Distinct().Order());
    }

    [Fact]
    public void AGardenWithNothingToGiveSpendsItsTurnAndTellsOnceOfTheNext()
    {
        var nothing = new GardenDefinition { guid = "gifts", name = "Default", RollIntervalSeconds = 5, BaseWeight_Crop = 1 };
        var farm = new PlayedFarm(() => PlayedFarm.AddContent([EBuildingType.Garden], nothing));
        var (gardens, id, told) = (farm.Stage.Data.Contents.Context.GardenController, farm.Find(EBuildingType.Garden).InstanceID, 0);
        gardens.OnBuffed += _ => told++;

        Assert.False(PlayedFarm.Finish(() => farm.Logic.TryGardenGacha(id)));
        Assert.Equal((false, false), (gardens.CanRoll(id), IsDialogShown));

        PlayedFarm.Pass(10);
        Assert.Equal((true, 1), (gardens.CanRoll(id), told));
    }

    int Foods => _farm.Stage.Data.Props.GetPropsOfType<StagePropFood>().Count;

    static bool IsDialogShown => Services.Get<ManagerUI>().IsShow(EUIPanel.DialogBox);

    static void AddContent()
    {
        PlayedFarm.AddContent([EBuildingType.Garden, EBuildingType.Campfire], Gifts);
        var data = Services.Get<MasterData>().Database.GetDataList<Record>();
        var fire = data.OfType<BuildingData>().Single(static building => building.eBuildingType == EBuildingType.Campfire);
        Services.Add(new MasterData(new GameDatabase([.. data, new GardenInfluenceRule
        {
            guid = "fire", SourceBuilding = fire,
            HasDistanceBonus = true, MaxAppliedCount = 1,
            CategoryDeltas = [new(EGardenRollCategory.Slime, BaseAdd: 100, Add_S: 20, Add_A: -3, Add_B: 0, Add_C: 5)],
        }, new GardenInfluenceRule
        {
            guid = "fire again", SourceBuilding = fire, HasBasePassive = true, MaxAppliedCount = 1, // never counts
            CategoryDeltas = [new(EGardenRollCategory.Slime, BaseAdd: 100, 0, 0, 0, 0)],
        }])));
    }

    void Take()
    {
        Services.Get<ManagerUI>().HideUI(EUIPanel.StageActorSlimeNew); // has an OK, too
        PlayedFarm.Do(new BM_GardenClaimReward(Garden.InstanceID).Invoke);
        PlayedFarm.PassUntil(static () => IsDialogShown);
        PlayedFarm.Do(((Pressable)Ui.Find("Ok")!).Click);
        PlayedFarm.Pass(1);
    }
}
