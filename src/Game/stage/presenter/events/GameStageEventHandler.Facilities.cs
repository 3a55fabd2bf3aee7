namespace SlimeFarm;

public sealed partial class GameStageEventHandler
{
    const string CannotBuild = "HideBuildingAlertUnableToNewBuilding", CannotInstall = "HideBuildingAlertUnableToInstall";

    void HearFacilityCommands()
    {
        OnCommand<BM_FacilityBuy>(command =>
            IfBuildingsAreShown(command.Type, CannotBuild, () => Logic.PreviewFacilityPurchasing(command.Type)));
        OnCommand<BM_FacilityInstall>(command =>
            IfBuildingsAreShown(command.Type, CannotInstall, () => Logic.PreviewFacilityMoving(command.Type)));
        OnCommand<BM_FacilityInstallInstance>(command =>
            IfBuildingsAreShown(command.Instance.BuildingType, CannotInstall, () => Logic.PreviewFacilityMoving(command.Instance)));
        OnCommand<BM_FacilityMoveInstance>(command =>
            IfBuildingsAreShown(command.Instance.BuildingType, CannotBuild, () => Logic.PreviewFacilityMoving(command.Instance)));
        OnCommand<BM_FacilityUninstallInstance>(command =>
            IfBuildingsAreShown(command.Instance.BuildingType, CannotInstall, () => Logic.TryFacilityUninstall(command.Instance)));
        OnCommand<BM_FacilityLevelUpInstance>(command => Logic.TryFacilityLevelUp(command.Instance).Forget("Levelling a building up"));
    }

    /// <summary>Nobody can place what he has hidden.</summary>
    void IfBuildingsAreShown(EBuildingType type, string refusal, Action place)
    {
        if (type is EBuildingType.None or EBuildingType.Preview)
            return;
        if (Data.Player.Context.Setting.ShowBuildings)
            place();
        else
            UI.ShowOkMessage(GameLocalization.GetDefault(refusal)).Forget("Explaining that buildings are hidden");
    }
}
