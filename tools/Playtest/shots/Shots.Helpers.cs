/*
 * Photographs the homes of the dog and the robot, before and after hiring. The hired entries start
 * the hiring first, and OpenHelperHome then builds the home and opens its page.
 */
namespace SlimeFarm.Playtest;

/// <summary>Pictures of dog and robot.</summary>
public static partial class Shots
{
    static Shot[] OfHelpers =>
    [
        OnFarm("dog-house", p => OpenHelperHome(p, "HappyHouse", EUIPanel.BuildingDogHouse)),
        OnFarm("dog-house-hired", p =>
        {
            // Not awaited: the home is built and opened while the hiring runs.
            Farms.Current.Logic.CreateHappy(1).Forget("Hiring the dog");
            OpenHelperHome(p, "HappyHouse", EUIPanel.BuildingDogHouse);
        }),
        OnFarm("robot-dock", p => OpenHelperHome(p, "RobotCleaner", EUIPanel.BuildingRobotCleaner)),
        OnFarm("robot-dock-hired", p =>
        {
            Farms.Current.Logic.CreateRobotCleaner(1).Forget("Hiring the robot");
            OpenHelperHome(p, "RobotCleaner", EUIPanel.BuildingRobotCleaner);
        }),
    ];

    /// <summary>Somebody may stand before the door, where a click would meet him.</summary>
    static void OpenHelperHome(Player player, string kind, EUIPanel page)
    {
        Farms.AddGems(100000);
        Farms.Build(player, kind, -2.3f);
        // Toggles, so the page must be closed beforehand.
        Farms.Current.UI.TogglePanel(page, Farms.Find(kind));
    }
}
