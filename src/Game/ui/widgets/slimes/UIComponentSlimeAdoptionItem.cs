using static SlimeFarm.BM_MobileSlimeNew;

namespace SlimeFarm;

/// <summary>A slime that looks for a home; a press on the card or on its button takes it in.</summary>
public sealed class UIComponentSlimeAdoptionItem : Card
{
    readonly SlimeWell _imageSlimeIcon = new(92);
    readonly Text _textName = new() { Style = Theme.Caption, Color = Theme.Ink, MaxLines = 1 };
    readonly PanelText _textPriceFree = new("Adoption.Free", Theme.Caption, Theme.Success);
    readonly StruckText _textPrice = new() { Style = Theme.Caption, Color = Theme.SoftInk };
    readonly Row _gemPrice;
    readonly Text _textAdopted = new() { Style = Theme.Caption, Color = Theme.SoftInk, Align = Align.Center };
    readonly JellyButton _buttonTakeSlime = new() { Height = 48, MinWidth = 152, Color = JellyColor.Leaf, Sides = 12 };
    AdoptionSlimeData? _data;

    public UIComponentSlimeAdoptionItem(string name)
    {
        _gemPrice = new Row
        {
            Spacing = 10, Align = Align.Center,
            Children = { _textPrice, new PanelText("Adoption.Free", Theme.Caption, Theme.Success) }, // what the shop would ask is waived
        };
        Children.Add(new Column
        {
            Anchors = Anchors.Fill, Padding = Theme.CellPadding, Spacing = 3, Align = Align.Center, Pack = Align.Center,
            Children = { _imageSlimeIcon, _textName, _textPriceFree, _gemPrice, _textAdopted, _buttonTakeSlime },
        });
        (_buttonTakeSlime.Name, _buttonTakeSlime.Clicked, Focusable) = (name, Take, false);
    }

    public enum ESlimeAdoptionItemType { Basic, RewardedAd }

    public ESlimeAdoptionItemType SlimeAdoptionItemType { get; set; }

    bool IsForAd => SlimeAdoptionItemType == ESlimeAdoptionItemType.RewardedAd;

    public void Setup(AdoptionSlimeData candidate)
    {
        if (!Services.Get<MasterData>().ActorData.TryGetData(candidate.SlimeGuid, out SlimeData? kind))
            return;
        _data = candidate;
        _imageSlimeIcon.Show(kind, candidate.SlimeRarity);
        _textName.Value = kind.GetObjectName();
        _textPrice.Value = NumberUtils.ToWithComma(candidate.Price);
        IsLocked = _textAdopted.Visible = candidate.IsAdopted;
        _textAdopted.Value = GameLocalization.Get("Panel", candidate.HasGoneOn ? "Adoption.GoneOn" : "Adoption.Adopted");
        Clicked = candidate.IsAdopted ? null : Take;
        _buttonTakeSlime.Visible = !candidate.IsAdopted;
        _buttonTakeSlime.Label = GameLocalization.Get("Panel", IsForAd ? "Adoption.WatchAd" : "Adoption.Adopt");
        _gemPrice.Visible = candidate is { IsAdopted: false, Price: > 0 };
        _textPriceFree.Visible = candidate is { IsAdopted: false, Price: < 1 };
        Tip = new UIToolTipTrigger(kind.GetObjectName(), kind.ActorDescriptionLocalized) { CustomData = new(Slime: kind) };
        Visible = true;
    }

    void Take()
    {
        if (_data is not { IsAdopted: false })
            return;
        var command = IsForAd ? ECommandType.TakeNewRewardedAdSlime : ECommandType.TakeNewBasicAdoptionSlime;
        UIMessageBroker.Publish(new BM_MobileSlimeNew(command, _data));
    }
}
