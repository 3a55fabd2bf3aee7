using static SlimeFarm.BM_SteamUGCCommand;

namespace SlimeFarm;

/// <summary>The packs that the player subscribes to, and those that are on this farm though he no longer does.</summary>
public sealed class UICommonDecorationsWorkshop : UICommonPackList
{
    public UICommonDecorationsWorkshop()
        : base("Packs.NoneSubscribed", static () => new UISteamUGCContentItem { UseApplyFunc = true, UseSubscribeFunc = true })
    {
        Children.Insert(0, new PackButton("Manager", "UI/pack")
        {
            Anchors = Anchors.TopRight, Position = new Vector2(-30, -68), Height = 56, IconSize = 36,
            Clicked = new BM_SteamUGCCommand(ESteamUGCCommand.OpenContentManager).Invoke,
        });
        Footer.Add(new PackButton("OpenFolder", "UI/glyph-folder")
        {
            Height = 52, Clicked = new BM_SteamUGCCommand(ESteamUGCCommand.OpenWorkshop).Invoke,
        });
    }

    public void RefreshSubscribedItems() =>
        Ask(id => Packs.IsSubscribed(id) || CurrentStage?.Logic.SteamUGC_IsApplied(id) == true, ShowPage, ShowFailure);

    protected override void Query() => RefreshSubscribedItems();
}
