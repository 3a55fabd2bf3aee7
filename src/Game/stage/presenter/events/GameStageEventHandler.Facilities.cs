namespace SlimeFarm;

public sealed partial class GameStageEventHandler
{
    const string CannotBuild = "HideBuildingAlertUnableToNewBuilding", CannotInstall = "HideBuildingAlertUnableToInstall";

    void HearFacilityCommands()
    {
        OnCommand<BM_FacilityBuy>(command =>
            IfBuildingsAreShown(command._type, CannotBuild, () => Logic.PreviewFacilityPurchasing(command._type)));
        OnCommand<BM_FacilityInstall>(command =>
            IfBuildingsAreShown(command._type, CannotInstall, () => Logic.PreviewFacilityMoving(command._type)));
        OnCommand<BM_FacilityMove>(command =>
            IfBuildingsAreShown(command._type, CannotInstall, () => Logic.PreviewFacilityMoving(command._type)));
        OnCommand<BM_FacilityUninstall>(command => IfBuildingsAreShown(command._type, CannotInstall, () =>
        {
            if (Data.Props.HasBuilding(command._type))
                Logic.TryFacilityInstall(command._type, false);
        }));
        OnCommand<BM_FacilityLevelUp>(command =>
        {
            if (IsValid(command._type))
                Logic.TryFacilityLevelUp(command._type).Forget("Levelling a building up");
        });
        OnCommand<BM_FacilityInstallInstance>(command =>
            IfBuildingsAreShown(command.Instance.BuildingType, CannotInstall, () => Logic.PreviewFacilityMoving(command.Instance)));
        OnCommand<BM_FacilityMoveInstance>(command =>
            IfBuildingsAreShown(command.Instance.BuildingType, CannotBuild, () => Logic.PreviewFacilityMoving(command.Instance)));
        OnCommand<BM_FacilityUninstallInstance>(command =>
            IfBuildingsAreShown(command.Instance.BuildingType, CannotInstall, () => Logic.TryFacilityInstall(command.Instance, false)));
        OnCommand<BM_FacilityLevelUpInstance>(command =>
        {
            if (IsValid(command.Instance.BuildingType))
                Logic.TryFacilityLevelUp(command.Instance).Forget("Levelling a building up");
        });
    }

    static bool IsValid(EBuildingType type) => type is not (EBuildingType.None or EBuildingType.Preview);

    /// <summary>Nobody can place what he has hidden.</summary>
    void IfBuildingsAreShown(EBuildingType type, string refusal, Action place)
    {
        if (!IsValid(type))
            return;
        if (Data.Player.Context.Setting.ShowBuildings)
            place();
        else
            UI.ShowOkMessage(GameLocalization.GetDefault(refusal)).Forget("Explaining that buildings are hidden");
    }
}
