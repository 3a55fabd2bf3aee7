/*
 * Turns the kind of action into a target for the march. A search is queued as a step and hands its
 * find to `Aim`, while the dance and the farm house are settled at once in `SetUp`. The moving
 * step then reads `CachedTargetObject`.
 */
using static SlimeFarm.Data_ContentSlimeCompany;
using static SlimeFarm.FindObjectCommand;

namespace SlimeFarm;

/// <summary>The leader chooses where to go.</summary>
public sealed class Company_2_TargetingCommand(Data_ContentSlimeCompany company)
    : CompanyStep(company, ECompanyState.Targeting, EBehaviorType.Work)
{
    static readonly EBuildingType[] GoodForANap =
    [
        EBuildingType.LogBench, EBuildingType.Campfire, EBuildingType.FloweryPath, EBuildingType.Fountain, EBuildingType.PinwheelGarden,
        EBuildingType.Garden,
    ];

    protected override void SetUp()
    {
        switch (Company.ActionType)
        {
            case EActionType.LookAround or EActionType.PretendToLineUp:
                FindAny(static kind => kind != EBuildingType.Fence);
                break;
            case EActionType.SleepWithSameSlime or EActionType.SleepWithNearbySlime:
                FindAny(static kind => GoodForANap.Contains(kind));
                break;
            case EActionType.EdgeWatching:
                FindBuilding(EBuildingType.Fence, Aim);
                break;
            case EActionType.UseRestaurant:
                FindBuilding(EBuildingType.Restaurant, Aim);
                break;
            // Without a target the moving step falls back on the origin of the yard, so the dance
            // needs no building.
            case EActionType.PlayDance:
                Aim(null);
                break;
            // The guard is part of the case: with no farm house these two kinds drop to the
            // default and the step is cancelled.
            case EActionType.DropOwnGemsAtFarmHouse or EActionType.OutskirtPatrol
                when Actor.Props.TryGetFirst(EBuildingType.FarmHouse, out var house):
                Aim(house);
                break;
            default:
                Cancel();
                break;
        }
    }

    /// <summary>
    /// Picks at random among the installed buildings whose kind passes `isRight`.
    /// </summary>
    void FindAny(Func<EBuildingType, bool> isRight)
    {
        var option = new SearchOption<StagePropBuilding>
        {
            SearchMethod = ESearchMethod.Random, CustomFilter = building => building.IsInstalled && isRight(building.BuildingType),
        };
        Steps.Enqueue(new FindObjectCommand<StagePropBuilding>(option, (found, _) => Aim(found)));
    }

    /// <summary>
    /// Both fields are set together so that they agree; no target is id 0 and a null object.
    /// </summary>
    void Aim(StagePropBuilding? target) => (Company.TargetId, Company.CachedTargetObject) = (target?.InstanceID ?? 0, target);
}
