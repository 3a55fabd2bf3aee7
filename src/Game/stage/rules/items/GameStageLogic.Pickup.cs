namespace SlimeFarm;

public sealed partial class GameStageLogic
{
    const float FlightHeight = 0.2f, FlightSeconds = 0.3f;
    const int GemSounds = 10;

    readonly HashSet<int> _pickupInProgress = [];

    /// <summary>Puts items into an inventory.</summary>
    /// <param name="inventory">Where they go.</param>
    /// <param name="obj">What they lay in, or who had them in its pockets.</param>
    /// <param name="itemType">What it is.</param>
    /// <param name="itemCount">How many.</param>
    /// <param name="animDelay">Seconds before the thing flies up.</param>
    /// <param name="despawn">The thing flies up, and the items arrive when it is gone. Otherwise it stays, and they arrive at once.</param>
    public void TryPickup(
        GameItemInventory inventory, StageObjectBase obj, EItemType itemType, int itemCount, float animDelay, bool despawn)
    {
        if (!obj.IsValid || !_pickupInProgress.Add(obj.InstanceID))
            return;
        if (obj is StagePropFood)
            Player.Statistics.AddItemsGetFood(1);
        ShowPickup(obj, itemType, itemCount);
        if (!despawn)
        {
            _pickupInProgress.Remove(obj.InstanceID);
            Receive();
            return;
        }
        TakeFromReserver(obj);
        obj.Viewer.EnableCollider(false, EUntouched.PickedUp);
        Tween.MoveYBy(obj.Viewer.VisualRoot, FlightHeight, FlightSeconds).Ease(Ease.InOutQuad).After(animDelay);
        Tween.Delay(obj, animDelay + FlightSeconds, () =>
        {
            UI.ShowPickedUp(obj);
            obj.Despawn();
            Receive();
        }).OnEnd(() => _pickupInProgress.Remove(obj.InstanceID));

        void Receive()
        {
            if (obj is StagePropFood)
                UI.ShowGameInfoPanel(GameStageDataPlayer_GameInfo.EGameInfo.DropFoodInfo).Forget("Explaining food");
            inventory.AddItem(itemType, itemCount);
        }
    }

    void ShowPickup(StageObjectBase obj, EItemType itemType, int itemCount)
    {
        if (itemType != EItemType.Gem)
        {
            Managers.Sound.PlayUI("Pickup", 0.5f);
            return;
        }
        Managers.Sound.PlayUI($"GetGem/GetGem{Rng.Shared.Range(0, GemSounds)}", 0.5f);
        Effect.ShowGemGetEffect(obj, itemCount);
    }

    /// <summary>Whoever was after the thing gives up; nobody else gets it while it flies.</summary>
    void TakeFromReserver(StageObjectBase obj)
    {
        if (obj.ReservedBy is StageActor_Slime { CommandRunner: { CurrentCommand: EatCommand or CarryCropToWindmillCommand } runner })
            runner.Clear();
        obj.ClearReserve();
        if (Presenter.GetFarmHouse() is { } house)
            obj.TryReserve(house);
    }
}
