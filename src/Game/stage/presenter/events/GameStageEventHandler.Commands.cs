namespace SlimeFarm;

/// <summary>Carries out the commands of buttons. Each group of them has a file of its own, which names what they do.</summary>
public sealed partial class GameStageEventHandler
{
    readonly Dictionary<Type, Action<UIMsgButtonMethod>> _buttonMethodHandlers = [];

    void HearCommands()
    {
        OnPanel<UIMsgButtonMethod>(Run);
        HearFacilityCommands();
        HearFarmFieldCommands();
        HearSlimeCommands();
        HearBuildingCommands();
        HearRestaurantCommands();
        HearDecorationCommands();
        OnCommand<BM_UIComponentDailyGiftItem>(command => Logic.TryTakeDailyGift(command.DayIndex, command.OptionIndex));
        OnCommand<BM_PreviewGuideClose>(_ => Logic.TryCancelWork());
        OnCommand<BM_PurchaseFood>(command => Logic.TryPurchaseFood(command.Food));
        OnCommand<BM_TakeFoodOut>(command => Logic.BeginTakingOut(command.Store, command.Food));
        OnCommand<BM_WorldHudMenu>(command => UI.ProcessWorldHudMenu(command.CommandType));
        OnCommand<BM_AppQuit>(_ => Logic.ApplicationQuit().Forget("Quitting the game from the farm"));
    }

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
