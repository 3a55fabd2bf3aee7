namespace SlimeFarm;

/// <summary>How many of an item the player owns. The number runs to its new value while the count is on screen.</summary>
public sealed class UIHelperItemTypeCount : UIComponentBase, IUpdate
{
    const float RunSeconds = 0.5f;
    const int LeastCut = 1_000_000;

    readonly GemCount _count;
    GameItemInventory? _inventory;
    Glide _shown = new(0);
    int _written = -1;

    public UIHelperItemTypeCount(float height = 52) => _count = Add(new GemCount(height: height));

    /// <summary>
    /// Where room is short: from a million on "1.2M", with the whole number in the tooltip. Prices are compared with what is below.
    /// </summary>
    public bool IsShort { get; init; }

    /// <summary>For counts that lie on no panel.</summary>
    public GameStageContext? Owner { get; init; }

    protected override GameStageContext? Ctx => Owner ?? base.Ctx;

    public override void Refresh(GameStage currentStage)
    {
        if (_inventory == currentStage.Data.Player.Context.Inventory)
            return;
        _inventory = currentStage.Data.Player.Context.Inventory;
        _shown.Jump(Owned);
    }

    public void Update()
    {
        if (_inventory == null)
            return;
        _shown.To(Owned, RunSeconds);
        var shown = _shown.IsMoving ? (int)_shown.Value : Owned;
        if (shown == _written)
            return;
        _written = shown;
        var isCut = IsShort && shown >= LeastCut;
        _count.Value = isCut ? NumberUtils.ToAbbreviatedString(shown) : NumberUtils.ToWithComma(shown);
        Tip = isCut ? new UIToolTipTrigger("", $"{GameLocalization.GetDefault("Owned Gems")}\n{NumberUtils.ToWithComma(shown)}") : null;
    }

    int Owned => _inventory!.GetItemCount(EItemType.Gem);

    protected override void OnHidden() => _inventory = null;
}
