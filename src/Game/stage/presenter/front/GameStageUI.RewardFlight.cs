namespace SlimeFarm;

/// <summary>What the player has earned flies to where it belongs.</summary>
public sealed partial class GameStageUI
{
    /// <summary>More icons than these only hide each other.</summary>
    const int MostFlyingIcons = 10;

    /// <summary>Lets items fly from one place of the window to another.</summary>
    public void ShowItemRewards(IReadOnlyDictionary<EItemType, int> rewards, Vector2 initViewPos, Vector2 targetViewPos)
    {
        if (rewards.Values.Sum() > 0)
            Show(EUIPanel.RewardEffect, rewards, new[] { initViewPos, targetViewPos });
    }

    public void ShowItemReward(EItemType rewardItemType, int count, Vector2 initViewPos, Vector2 targetViewPos) =>
        ShowItemRewards(new Dictionary<EItemType, int> { [rewardItemType] = count }, initViewPos, targetViewPos);

    public void HideItemReward() => ManagerUI.HideUI(EUIPanel.RewardEffect);

    /// <summary>Gems fly from the button that has earned them to the count that is seen.</summary>
    public void ShowEarnedGems(int count)
    {
        if (Ui.Find<UIHelperItemTypeCount>() is not { } counter)
            return;
        ShowItemReward(EItemType.Gem, Math.Min(count, MostFlyingIcons), FindPressedPlace(), MiddleOf(counter));
    }

    /// <summary>So many gems fly from the middle of the screen to the farm house's count.</summary>
    public void ShowGemPack(int count)
    {
        if (Ui.Find<UIHelperItemTypeCount>() is { } counter)
            ShowItemReward(EItemType.Gem, count, Screen.Size / 2, MiddleOf(counter));
    }

    /// <summary>Food that was bought flies to the button that opens the stores.</summary>
    public void ShowBoughtFood(IReadOnlyDictionary<EItemType, int> food)
    {
        if (Ui.Find<UIWorldHudView>()?.Button_Feed is { } stores)
            ShowItemRewards(food.ToDictionary(static item => item.Key, static item => Math.Clamp(item.Value, 1, MostFlyingIcons)),
                FindPressedPlace(), MiddleOf(stores));
    }

    /// <summary>Gems from the ground fly to the count over the farm house, food to the building that keeps it.</summary>
    public void ShowPickedUp(StageObjectBase thing)
    {
        if (thing.Data.icon is { } icon && FindKeeper(thing) is { } keeper)
            FlyingItem.Send(icon, thing.MainCamera.WorldToScreen(thing.Viewer.Renderer.Bounds.Center), keeper);
    }

    Vector2? FindKeeper(StageObjectBase thing)
    {
        if (thing is not StagePropFood food)
            return Ui.Find<UIWorldFarmhouseGemCounter>() is { Counter: var counter } ? MiddleOf(counter) : null;
        return Data.Props.FindStanding(food.FoodData.StoreBuildingType) is { } store
            ? store.MainCamera.WorldToScreen(store.Viewer.Renderer.Bounds.Center)
            : null;
    }

    static Vector2 FindPressedPlace() => Ui.Focused is { } pressed ? MiddleOf(pressed) : Input.Pointer;

    static Vector2 MiddleOf(Control control) => control.ToScreen(control.Size / 2);
}
