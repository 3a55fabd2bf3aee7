namespace SlimeFarm;

/// <summary>What the player buys and sets down with the same click. True ends the placing.</summary>
public sealed partial class GameStageLogic
{
    const float SlimeWidth = 0.64f, SamePlace = 0.05f;

    static readonly Bounds SlimeBody = new(new Vector2(-SlimeWidth / 2, 0), new Vector2(SlimeWidth / 2, 0));

    /// <summary>Food and decorations.</summary>
    public async Task<bool> TryPurchaseStageObject(StagePropData propData, Vector2 localPosition)
    {
        var price = propData.GetPricePurhcaseByGem();
        if (price < 1)
        {
            Log.Warning($"{propData} has no price in gems.");
            return true;
        }
        if (propData is DecorationData && (!CheckDecorationPlace(localPosition) || FindSameAt(propData, localPosition).Any()))
            return false;
        if (!TryPay(price))
            return false;
        var roots = Presenter.Creator.Create(propData, 1, localPosition, Vector2.Zero);
        if (await WaitForBought<StagePropBase>(roots, price) is not { } bought)
            return false;
        if (bought is StagePropDecoration)
            Player.Statistics.AddDecoBuy(1);
        Effect.ShowGemConsumeTextWithGem(bought, price);
        Managers.Sound.PlayUI("Purchase", 0.5f);
        Drop(bought, localPosition, bought is StagePropFood ? () => CallTo(bought) : () => TellIfHidden(bought));
        return true;
    }

    /// <summary>A slime of the kind; unless a rarity was asked for, it brings its own.</summary>
    public async Task<bool> TryPurchaseStageObject(SlimeData slimeData, Vector2 localPosition)
    {
        var rarity = _customSlimeBuyRarity;
        if (!HasRoomForSlime(localPosition))
        {
            UI.NpcNoti.NoPossibleSetOutsideFarm();
            return false;
        }
        if (!CheckActiveSlimeSeat())
            return false;
        var price = slimeData.GetPricePurhcaseByGem();
        if (!TryPay(price))
            return false;
        var isNew = false;
        var roots = Presenter.Creator.Create(slimeData, 1, localPosition);
        roots[0].OnCreated += made =>
        {
            var slime = (StageActor_Slime)made;
            slime.Context.SetRarity(rarity ?? Data.MasterData.DefaultGachaRatioData.RunGacha_SlimeRarity());
            isNew = CountCaught(slime);
        };
        if (await WaitForBought<StageActor_Slime>(roots, price) is not { } slime)
            return false;
        Player.Statistics.AddSlimesBuy(1);
        Effect.ShowGemConsumeTextWithGem(slime, price);
        await Wait.NextFrame(StageToken);
        Effect.ShowSlimeGetNew(slime);
        if (isNew)
            UI.ShowNewSlime(slimeData, slime.Context.Rarity);
        else
            UI.NpcNoti.SlimeBuySuccess();
        Managers.Sound.PlayUI("Purchase", 0.5f);
        return true;
    }

    /// <summary>A double click buys one flower, not two in the same place; the first one still falls then, and from beside it.</summary>
    IEnumerable<StagePropDecoration> FindSameAt(StageObjectData decoration, Vector2 localPosition) =>
        Data.Props.GetPropsOfType<StagePropDecoration>().Where(other =>
            other.Data == decoration && Math.Abs(other.GetRestingPlace().X - localPosition.X) < SamePlace);

    /// <summary>What can't be made is not paid for.</summary>
    async Task<T?> WaitForBought<T>(List<StageObjectRoot> roots, int price) where T : StageObjectBase
    {
        if (await roots.WaitForFirst<T>(StageToken) is { } bought)
            return bought;
        roots[0].Despawn();
        PlayerInventory.AddItem(EItemType.Gem, price);
        return null;
    }

    /// <summary>Lets a new thing fall onto its place; nobody may take it before it lies there.</summary>
    void Drop(StageObjectBase thing, Vector2 localPosition, Action? onLanded = null)
    {
        var house = Presenter.GetFarmHouse();
        if (house != null)
            thing.TryReserve(house);
        Effect.ShowStageObjectDropEffect(thing, localPosition, () =>
        {
            if (house != null)
                thing.ClearReserveSafe(house);
            onLanded?.Invoke();
        });
    }
}
