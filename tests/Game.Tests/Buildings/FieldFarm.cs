using SkiaSharp;
using SlimeFarm.Game.Tests.Rules;

namespace SlimeFarm.Game.Tests.Buildings;

/// <summary>A farm in play, five units wide, with things to build and to plant. Everything that can be built is half a unit wide.</summary>
sealed class FieldFarm : PlayedFarm
{
    public FieldFarm() : base(AddContent)
    {
        Player.Tutorial.SkipTutorial();
        Player.Inventory.SetItemCount(EItemType.Gem, 1000);
    }

    /// <summary>Four plots with two carrots each, ripe after eight seconds of noon.</summary>
    public static CropData Carrots { get; } = new()
    {
        guid = "carrots", name = "Carrots", title = "Carrots", ItemType = EItemType.Crop_Carrot,
        GrowResult = EItemType.Food_Carrot, GrowResultCount = 2, GrowRatePerSecond = 1 / 3f,
        PricePurchase = { [EItemType.Gem] = 10 }, WateringGemPrice = { [1] = 4 },
        SlimeAppearanceRatio = 0.5f, SlimeAppearanceWeight = { [Baby] = 1 },
    };

    /// <summary>Nobody has set a price for their water, which therefore costs a hundred gems.</summary>
    public static CropData Melons { get; } = new() { guid = "melons", name = "Melons", title = "Melons", ItemType = EItemType.Crop_Carrot };

    public static BuffData EagerRoots { get; } = new() { guid = "eager", ContentModifiers = { ["GrowingSpeedUp"] = 1.6f } };

    public static BuildingData Field { get; } = new()
    {
        guid = "field", title = "Field", eBuildingType = EBuildingType.FarmField, MaxAmount = 2, PricePurchase = { [EItemType.Gem] = 60 },
    };

    public static BuildingData Bench { get; } = new()
    {
        guid = "bench", title = "Bench", eBuildingType = EBuildingType.Library, MaxAmount = 2, PricePurchase = { [EItemType.Gem] = 100 },
        BuildingLevelUpCost = 300, BuildingDataOfNextLevel = LargeBench,
    };

    public static BuildingData LargeBench => field ??= new()
    {
        guid = "bench2", title = "Bench2", eBuildingType = EBuildingType.Library, BuildingLevel = 2,
    };

    /// <summary>Half a unit wider than the house that stands on a new farm.</summary>
    public static BuildingData LargeHouse { get; } = new()
    {
        guid = "house2", title = "House2", eBuildingType = EBuildingType.FarmHouse, BuildingLevel = 2,
    };

    public int Gems => Player.Inventory.GetItemCount(EItemType.Gem);

    public GameStageDataProps Props => Stage.Data.Props;

    public int Count<T>() where T : StagePropBase => Props.GetPropsOfType<T>().Count;

    /// <summary>Buys a building without asking; the test fails when it can't stand there.</summary>
    public StagePropBuilding Buy(BuildingData kind, float x)
    {
        var count = Count<StagePropBuilding>();
        Finish(() => Logic.TryPurchaseFacility(kind, new Vector2(x, 0)));
        Assert.Equal(count + 1, Count<StagePropBuilding>());
        return Props.GetPropsOfType<StagePropBuilding>()[^1];
    }

    static void AddContent()
    {
        foreach (var kind in (BuildingData[])[Field, Bench, LargeBench, LargeHouse])
            Templates.Register(kind, new Template(kind.title, thing => Build(thing, kind)));
        var preview = new BuildingData { guid = "preview", title = "Preview", eBuildingType = EBuildingType.Preview };
        var known = Services.Get<MasterData>().Database.GetDataList<Record>();
        foreach (var costs in known.OfType<BuildingEnv>())
            costs.FarmFieldCosts = new() { [0] = 60, [1] = 120, [2] = 350, [3] = 1200 };
        Services.Add(new MasterData(new GameDatabase(
            [.. known, Field, Bench, LargeBench, LargeHouse, Carrots, Melons, EagerRoots, preview])));
    }

    static void Build(SceneObject thing, BuildingData kind)
    {
        var viewer = StageObjectSpriteViewer.Build(thing, new Sprite
        {
            Key = kind.title, Size = new SKSizeI(50, 50), Opaque = new SKRectI(0, 0, 50, 50),
            Pivot = new Vector2(25, 50), Footprint = 50, PixelsPerUnit = 100,
        });
        thing.Add(new StagePropBuilding { Viewer = viewer });
        if (kind == Field)
            StagePropBuilding_FarmField.Build(thing, viewer);
    }
}
