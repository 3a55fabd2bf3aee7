/*
 * Photographs the farm house, the shop and its offers, and the moments when a building is gained
 * or can be gained. Pages are opened through the controls of the Hud; StoreBenches and OpenOffers
 * hold the steps that several entries share.
 */
namespace SlimeFarm.Playtest;

/// <summary>Pictures of the farm house and the shop.</summary>
public static partial class Shots
{
    static Shot[] OfFarmHouse =>
    [
        OnFarm("farm-house", p => ClickNamed(p, "Hud.Home")),
        OnFarm("farm-house-stored", StoreBenches),
        OnFarm("farm-house-grid", p =>
        {
            StoreBenches(p);
            ClickNamed(p, "ViewType");
        }),
        OnFarm("building-selector", p =>
        {
            StoreBenches(p);
            ClickNamed(p, "PlaceLogBench");
        }),
        OnFarm("shop", p => ClickNamed(p, "Hud.Shop")),
        OnFarm("shop-all", p =>
        {
            ClickNamed(p, "Hud.Shop");
            p.Wait(0.3f);
            ClickNamed(p, "OnlyBuildables");
            p.Wait(0.2f);
            p.Scroll(Screen.Size / 2, -100);
        }),
        OnFarm("shop-offers-new", OpenOffers),
        OnFarm("shop-offers", p =>
        {
            // Built before the offers open, in contrast to the entry above, which shows them on a
            // farm where no stand was built.
            Farms.Build(p, "CropsStand", -2.3f);
            OpenOffers(p);
        }),
        new("farm-house-full", p =>
        {
            FullFarm.Begin(p);
            ClickNamed(p, "Hud.Home");
        }),
        OnFarm("level-up", _ => Farms.LevelUp("FarmHouse")),
        OnFarm("next-building", _ => Farms.Current.Logic.SetupSilhouetteSystem()),
    ];

    static void OpenOffers(Player player)
    {
        ClickNamed(player, "Hud.Shop");
        player.Wait(0.4f);
        ClickNamed(player, "Shop.Offers");
    }

    /// <summary>Looks at his buildings, of which two benches are packed away.</summary>
    static void StoreBenches(Player player)
    {
        Farms.Build(player, "LogBench", -2.3f);
        Farms.Build(player, "LogBench", 2.3f);
        // The result is not checked, because the two benches built just above make sure that the
        // list is there.
        Farms.Current.Data.Props.TryGet(EBuildingType.LogBench, out var benches);
        // Walks over a copy, so that packing a bench away can't disturb the list while it is being
        // read.
        foreach (var bench in benches!.ToArray())
            bench.SetInstall(false);
        ClickNamed(player, "Hud.Home");
        // Lets the page open, so that callers can click on it at once.
        player.Wait(0.4f);
    }
}
