namespace SlimeFarm;

/// <summary>A piece of scenery of any kind, or a set: a click hangs it up, after paying for it once.</summary>
public sealed class UIBackgroundItem : Card
{
    public static readonly Vector2 CellSize = new(179, 184);

    readonly SceneryPicture _picture = new(new Vector2(155, 92)) { OwnAlign = Align.Center };
    readonly Image _goSteamUGC = new("UI/pack") { Size = new Vector2(40), Position = new Vector2(4) };
    readonly Text _textName = new()
    {
        Style = Theme.SmallCellName, Align = Align.Center, OwnAlign = Align.Center, MaxLines = 1,
    };
    readonly Price _price = new(Theme.SmallestLetters) { OwnAlign = Align.Center };
    readonly Text _textState = new() { Style = Theme.Caption, Color = Theme.SoftInk, OwnAlign = Align.Center };
    readonly ButtonMethods _methods;
    readonly Row _needs;
    readonly Text _textNeeds = new() { Style = Theme.Caption with { Weight = FontWeight.ExtraBold }, Color = Theme.Needs };

    public UIBackgroundItem()
    {
        _needs = new Row
        {
            Spacing = 6, Align = Align.Center, OwnAlign = Align.Center,
            Children = { new Image("UI/home") { Size = new Vector2(26) }, _textNeeds },
        };
        Children.Add(new Column
        {
            Anchors = Anchors.Fill, Padding = Theme.CellPadding, Spacing = 6, Align = Align.Stretch,
            Children = { _picture, _textName, _price, _textState, _needs },
        });
        Children.Add(_goSteamUGC);
        _methods = new ButtonMethods(this, new BM_Object());
        Clicked += OnClick_Item;
    }

    /// <summary>Only for what is ours.</summary>
    public event Action<UIBackgroundItem>? OnEventClickItem;

    public UICommonSceneryShopContainer.ItemData? ItemData { get; private set; }

    public void Refresh(UICommonSceneryShopContainer.ItemData itemData)
    {
        ItemData = itemData;
        var (data, isOurs) = (itemData.Data, itemData.IsPurchased);
        Name = "Scenery" + data.name;
        IsSelected = itemData.IsSelected && data is not (StageBackgroundDataSteamUGC or StageBackgroundFrameDataSteamUGC);
        IsLocked = itemData.IsLocked && !isOurs;
        _picture.Show(data);
        _goSteamUGC.Visible = itemData.IsSteamUGC && data is not StageBackgroundGroundData;
        _textName.Value = data.GetObjectName();
        _textName.Color = IsLocked ? Theme.FlatText : Theme.Ink;
        Tip = data is ISharedRecord shared // such a name seldom fits, and its maker never does
            ? new UIToolTipTrigger($"{data.GetObjectName()} <b>{RichText.Escape(shared.publisherName)}</b>")
            : null;
        _price.Visible = !isOurs && !IsLocked;
        _price.Set(data.GemPrice, itemData.OwnedGems);
        _textState.Visible = isOurs;
        _textState.Value = itemData.IsSelected ? GameLocalization.Get("Panel", "Decorations.InUse") : GameLocalization.GetDefault("Owned");
        _needs.Visible = IsLocked;
        _textNeeds.Value = NumberUtils.ToLevel(data.LimitFarmLevel);
        _methods.GetFirstMethod<BM_Object>()!.Data = data;
    }

    void OnClick_Item()
    {
        var item = ItemData!;
        if (item.IsPurchased)
            OnEventClickItem?.Invoke(this);
        else
            UIMessageBroker.Publish(new UIMsgButtonMethod(new BM_BackgroundBuy(item.Data.guid), () => OnBought(item)));
    }

    void OnBought(UICommonSceneryShopContainer.ItemData item)
    {
        item.IsPurchased = true;
        Refresh(item);
        OnClick_Item();
    }
}
