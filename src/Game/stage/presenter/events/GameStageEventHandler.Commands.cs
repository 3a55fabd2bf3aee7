using R3;

namespace SlimeFarm;

/// <summary>
/// Carries out the commands of buttons. Each group of them has a file of its own, which names what they do. Commands that come without an
/// envelope find the method that is marked for their type.
/// </summary>
public sealed partial class GameStageEventHandler
{
    readonly Dictionary<Type, Action<UIMsgButtonMethod>> _buttonMethodHandlers = [];

    void HearCommands()
    {
        OnPanel<UIMsgButtonMethod>(Run);
        UIMessageRouter.RegisterHandlers(this).AddTo(_disposables);
        HearPanelCommands();
        HearFacilityCommands();
        HearFarmFieldCommands();
        HearSlimeCommands();
        HearBuildingCommands();
        HearRestaurantCommands();
        HearDecorationCommands();
        OnCommand<BM_Object>(static _ => { }); // it only carries a record
        OnCommand<BM_SettingChangeLanguage>(static _ => { }); // the page with the languages answers it
        OnCommand<BM_PreviewGuideClose>(_ => Logic.TryCancelWork());
        OnCommand<BM_TakeFoodOut>(command => Logic.BeginTakingOut(command.Store, command.Food));
        OnCommand<BM_AppQuit>(_ => Logic.ApplicationQuit().Forget("Quitting the game from the farm"));
    }

    [MessageHandler]
    void OnBM_WorldHudMenu(BM_WorldHudMenu command) => Logic.ProcessWorldHudMenu(command.CommandType);

    [MessageHandler]
    void OnBM_ChangeSetting(BM_ChangeSetting command) => Logic.ProcessChangeSetting(command);

    [MessageHandler]
    void OnBM_UIComponentDailyGiftItem(BM_UIComponentDailyGiftItem command) => Logic.ProcessUIComponentDailyGiftItem(command);

    [MessageHandler]
    void OnBM_UIShopSpecialAbilityItem(BM_UIShopSpecialAbilityItem command) => Logic.ProcessShopSpecialAbilityItem(command);

    [MessageHandler]
    void OnBM_UICommonShopFoodContainer(BM_UICommonShopFoodContainer command) => Logic.ProcessBMUICommonShopFoodCropContainer(command);

    [MessageHandler]
    void OnBM_UICommonShopFoodCropContainer(BM_UICommonShopFoodCropContainer command) =>
        Logic.ProcessBMUICommonShopFoodCropContainer(command);

    void OnCommand<T>(Action<T> handler) where T : IMethod => _buttonMethodHandlers[typeof(T)] = message => handler((T)message.Method);

    /// <summary>For commands whose sender waits for their success.</summary>
    void OnCommand<T>(Action<T, Action?> handler) where T : IMethod =>
        _buttonMethodHandlers[typeof(T)] = message => handler((T)message.Method, message.SuccessCallback);

    void Run(UIMsgButtonMethod message)
    {
        var kind = message.Method.GetType();
        if (!_buttonMethodHandlers.TryGetValue(kind, out var handler))
        {
            Log.Warning($"처리되지 않은 버튼 메서드: {kind.Name}");
            return;
        }
        try
        {
            handler(message);
        }
        catch (Exception e)
        {
            Log.Exception(e, $"{kind.Name} failed");
        }
    }
}
