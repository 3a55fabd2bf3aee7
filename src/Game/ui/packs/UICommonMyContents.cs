using static SlimeFarm.BM_SteamUGCCommand;

namespace SlimeFarm;

/// <summary>The packs that the player made, and the way to a new one.</summary>
public sealed class UICommonMyContents : UICommonPackList
{
    readonly ChoiceSheet _submenu = new() { Anchors = Anchors.TopRight, Position = new Vector2(-30, 0), Visible = false };

    public UICommonMyContents()
        : base("Packs.NoneMade", static () => new UISteamUGCContentItem { UseSubscribeFunc = true, UseModifyFunc = true })
    {
        Children.Insert(0, new PackButton("CreateNew", "UI/glyph-plus")
        {
            Anchors = Anchors.TopRight, Position = new Vector2(-30, -68), Height = 56, Color = JellyColor.Leaf,
            Clicked = () => _submenu.Visible = !_submenu.Visible,
        });
        Add(_submenu).Add(new Column
        {
            Padding = 20, Spacing = 12, Align = Align.Stretch,
            Children =
            {
                NewChoice(EPackKind.DecorationItem, ESteamUGCCommand.OpenDecoItemUploader, "UI/decoration"),
                NewChoice(EPackKind.BackgroundItem, ESteamUGCCommand.OpenBackgroundItemUploader, "UI/day"),
                NewChoice(EPackKind.BackgroundSet, ESteamUGCCommand.OpenBackgroundSetItemUploader, "UI/rainbow-drop"),
                NewChoice(EPackKind.DecorationPack, ESteamUGCCommand.OpenDecoPackUploader, "UI/home"),
            },
        });
    }

    public void QueryMyUGCRequest() => Ask(Packs.IsMine, OnSuccessQueryMyUGCRequest, OnFailedQueryMyUGCRequest);

    public void OnSuccessQueryMyUGCRequest(List<SteamSubscribedItemInfo> items, uint page, uint totalPages) =>
        ShowPage(items, page, totalPages);

    public void OnFailedQueryMyUGCRequest(string message) => ShowFailure(message);

    protected override void Query() => QueryMyUGCRequest();

    protected override void OnHidden() => _submenu.Visible = false;

    PackButton NewChoice(EPackKind kind, ESteamUGCCommand command, string icon) => new($"Kind.{kind}", icon)
    {
        Height = 64,
        IconSize = 40,
        Clicked = () =>
        {
            _submenu.Visible = false;
            new BM_SteamUGCCommand(command).Invoke();
        },
    };
}
