using static SlimeFarm.BM_SteamUGCCommand;

namespace SlimeFarm;

/// <summary>One pack in a list. Its buttons only ask; after those that change it, it takes no input until it is set up again.</summary>
public sealed class UISteamUGCContentItem : UIComponentBase
{
    const float PictureSide = 152;

    readonly Card _card = new() { Anchors = Anchors.Fill, Focusable = false };
    readonly Image _preview = new() { Anchors = Anchors.Fill };
    readonly Text _name = new() { Style = Theme.Name, Color = Theme.Ink, MaxLines = 1, Rich = false };
    readonly Text _kind = new() { Style = Theme.Body, Color = Theme.SoftInk, MaxLines = 1 };
    readonly Text _state = new() { Style = Theme.Body, MaxLines = 1 };
    readonly PackButton _apply = new("Apply") { Height = 52, Color = JellyColor.Leaf }, _unapply = new("Unapply") { Height = 52 };
    readonly PackButton _subscribe = new("Subscribe") { Height = 52, Color = JellyColor.Leaf };
    readonly PackButton _unsubscribe = PackButton.Small("Unsubscribe", "UI/glyph-minus");
    readonly PackButton _download = PackButton.Small("Refresh", "UI/glyph-repeat");
    readonly PackButton _modify = PackButton.Small("Modify", "UI/glyph-edit"), _delete = PackButton.Small("Delete", "UI/glyph-delete");
    readonly PackButton _folder = PackButton.Small("ShowFolder", "UI/glyph-folder");
    SteamSubscribedItemInfo _item = new();

    public UISteamUGCContentItem()
    {
        Children.Add(_card);
        _card.Add(new RoundedView { Position = new Vector2(Theme.CardPadding), Size = new Vector2(PictureSide), Children = { _preview } });
        _card.Add(new Column
        {
            Anchors = Anchors.TopEdge, Margin = new Edges(180, 0, 14, 0), Position = new Vector2(0, 10),
            Children = { _name, _kind, _state },
        });
        Children.Add(new Row
        {
            Anchors = Anchors.BottomRight, Position = new Vector2(-14, -12), Spacing = 8,
            Children = { _apply, _unapply, _subscribe, _unsubscribe, _download, _modify, _delete, _folder },
        });
        _card.Clicked = () => OnClickItem?.Invoke(_item);
        _apply.Clicked = () => Change(ESteamUGCCommand.ApplyUGC, OnApply);
        _unapply.Clicked = () => Change(ESteamUGCCommand.UnapplyUGC, OnUnapply);
        _download.Clicked = () => Change(ESteamUGCCommand.DownloadUGC, OnDownload);
        _subscribe.Clicked = () => Change(ESteamUGCCommand.SubscribeUGC, OnSubscribe);
        _unsubscribe.Clicked = () => Change(ESteamUGCCommand.UnsubscribeUGC, OnUnsubscribe);
        _modify.Clicked = () => Send(ESteamUGCCommand.ModifyMyUGC, OnModify);
        _delete.Clicked = () => Send(ESteamUGCCommand.DeleteUGC, OnDelete);
        _folder.Clicked = () => Send(ESteamUGCCommand.OpenUGCDetailPage, null);
    }

    public event Action<SteamSubscribedItemInfo>? OnClickItem, OnApply, OnUnapply, OnDownload;

    public event Action<SteamSubscribedItemInfo>? OnSubscribe, OnUnsubscribe, OnModify, OnDelete;

    public bool UseApplyFunc { get; init; }

    public bool UseDownloadFunc { get; init; }

    public bool UseSubscribeFunc { get; init; }

    public bool UseModifyFunc { get; init; }

    public void Setup(SteamSubscribedItemInfo item)
    {
        (_item, Subject, Touchable) = (item, item.Id, true);
        var kind = item.SteamMeta?.Kind ?? EPackKind.Unknown;
        var isApplied = CurrentStage?.Logic.SteamUGC_IsApplied(item.Id) == true;
        var isApplicable = kind is EPackKind.DecorationPack or EPackKind.BackgroundSet;
        ShowWords(kind, isApplied, isApplicable);
        ShowButtons(isApplied, isApplicable);
        LoadPreview().Forget("Showing a pack");
    }

    /// <summary>The tooltip shows it large.</summary>
    public void ApplyPreviewTexture(Sprite? texture)
    {
        _preview.Sprite = texture ?? Assets.Sprite("UI/help");
        _preview.Margin = texture == null ? 36 : 10;
        if (texture != null && _item.SteamMeta?.Kind is EPackKind.DecorationPack or EPackKind.BackgroundSet)
        {
            // a whole view fills the window, and what is too much of it is cut off
            var size = new Vector2(texture.Size.Width, texture.Size.Height);
            var beyond = (size / Math.Min(size.X, size.Y) - Vector2.One) * PictureSide / 2;
            _preview.Margin = new Edges(-beyond.X, -beyond.Y);
        }
        if (_card.Tip is UIToolTipTrigger tip)
            tip.CustomData = new UIToolTipCustomData(Picture: texture);
    }

    async Task LoadPreview() => ApplyPreviewTexture(await SteamControllerUtil.LoadUGCPreviewSpriteAsync(_item));

    void ShowWords(EPackKind kind, bool isApplied, bool isApplicable)
    {
        var isUnknown = _item.IsUnknownContents || _item.Title == "";
        Name = "PackOf" + kind;
        _name.Value = isUnknown ? PackText.Get("Unknown") : _item.Title;
        _kind.Value = isUnknown ? $"{_item.Id}" : $"{PackText.Get($"Kind.{kind}")} · {RichText.Escape(_item.OwnerName)}";
        var state = isUnknown ? "Refused" : isApplied ? "Applied"
            : !_item.Status.IsSubscribed ? null : isApplicable ? "Subscribed" : "InShop";
        (_state.Value, _state.Color) = (state == null ? "" : PackText.Get(state), isUnknown ? Theme.Alert : Theme.Success);
        (_card.IsSelected, _card.IsLocked) = (isApplied, isUnknown);
        _card.Tip = new UIToolTipTrigger(
            RichText.Escape(_name.Value), isUnknown ? PackText.Get("RefusedWhy") : RichText.Escape(_item.Description));
    }

    void ShowButtons(bool isApplied, bool isApplicable)
    {
        var status = _item.Status;
        _apply.Visible = UseApplyFunc && isApplicable && !isApplied;
        _unapply.Visible = UseApplyFunc && isApplied;
        _subscribe.Visible = UseSubscribeFunc && status is { IsInstalled: true, IsSubscribed: false };
        _unsubscribe.Visible = UseSubscribeFunc && status.IsSubscribed;
        _download.Visible = UseDownloadFunc && !status.IsDownloading && (status.NeedsUpdate || !status.IsInstalled);
        _modify.Visible = UseModifyFunc && status.IsInstalled;
        _delete.Visible = UseModifyFunc;
    }

    void Change(ESteamUGCCommand command, Action<SteamSubscribedItemInfo>? listeners)
    {
        Touchable = false;
        Send(command, listeners);
    }

    void Send(ESteamUGCCommand command, Action<SteamSubscribedItemInfo>? listeners)
    {
        listeners?.Invoke(_item);
        PublishButtonMethod(new BM_SteamUGCCommand(command, _item));
    }
}
