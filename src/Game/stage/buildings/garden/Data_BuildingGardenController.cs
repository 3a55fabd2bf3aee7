using System.Diagnostics.CodeAnalysis;

namespace SlimeFarm;

/// <summary>Lets the gardens prepare their gifts, and draws them. Other buildings change what is in them, near ones the most.</summary>
public sealed class Data_BuildingGardenController : Data_BuildingControllerBase<Data_BuildingGarden>
{
    public const float RangeTierS = 2, RangeTierA = 4, RangeTierB = 6, RangeTierC = 8;

    public override void OnTickSec_ForSlowUpdate(float deltaTime)
    {
        if (CurrentStage == null)
            return;
        foreach (var (id, garden) in DataInstanceDic)
        {
            if (garden.IsReady || IsAway(id))
                continue;
            garden.ElapsedTime -= deltaTime;
            TellBuffUpdated(garden);
            if (garden.IsReady)
                TellBuffed(garden);
        }
    }

    public bool CanRoll(int dataInstanceId) => GetInstanceData(dataInstanceId) is { IsReady: true };

    /// <summary>Takes the gift; the garden begins to prepare the next one.</summary>
    public bool TryRoll(int dataInstanceId, [NotNullWhen(true)] out GardenRollResult? result)
    {
        result = null;
        if (GetInstanceData(dataInstanceId) is not { IsReady: true } garden
            || !_gameStageContext!.Data.Props.TryGet(dataInstanceId, out var building))
            return false;
        var definition = MasterData.DefaultGardenDefinition;
        garden.ElapsedTime = garden.ElapsedTimeMax = definition.RollIntervalSeconds;
        TellBuffUpdated(garden);
        result = GardenRoller.RollOnce(definition, BuildInfluencesForGarden(building.GetLocalPosition()));
        return true;
    }

    /// <summary>What the next gift may be, as everything stands now.</summary>
    public bool TryGetCategoryProbability(int propInstance, out GardenCategoryProbability probability)
    {
        probability = default;
        if (!_gameStageContext!.Data.Props.TryGet(propInstance, out var garden))
            return false;
        var influences = BuildInfluencesForGarden(garden.GetLocalPosition());
        probability = GardenRoller.GetCategoryProbability(MasterData.DefaultGardenDefinition, influences);
        return true;
    }

    /// <summary>Whether a building of the kind is so near that the player would call it a neighbour.</summary>
    public bool IsInRangeWithBuildings(StagePropBuilding garden, EBuildingType type) =>
        _gameStageContext!.Logic.IsInRangeWithBuildings(garden, type, RangeTierC);

    /// <summary>Of each kind only the nearest ones count, and only by the first rule that names it.</summary>
    AppliedGardenInfluence[] BuildInfluencesForGarden(Vector2 place) =>
    [
        .. from rule in MasterData.GardenInfluenceRules.DistinctBy(static rule => rule.SourceBuilding)
           from influence in _gameStageContext!.Data.Props.GetPropsOfType<StagePropBuilding>()
               .Where(building => building.IsInstalled && building.BuildingData == rule.SourceBuilding)
               .Select(building => new AppliedGardenInfluence(rule, ToTier(Vector2.Distance(place, building.GetLocalPosition()))))
               .OrderBy(static influence => influence.Tier)
               .Take(rule.MaxAppliedCount)
           select influence,
    ];

    public static EDistanceTier ToTier(float distance) => distance switch
    {
        <= RangeTierS => EDistanceTier.S,
        <= RangeTierA => EDistanceTier.A,
        <= RangeTierB => EDistanceTier.B,
        _ => EDistanceTier.C,
    };
}
