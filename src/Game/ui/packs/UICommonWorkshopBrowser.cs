namespace SlimeFarm;

/// <summary>Every pack in the folder.</summary>
public sealed class UICommonWorkshopBrowser : UICommonPackList
{
    public UICommonWorkshopBrowser() : base("Packs.NoneAtAll", static () => new UISteamUGCContentItem { UseSubscribeFunc = true }) =>
        Footer.Add(new PackButton("OpenFolder", "UI/glyph-folder")
        {
            Height = 52, Clicked = new BM_SteamUGCCommand(BM_SteamUGCCommand.ESteamUGCCommand.OpenWorkshop).Invoke,
        });

    public void QueryAllUGCRequest() => Ask(static _ => true, OnSuccessQueryAllUGCRequest, OnFailedQueryAllUGCRequest);

    public void OnSuccessQueryAllUGCRequest(List<SteamSubscribedItemInfo> items, uint page, uint totalPages) =>
        ShowPage(items, page, totalPages);

    public void OnFailedQueryAllUGCRequest(string message) => ShowFailure(message);

    protected override void Query() => QueryAllUGCRequest();
}
