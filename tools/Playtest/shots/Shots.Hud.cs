namespace SlimeFarm.Playtest;

/// <summary>Pictures of what lies over the farm.</summary>
public static partial class Shots
{
    static Shot[] OfHud =>
    [
        OnFarm("hud", _ => { }),
        OnFarm("hud-night", p =>
        {
            Farms.Current.Data.Player.Context.InGameTime.DayProgress01 = 0.83f;
            p.Wait(3);
            ChooseSlime(p);
        }),
        OnFarm("hud-menu", p => p.Point(Places.Find("Hud.Favourites"))),
        OnFarm("hud-hidden", p => ClickNamed(p, "Hud.HideInterface")),
        OnFarm("bench-menu", p =>
        {
            Farms.Buy(p, "LogBench", -2.3f);
            Hold(p, "LogBench");
        }),
        OnFarm("keys-on-farm", p => new Keys(p).Reach("Restaurant")),
        OnFarm("building-menu", p => Hold(p, "Windmill")),
        OnFarm("farm-house-menu", p => Hold(p, "FarmHouse")),
        OnFarm("placing", p =>
        {
            Farms.Choose("LogBench");
            p.Point(Farms.ToScreen(new Vector2(-2, 0)));
        }),
    ];

    /// <summary>Keeps the pointer pressed on a building until its menu is there.</summary>
    static void Hold(Player player, string kind)
    {
        player.Hold(Places.Find(kind));
        player.Wait(0.5f);
        player.Point(Places.Find("FarmHouse.Move")); // a menu left alone goes away
    }
}
