namespace SlimeFarm;

/// <summary>
/// Between a question and its OK the farm lives on. So every deal about which the player is asked takes the same road: ask, look again,
/// pay, give, or give back what was paid.
/// </summary>
public sealed partial class GameStageLogic
{
    /// <summary>What the player is being asked about, or what is being done because he has agreed.</summary>
    readonly HashSet<object> _pending = [];

    /// <summary>Asks whether something shall be done, and does it if it still makes sense then. Pages that are open show it.</summary>
    /// <param name="subject">What it is about: the same question isn't asked again before it is settled.</param>
    /// <param name="question">The guide's words.</param>
    /// <param name="stands">Whether it can still be done.</param>
    /// <param name="act">Does it; false when it fails.</param>
    /// <param name="face">The guide's.</param>
    async Task<bool> AskAndDo(
        object subject, string question, Func<bool> stands, Func<Task<bool>> act,
        UINpcPortraitImage.EType face = UINpcPortraitImage.EType.Normal)
    {
        if (!_pending.Add(subject))
            return false;
        try
        {
            if (!await UI.ShowOkCancelDialog(face, question) || !stands() || !await act())
                return false;
            UI.Refresh();
            return true;
        }
        finally
        {
            _pending.Remove(subject);
        }
    }

    /// <inheritdoc cref="AskAndDo(object, string, Func{bool}, Func{Task{bool}}, UINpcPortraitImage.EType)"/>
    public Task<bool> AskAndDo(
        object subject, string question, Func<bool> stands, Action act, UINpcPortraitImage.EType face = UINpcPortraitImage.EType.Normal) =>
        AskAndDo(subject, question, stands, () => Do(act), face);

    /// <summary>The same for something that costs gems. Who hasn't got them is not asked.</summary>
    Task<bool> AskAndBuy(
        object subject, string question, int price, Func<bool> stands, Func<Task<bool>> give,
        UINpcPortraitImage.EType face = UINpcPortraitImage.EType.Normal) =>
        CanPay(price) ? AskAndDo(subject, question, stands, () => TryBuy(price, give), face) : Task.FromResult(false);

    /// <inheritdoc cref="AskAndBuy(object, string, int, Func{bool}, Func{Task{bool}}, UINpcPortraitImage.EType)"/>
    Task<bool> AskAndBuy(object subject, string question, int price, Func<bool> stands, Action give) =>
        AskAndBuy(subject, question, price, stands, () => Do(give));

    /// <summary>What can't be given is not paid for.</summary>
    async Task<bool> TryBuy(int price, Func<Task<bool>> give)
    {
        if (!TryPay(price))
            return false;
        if (await give())
            return true;
        PlayerInventory.AddItem(EItemType.Gem, price);
        return false;
    }

    bool TryPay(int gems) => CanPay(gems) && PlayerInventory.ConsumeItem(EItemType.Gem, gems);

    /// <summary>The guide says how many are missing.</summary>
    bool CanPay(int gems)
    {
        if (HasGems(gems))
            return true;
        UI.NpcNoti.NotEnoughGem(gems - PlayerInventory.GetItemCount(EItemType.Gem));
        return false;
    }

    bool HasGems(int count) => PlayerInventory.HasItem(EItemType.Gem, count);

    /// <summary>Names the price and what we own, so that nobody has to look.</summary>
    string GetPriceQuestion(string key, int price, TextArgs? args = null)
    {
        args ??= [];
        args["cost"] = NumberUtils.ToWithComma(price);
        args["gem"] = NumberUtils.ToWithComma(PlayerInventory.GetItemCount(EItemType.Gem));
        return GameLocalization.GetNpcNoti(key, args);
    }

    static Task<bool> Do(Action act)
    {
        act();
        return Task.FromResult(true);
    }
}
