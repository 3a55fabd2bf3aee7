namespace SlimeFarm.Playtest;

/// <summary>
/// A player without a plan: he collects, plants, waters, harvests, buys what he can afford, and lays grown slimes on their twins, the first
/// that there is to do.
/// </summary>
public sealed class Farmer(Player player)
{
    /// <summary>He leaves slimes alone that carry less than this part of what they can.</summary>
    const float WorthAPat = 0.5f;

    /// <summary>What he has touched gets a moment to answer.</summary>
    const float Pause = 3;

    /// <summary>He always keeps enough for a few seeds.</summary>
    const int Reserve = 60;

    /// <summary>Opening the shop, finding the thing and choosing it.</summary>
    const float Shopping = 3;

    /// <summary>The buttons that lead on, or else away.</summary>
    static readonly string[] Answers = ["LevelUp", "Ok", "Gift0", "Close"];

    readonly Hand _hand = new(player);
    readonly Shopper _shopper = new(player);
    readonly Dictionary<StageObjectBase, double> _tried = [];

    static GameStage Farm => Farms.Current;

    static int Gems => Farm.Data.Player.Context.Inventory.GetItemCount(EItemType.Gem);

    /// <summary>When he has last done more than that; gems alone soon get boring.</summary>
    public double LastWork { get; private set; } = Clocks.Real.Now;

    /// <summary>Does one thing; false when there is nothing to do.</summary>
    public bool Act()
    {
        if (Answer() || Collect())
            return true;
        if (!(Plant() || Water() || Harvest() || Buy() || Merge()))
            return Pet();
        LastWork = Clocks.Real.Now;
        return true;
    }

    /// <summary>Deals with whatever has opened; a story without buttons goes on with any click.</summary>
    bool Answer()
    {
        var buttons = Ui.EnumerateVisible().OfType<Pressable>().Where(static button => Answers.Contains(button.Name));
        if (buttons.Where(Hand.CanReach).MinBy(static button => Answers.IndexOf(button.Name)) is { } button)
            _hand.Click(button);
        else if (Services.Get<ManagerUI>().IsFarmDimmed)
            _hand.Click();
        else
            return false;
        return true;
    }

    /// <summary>The pointer only has to pass over the gems.</summary>
    bool Collect()
    {
        if (FindNearest(Farm.Data.Props.GetPropsOfType<StagePropETC_Gem>()) is not { } pile)
            return false;
        _hand.Reach(pile);
        return true;
    }

    bool Pet() => Touch(
        Farm.Data.Actors.GetActorsOfType<StageActor_Slime>().Where(static slime => slime.GetGemProductionRate() >= WorthAPat));

    bool Plant()
    {
        if (ChooseCrop() is not { } crop || !TouchField(static field => field.IsEmpty()))
            return false;
        var name = "ui.farmfield.buycrop." + crop.name.ToLowerInvariant();
        if (player.WaitUntil(() => Ui.Find(name) != null, 1))
            _hand.Click(Ui.Find(name)!);
        return true;
    }

    bool Water() => TouchField(static field => field is { IsDone: false, IsWatered: false }
        && field.TryGetCropData(out var crop) && crop.GetWateringGemPrice(Farm.GetLevel()) <= Gems);

    bool Harvest() => TouchField(static field => field.IsDone);

    /// <summary>The next field, or else the cheapest thing that he doesn't have yet.</summary>
    bool Buy()
    {
        if (_shopper.ChooseNext() is not { } next || next.Price + Reserve > Gems)
            return false;
        player.Wait(Shopping);
        next.Buy();
        return true;
    }

    /// <summary>Two grown slimes of a kind become one with another star.</summary>
    bool Merge()
    {
        var pair = Farm.Data.Actors.GetActorsOfType<StageActor_Slime>()
            .Where(static slime => slime is { SlimeData: { EvolveData: null, StarGrade: < 5 }, BehaviorAI.IsBehaviorLocked: false })
            .Where(slime => Hand.Find(slime) != null)
            .GroupBy(static slime => slime.Data)
            .FirstOrDefault(static twins => twins.Count() > 1)?.ToArray();
        if (pair == null)
            return false;
        _hand.Drag(pair[0], pair[1]);
        return true;
    }

    /// <summary>The one that he has planted least often, so that he sees them all.</summary>
    static CropData? ChooseCrop()
    {
        var fields = Farm.Data.Contents.Context.FarmFieldController.DataInstanceDic.Values;
        var planted = fields.SelectMany(static field => field.HistoryPlotType).CountBy(static crop => crop).ToDictionary();
        return Farm.Data.MasterData.CropData.DataList
            .Where(static crop => crop.GetPricePurhcaseByGem() <= Gems && Farm.Data.Props.HasBuildingAll(crop.RequiredBuildingLevel))
            .OrderBy(crop => planted.GetValueOrDefault(crop.ItemType))
            .ThenBy(static crop => crop.GetPricePurhcaseByGem())
            .FirstOrDefault();
    }

    bool TouchField(Predicate<Data_FarmField> isMeant) => Touch(Farm.Data.Props.GetPropsOfType<StagePropBuilding>().Where(building =>
        building.IsInstalled && building.Get<StagePropBuilding_FarmField>()?.FarmField is { } field && isMeant(field)));

    bool Touch(IEnumerable<StageObjectBase> things)
    {
        if (FindNearest(things) is not { } nearest)
            return false;
        _hand.Click(nearest);
        return true;
    }

    /// <summary>The nearest to his hand, of those that he can see and has not just tried.</summary>
    StageObjectBase? FindNearest(IEnumerable<StageObjectBase> things)
    {
        var now = Clocks.Real.Now;
        var nearest = things
            .Where(thing => now - _tried.GetValueOrDefault(thing, -Pause) >= Pause && Hand.Find(thing) != null)
            .MinBy(static thing => Vector2.Distance(Farms.ToScreen(thing.GetLocalPosition()), Input.Pointer));
        if (nearest != null)
            _tried[nearest] = now;
        return nearest;
    }
}
