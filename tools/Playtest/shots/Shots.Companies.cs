/*
 * Photographs a company of slimes at a chosen step of a chosen action. An entry names the step as
 * a type argument, the action, and how long to stay in that step; OnOuting prepares the farm,
 * sends the company out and waits for the step to come.
 */
using static SlimeFarm.Data_ContentSlimeCompany;

namespace SlimeFarm.Playtest;

/// <summary>Pictures of a company: on its way, and at each thing that it does together.</summary>
public static partial class Shots
{
    static Shot[] OfCompanies =>
    [
        OnOuting<Company_3_MemberGatheringCommand>("gathering", EActionType.PlayDance, 13),
        OnOuting<Company_5_MovingToTargetCommand>("march", EActionType.EdgeWatching, 4),
        OnOuting<Company_7_ActingCommand>("looking", EActionType.LookAround, 3),
        OnOuting<Company_7_ActingCommand>("nap", EActionType.SleepWithSameSlime, 0),
        OnOuting<Company_7_ActingCommand>("fence", EActionType.EdgeWatching, 3),
        OnOuting<Company_7_ActingCommand>("dance", EActionType.PlayDance, 1),
        OnOuting<Company_7_ActingCommand>("queue", EActionType.PretendToLineUp, 6),
        OnOuting<Company_7_ActingCommand>("gems", EActionType.DropOwnGemsAtFarmHouse, 2),
        OnOuting<Company_7_ActingCommand>("patrol", EActionType.OutskirtPatrol, 5),
        OnOuting<Company_7_ActingCommand>("restaurant", EActionType.UseRestaurant, 10),
    ];

    /// <summary>So many seconds into a step.</summary>
    static Shot OnOuting<TStep>(string name, EActionType action, float seconds) where TStep : CompanyStep => OnFarm("company-" + name, p =>
    {
        // The ground, the bench and the salads are made ready before the outing starts, so that
        // the company finds them there.
        Farms.Current.Logic.GroundSizeUp(3);
        Farms.Build(p, "LogBench", -2.6f);
        Farms.Find("Restaurant").Inventory.AddItem(EItemType.Food_Salad, 10);
        // Fails loudly when the step is not reached, or else the picture would show some other
        // moment under this name.
        if (!new Outing(p, action).WaitFor<TStep>())
            throw new PlaytestException($"the company does not come to {typeof(TStep).Name}");
        // Counted from the start of the step and not of the outing: 0 takes the nap as it begins,
        // 10 looks well into the restaurant visit.
        p.Wait(seconds);
    });
}
