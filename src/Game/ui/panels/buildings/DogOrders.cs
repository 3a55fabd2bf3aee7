/*
 * Shows a dog's portrait over round boxes, one for each chore, of which one at most is ticked.
 * Show remembers the orders it is given and ticks the first chore that is on in them; a tick by
 * the player then goes to those same orders. Without orders no box is ticked and a click changes
 * nothing.
 */
namespace SlimeFarm;

/// <summary>A dog with everything that it can be told to do.</summary>
public sealed class DogOrders : Column
{
    /// <summary>
    /// The order matters: Show takes the first chore that is on. Relax says yes to any orders, so
    /// it has to stay last or it would hide those behind it.
    /// </summary>
    static readonly (string Text, Func<Data_BuildingHappyHouse, bool> IsOn, Action<Data_BuildingHappyHouse> Choose)[] Chores =
    [
        ("Anything", static dog => dog.IsAutoAnything, static dog => dog.SetIsAutoAnything(true)),
        ("CollectCrops", static dog => dog.IsAutoCollectCrops, static dog => dog.SetIsAutoCollectCrops(true)),
        ("FetchGreenhouseCrops", static dog => dog.IsAutoCollectGreenhouseCrops, static dog => dog.SetIsAutoCollectGreenhouseCrops(true)),
        ("FetchGoods", static dog => dog.IsAutoCollectMarketGoods, static dog => dog.SetIsAutoCollectMarketGoods(true)),
        ("ServeCrops", static dog => dog.IsAutoDistributeCrops, static dog => dog.SetIsAutoDistributeCrops(true)),
        ("ServeDishes", static dog => dog.IsAutoDistributeRestaurantFood, static dog => dog.SetIsAutoDistributeRestaurantFood(true)),
        ("Relax", static _ => true, static dog => dog.Clear()),
    ];

    readonly HelperPortrait _dog;
    readonly TickBox[] _boxes;
    Data_BuildingHappyHouse? _orders;

    public DogOrders(string dog, string awayText)
    {
        Spacing = 26;
        _dog = Add(new HelperPortrait(dog, "Icon/Actor/" + dog, awayText));
        var (group, chores) = (new ToggleGroup(), Add(new Column { Spacing = 12 }));
        _boxes = [.. Chores.Select(chore => chores.Add(new TickBox
        {
            Name = $"{dog}.{chore.Text}", IsRound = true, Group = group,
            Changed = isOn =>
            {
                // A box that loses its tick gives no order; only the one that gains it does.
                if (isOn && _orders != null)
                    chore.Choose(_orders);
            },
        }))];
    }

    public void Show(bool isHere, Data_BuildingHappyHouse? orders)
    {
        _orders = orders;
        _dog.Show(isHere);
        // With only CollectCrops on this is 1. Without orders it is -1, which matches no box and
        // clears them.
        var chosen = orders == null ? -1 : Array.FindIndex(Chores, chore => chore.IsOn(orders));
        for (var i = 0; i < Chores.Length; i++)
        {
            _boxes[i].Label = GameLocalization.Get("Panel", "DogHouse." + Chores[i].Text);
            // Set silently, so that showing the orders does not give them again.
            _boxes[i].SetSilently(i == chosen);
        }
    }
}
