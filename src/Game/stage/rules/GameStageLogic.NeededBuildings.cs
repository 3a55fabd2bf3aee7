using System.Diagnostics.CodeAnalysis;

namespace SlimeFarm;

/// <summary>What the player wants to do may need a building: if it is missing, he is told.</summary>
public sealed partial class GameStageLogic
{
    /// <summary>A building that stands. Without one the player hears whether he should build it, or only put it up again.</summary>
    bool TryFindStanding(EBuildingType type, Action tellMissing, [NotNullWhen(true)] out StagePropBuilding? building)
    {
        if (!Data.Props.TryGetFirst(type, out building))
            tellMissing();
        else if (!building.IsInstalled)
            UI.NpcNoti.NeedBuildingInstall(building.Data.GetObjectName());
        return building?.IsInstalled == true;
    }

    /// <summary>Tells the player when he has no such building.</summary>
    bool TryFindBuilding(EBuildingType type, [NotNullWhen(true)] out StagePropBuilding? building)
    {
        if (Data.Props.TryGetFirst(type, out building))
            return true;
        UI.NpcNoti.NeedBuilding(GameLocalization.GetProp_Building(type.ToString()));
        return false;
    }
}
