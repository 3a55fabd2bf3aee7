namespace SlimeFarm;

/// <summary>The dog and the robot, each for hire while he is not on the farm, and food by the cartload.</summary>
public sealed class UICommonShopSpecialAbility : UIComponentBase
{
    readonly UIShopSpecialAbilityItem[] _rows =
        [.. Services.Get<MasterData>().Database.GetDataList<GemShopItemData>().Select(static offer => new UIShopSpecialAbilityItem(offer))];

    public UICommonShopSpecialAbility()
    {
        var list = Add(new Column { Anchors = Anchors.TopEdge, Spacing = Theme.CardGap, Align = Align.Stretch });
        foreach (var row in _rows)
            list.Add(row);
    }

    public override void Refresh(GameStage currentStage)
    {
        var here = currentStage.Data.Actors.GetActorsOfType<StageActor_Helper>().Select(static helper => helper.Data.title).ToArray();
        foreach (var row in _rows)
        {
            row.Visible = !row.Data.SummonNpcRewards.Keys.Any(helper => here.Contains(helper.title));
            row.Refresh(currentStage.Data.Player.Context.Inventory.GetItemCount(EItemType.Gem));
        }
    }
}
