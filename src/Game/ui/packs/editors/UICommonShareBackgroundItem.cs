using SkiaSharp;

namespace SlimeFarm;

/// <summary>The editor of one piece of scenery.</summary>
public sealed class UICommonShareBackgroundItem : UICommonShareLayerEditor
{
    public UICommonShareBackgroundItem() : base("PieceHint")
    {
        Rows = [ShareBackgroundLayer];
        Tools.Add(new Column
        {
            Anchors = Anchors.TopEdge, Spacing = 16, Align = Align.Stretch, Children = { ShareBackgroundLayer, PackText.Hint("SlotHint") },
        });
        ShareBackgroundLayer.GOLayerMenu.Visible = false;
        ShareBackgroundLayer.OnImagesChanged += ShowOnFarm;
        ShareBackgroundLayer.OnLayerChanged += (row, _, slot) =>
        {
            row.MoveTo(slot);
            ShowOnFarm();
        };
    }

    public UIShareBackgroundLayerRow ShareBackgroundLayer { get; } = new();

    public override IReadOnlyList<UIShareBackgroundLayerRow> Rows { get; }

    public async Task LoadTextureAsync(SteamSubscribedItemInfo info, BackgroundDataUGC content) => ShareBackgroundLayer.Setup(
        await SteamControllerUtil.LoadUGCSpritesAsync(info, content.CustomSpritesName), content.Layer, content.ScrollSpeed,
        content.CustomSpriteBorder);

    protected override void OnSetup() => ShareBackgroundLayer.SetLayerForSingle();

    protected override Task LoadTextureAsync(SteamSubscribedItemInfo info, string dataJson) =>
        LoadTextureAsync(info, PackJson.Read<BackgroundDataUGC>(dataJson));

    protected override Texture BuildPreview() => ShareBackgroundLayer.BGTextures[0].FlattenAlpha(SKColors.Black);
}
