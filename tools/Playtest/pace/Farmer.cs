using static SlimeFarm.Playtest.Estate;

namespace SlimeFarm.Playtest;

/// <summary>
/// A player without a plan: he collects, works the fields, cooks, sells, buys what he can afford and looks after slimes and buildings, the
/// first that there is to do.
/// </summary>
public sealed class Farmer
{
    /// <summary>He leaves slimes alone that carry less than this part of what they can.</summary>
    const float WorthAPat = 0.5f;

    /// <summary>What he has touched gets a moment to answer.</summary>
    const float Pause = 3;

    /// <summary>The buttons that lead on, or else away.</summary>
    static readonly string[] Answers = ["LevelUp", "Ok", "Gift0", "Gift1", "Gift2", "Close"];

    readonly Hand _hand;
    readonly Grocer _grocer;
    readonly Func<bool>[] _work;
    readonly Dictionary<StageObjectBase, double> _tried = [];
    int _answers;

    public Farmer(Player player)
    {
        _hand = new Hand(player);
        _grocer = new Grocer(_hand);
        var breeder = new Breeder(player, _hand);
        _work =
        [
            Plant, Water, Harvest, _grocer.Cook, _grocer.Sell, new Shopper(player, _hand).Buy, _grocer.Ring, new Caretaker(_hand).Work,
            breeder.Adopt, breeder.MergeByMachine, breeder.Merge, breeder.PutToBed, breeder.Feed,
        ];
    }

    /// <summary>When he has last done more than that; gems alone soon get boring.</summary>
    public double LastWork { get; private set; } = Clocks.Real.Now;

    /// <summary>Does one thing; false when there is nothing to do.</summary>
    public bool Act()
    {
        if (Answer() || Collect())
            return true;
        if (!Array.Exists(_work, static work => work()))
            return Gather() || Pet();
        LastWork = Clocks.Real.Now;
        return true;
    }

    /// <summary>Deals with whatever has opened; a story without buttons goes on with any click.</summary>
    bool Answer()
    {
        var buttons = Ui.EnumerateVisible().OfType<Pressable>().Where(static button => Answers.Contains(button.Name));
        var gift = $"Gift{_answers % 3}"; // each card in turn: there may be no room for a slime
        if (buttons.Where(Hand.CanReach).MinBy(button => button.Name == gift ? -1 : Answers.IndexOf(button.Name)) is { } answer)
            _hand.Click(answer);
        else if (Services.Get<ManagerUI>().IsFarmDimmed)
            _hand.Click();
        else
            return false;
        _answers++;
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

    bool Pet() => Touch(Slimes.Where(static slime => !slime.Context.IsInBungalow && slime.GetGemProductionRate() >= WorthAPat));

    /// <summary>Crops that lie about, unless they were served or somebody is after them.</summary>
    bool Gather() => Touch(Farm.Data.Props.GetPropsOfType<StagePropFood>().Where(static food =>
        food is { IsPossibleToArchive: true, IsReserved: false, HasOwner: false }));

    bool Plant()
    {
        if (!Farm.Logic.HasFarmFieldEmpty() || _grocer.ChooseCrop() is not { } crop || !TouchField(static field => field.IsEmpty()))
            return false;
        _hand.ChooseCrop(crop);
        return true;
    }

    bool Water() => TouchField(static field => field is { IsDone: false, IsWatered: false }
        && field.TryGetCropData(out var crop) && crop.GetWateringGemPrice(Farm.GetLevel()) <= Gems);

    bool Harvest() => TouchField(static field => field.IsDone);

    bool TouchField(Predicate<Data_FarmField> isMeant) =>
        Touch(Buildings.Where(building => building.Get<StagePropBuilding_FarmField>()?.FarmField is { } field && isMeant(field)));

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
