/*
 * Names the pictures of the yard: the large farm on each ground and at each hour, the skies over a
 * new farm, and the signs over the buildings. LiveOnFullFarm carries the main ones: it lays the
 * ground, lets a FarmHand run the farm for a while, holds the clock, then tidies crops, fire and
 * dialogs for the picture.
 */
namespace SlimeFarm.Playtest;

/// <summary>Pictures of the finished farm, at each time of the day and on each ground.</summary>
public static partial class Shots
{
    internal static readonly (string Name, float DayProgress)[] Hours = [("day", 0.3f), ("evening", 0.66f), ("night", 0.83f)];

    static readonly string[] Grounds = ["Meadow", "Blossom", "Autumn", "Sea", "Snow", "Stars"];

    static readonly (string Name, float DayProgress)[] Skies =
        [("sunrise", 0.02f), ("sunset", 0.7f), ("moonrise", 0.78f), ("moonset", 0.96f)];

    static IEnumerable<Shot> OfSky => Skies.Select(static sky => OnFarm(
        sky.Name, _ => Farms.Current.Data.Player.Context.InGameTime.DayProgress01 = sky.DayProgress));

    /// <summary>
    /// Six grounds times three hours make 18 shots, with names such as yard-meadow-day.
    /// </summary>
    static IEnumerable<Shot> OfYard =>
        from ground in Grounds
        from hour in Hours
        select new Shot($"yard-{ground.ToLowerInvariant()}-{hour.Name}", p => LiveOnFullFarm(p, ground, hour.DayProgress));

    /// <summary>All buildings ask for attention at once.</summary>
    static Shot Signs => new("signs", player =>
    {
        FullFarm.Begin(player, slimes: 1);
        foreach (var building in Farms.Current.Data.Props.GetPropsOfType<StagePropBuilding>())
            building.Object.GetInChildren<UIWorldFeelIcon>()?.ShowBang(0);
    });

    static void LiveOnFullFarm(Player player, string ground, float dayProgress)
    {
        const int seconds = 70;
        FullFarm.Begin(player);
        // Meadow looks for the title MeadowSet. Single throws if that set is missing or there are
        // two of it.
        var set = Services.Get<MasterData>().Database.GetDataList<StageBackgroundSetData>().Single(set => set.title == ground + "Set");
        foreach (var piece in set.BackgroundData)
            WorldMessageBroker.Publish(new ChangeStageBackground(piece, false));
        WorldMessageBroker.Publish(new ChangeStageBackgroundGround(set.GroundData!));
        var hand = new FarmHand();
        for (var second = 0; second < seconds; second++)
        {
            // The clock runs freely for seconds 0 to 49. From 50 to 69 it is put back each second,
            // as it would otherwise move on while the farm lives.
            if (second >= seconds - 20)
                Farms.Current.Data.Player.Context.InGameTime.DayProgress01 = dayProgress;
            hand.LiveASecond(player);
        }
        ShowAtItsBest(isDark: dayProgress > 0.5f);
        Farms.WelcomeNewSlimes();
        Services.Get<ManagerUI>().HideUI(EUIPanel.DialogBox, EUIPanel.NotiBoxWithNpc);
    }

    /// <summary>The crops are nearly ripe, and the fire burns after dark.</summary>
    static void ShowAtItsBest(bool isDark)
    {
        foreach (var building in Farms.Current.Data.Props.GetPropsOfType<StagePropBuilding>())
        {
            if (building.Get<StagePropBuilding_FarmField>()?.FarmField is { } field)
                field.Progress = field.Progress.ConvertAll(static _ => 0.955f);
            else if (building.Get<StagePropBuilding_Campfire>()?.InstanceData is { } fire && fire.IsBurning != isDark)
                Farms.Current.Data.Contents.Context.CampfireController.ToggleCampfireState(building.InstanceID);
        }
    }
}
