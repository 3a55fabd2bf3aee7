using static SlimeFarm.CursorInteraction;

namespace SlimeFarm;

/// <summary>Food hangs from the pointer, and every click on the farm puts a piece down, until the player has served enough.</summary>
public sealed partial class GameStageLogic
{
    public void ProcessBMUICommonShopFoodCropContainer(BM_UICommonShopFoodContainer msg)
    {
        if (msg is { Command: BM_UICommonShopFoodContainer.ECommand.PurchaseFood, Payload: FoodData food })
            TryPurchaseFood(food);
    }

    public void ProcessBMUICommonShopFoodCropContainer(BM_UICommonShopFoodCropContainer msg)
    {
        if (msg is { Command: BM_UICommonShopFoodCropContainer.ECommand.PurchaseFood, Payload: FoodData food })
            TryPurchaseFood(food);
    }

    /// <summary>Lets the player buy food piece by piece. The gems go when it is put down.</summary>
    public void TryPurchaseFood(FoodData foodData)
    {
        if (!Data.Actors.Slimes.Any(static slime => !slime.Context.IsInBungalow))
            UI.NpcNoti.NeedSomeActiveSlime();
        else if (CanPay(foodData.GetPricePurhcaseByGem()))
            BeginServing(EInteraction.PurchaseStageObject, foodData, foodData, DescribePurchase);

        string DescribePurchase() => Managers.Cursor.Hand.IsLedByKeys
            ? GameLocalization.Get("Panel", "Keys.Buy") : GameLocalization.GetDefault("TouchForPurchase");
    }

    /// <summary>Lets the player serve food that a building keeps.</summary>
    public void BeginTakingOut(GameItemInventory store, FoodData foodData) => BeginServing(
        EInteraction.TakeItemOutOfInventory, new TakeItemOutOfInventoryContext(store, foodData, 1), foodData,
        () => NumberUtils.ToWithComma(store.GetItemCount(foodData.ItemType)));

    void BeginServing(EInteraction type, object target, FoodData food, Func<string> describe)
    {
        TryCancelWork();
        Presenter.FSM.ChangeTo<GameStagePresenterFSM_200_CursorActing>();
        UI.ShowPreviewGuide(
            true, GameLocalization.GetDefault("PreviewGuideTitle_ItemDrop"), left: GameLocalization.GetDefault("ItemDropForLeftClick"),
            showHomeButton: !Managers.UI.IsShow(EUIPanel.BuildingRestaurant));
        BringHand(Vector2.Zero);
        Managers.Cursor.SetCursorInteraction(type, target, GoOn, End);
        ShowAtPointer();

        void GoOn()
        {
            if (HasAnother(Managers.Cursor.CursorInteraction))
            {
                ShowAtPointer();
                return;
            }
            End();
            UI.ShowMobileHome(); // or the page would lie over those who eat
        }

        void ShowAtPointer() => UI.Show(EUIPanel.Cursor, new UIPanelCursorParams(food.icon, describe()));

        void End()
        {
            UI.ShowPreviewGuide(false);
            Presenter.FSM.ChangeTo<GameStagePresenterFSM_100_Play>();
            UI.Refresh();
        }
    }
}
