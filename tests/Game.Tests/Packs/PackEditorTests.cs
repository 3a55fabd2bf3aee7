using SkiaSharp;
using SlimeFarm.Playtest;

namespace SlimeFarm.Game.Tests.Packs;

[Collection("Loop")]
public sealed class PackEditorTests
{
    WholeGame _game = null!;

    [Fact]
    public void AnImportFitsThePictureToItsSlot()
    {
        using var game = Begin();
        var row = Open(EUIPanel.BackgroundItemUploader).Rows[0];
        (int Slot, int Width, int Height, string Fitted)[] cases =
        [
            (0, 100, 40, "128x64"), (0, 48, 97, "64x128"), (0, 900, 96, "512x64"), (11, 100, 40, "64x16"), (11, 48, 2, "32x4"),
            (12, 100, 40, "128x40"), (5, 600, 7, "600x7"),
        ];
        foreach (var (slot, width, height, fitted) in cases)
        {
            row.SetLayer(slot);
            Import("PackChoosePictures", ("a", width, height));
            Assert.Equal(fitted, PackText.OfSizes(row.BGTextures));
        }
    }

    [Fact]
    public void EveryPictureIsCheckedInItsNaturalOrderAndCallingOffKeepsThem()
    {
        using var game = Begin();
        var editor = Open(EUIPanel.BackgroundItemUploader);
        editor.Rows[0].SetLayer(4);
        Import("PackChoosePictures", ("a10", 600, 200), ("a2", 32, 32), ("A1", 16, 16));
        Import("PackChoosePictures");
        Places.Press(_game.Player, "PackReview");

        Assert.Equal(["bgitem_A1.png", "bgitem_a2.png", "bgitem_a10.png"], editor.Rows[0].BGTextures.Select(static p => p.Name));
        Assert.Equal((false, "Image size must be 16x16 ~ 512x512."), (editor.IsReviewed, ((Text)Ui.Find("PackStatus")!).Value));
    }

    [Fact]
    public void LayersStayWithoutGapsAndComeBackAsTheyWerePacked()
    {
        using var game = Begin();
        var editor = Open(EUIPanel.BackgroundSetItemUploader);
        Places.Press(_game.Player, "PackDeleteLayer", "PackAddLayer", "PackAddLayer", "PackAddLayer");
        Import("PackRow0/PackChoosePictures", ("base", 64, 64));
        Import("PackRow1/PackChoosePictures", ("far", 20, 20));
        Places.Press(_game.Player, "PackRow3/PackLayer", "Choice1", "PackDeleteLayer");
        editor.Rows[2].Setup([.. editor.Rows[2].BGTextures], 2, 0.02f);
        var before = Describe();
        Assert.Equal(["0 64x64 0", "1  0", "2 20x20 0.02", "11  0", "12  0"], before);

        editor.BuildContent();
        Assert.Equal(25000, editor.Contents.GemPrice);
        (editor.Contents.Title, editor.Contents.Description) = ("Evening", "For those who stay up.");
        Farms.Current.Logic.TryPublishPack(EPackKind.BackgroundSet, editor.Contents).Forget("Publishing");
        ((UICommonShareBackgroundSetItem)editor).SetupLayers();
        editor.Setup(new UICommonSteamShareParams { Origin = Services.Get<PackLibrary>().List(static _ => true).Single() });
        Assert.Equal(before, Describe());

        string[] Describe() =>
            [.. editor.Rows.Select(static row => $"{row.BGLayer} {PackText.OfSizes(row.BGTextures)} {row.BGScrollSpeed}")];
    }

    [Fact]
    public void ThePreviewOfASetBlendsItsLayersRepeatsItsGroundAndWearsItsFrame()
    {
        using var game = Begin();
        var frame = Texture.Paint(64, 48, static canvas =>
        {
            canvas.ClipRect(new SKRect(8, 8, 56, 40), SKClipOperation.Difference);
            canvas.Clear(SKColors.Yellow);
        });
        var preview = UICommonShareBackgroundSetItem.BuildPreviewTexture2D(
        [
            Row(0, Plain(256, 192, SKColors.Red)), Row(1, Plain(16, 16, SKColors.Blue.WithAlpha(128))),
            Row(11, Plain(32, 8, SKColors.Lime)), Row(12, frame, frame.CalculateDynamicBorderFromCenter()),
        ])!;

        Assert.Equal(new SKSizeI(272, 208), preview.Size);
        Assert.Equal(
            [SKColors.Yellow, SKColors.Lime, new SKColor(127, 0, 128), SKColors.Red, SKColors.Yellow],
            [preview[7, 100], preview[263, 15], preview[23, 16], preview[24, 199], preview[130, 200]]);

        static Texture Plain(int width, int height, SKColor color) => Texture.Paint(width, height, canvas => canvas.Clear(color));

        static UIShareBackgroundLayerRow Row(int slot, Texture picture, Vector4 border = default) =>
            new UIShareBackgroundLayerRow().With(row => row.Setup([picture], slot, 0, border));
    }

    [Fact]
    public void WithoutAChooserThePlayerIsToldAndMayTryAgain()
    {
        using var game = Begin();
        var row = Open(EUIPanel.BackgroundItemUploader).Rows[0];
        game.Player.Window.HasChooser = false;
        Places.Press(game.Player, "PackChoosePictures");
        Assert.True(Services.Get<ManagerUI>().IsShow(EUIPanel.NotiBox));

        game.Player.Window.HasChooser = true;
        Import("PackChoosePictures", ("a", 64, 64));
        Assert.Single(row.BGTextures);
    }

    [Fact]
    public void EscapeClosesTheChoicesBeforeTheEditor()
    {
        using var game = Begin();
        Open(EUIPanel.BackgroundItemUploader);
        Places.Press(_game.Player, "PackLayer");
        _game.Player.Press(Key.Escape);
        _game.Player.Wait(0.5f);
        Assert.Equal((false, true), (Ui.Find("Choice1") != null, Ui.Find("PackLayer") != null));
    }

    [Fact]
    public void ThePhotoOfAFarmIsAlwaysFull()
    {
        using var game = Begin();
        Farms.Current.UI.Show(EUIPanel.DecoPackUploader, new UICommonSteamShareParams());
        _game.Player.Wait(0.5f);
        Assert.False(Ui.Find("PackZoomOut")!.IsEnabled);

        Places.Press(_game.Player, "PackZoomIn");
        Assert.True(Ui.Find("PackZoomOut")!.IsEnabled);

        Places.Press(_game.Player, "PackZoomOut");
        Assert.False(Ui.Find("PackZoomOut")!.IsEnabled);
    }

    [Theory]
    [InlineData(EUIPanel.DecoItemUploader)]
    [InlineData(EUIPanel.BackgroundSetItemUploader)]
    public void InALargeInterfaceThePreviewMakesRoomForItsHints(EUIPanel panel)
    {
        using var game = Begin();
        Farms.Current.Logic.OnUISizeChanged(4);
        Farms.Current.UI.Show(panel, new UICommonSteamShareParams());
        _game.Player.Wait(0.5f);
        var hints = Ui.EnumerateVisible().OfType<Text>().Where(static text => text.FindParent<HintedPreview>() != null).ToArray();
        Assert.NotEmpty(hints);
        Assert.All(hints, static hint => Assert.True(hint.ScreenBounds.Bottom < Ui.Find("PackTitle")!.ScreenBounds.Top));
    }

    UICommonShareLayerEditor Open(EUIPanel panel)
    {
        var view = (UIPanelUploaderView)Farms.Current.UI.Show(panel, new UICommonSteamShareParams())!.View;
        _game.Player.Wait(0.5f);
        return (UICommonShareLayerEditor)view.Editor;
    }

    void Import(string button, params (string Name, int Width, int Height)[] pictures)
    {
        _game.Player.Window.Choices.Enqueue(Array.ConvertAll(pictures, static picture =>
        {
            var path = Path.Combine(DataFolder.Root, picture.Name + ".png");
            new DiskFiles().Write(path, new Texture(picture.Width, picture.Height).EncodeToPng());
            return path;
        }));
        Places.Press(_game.Player, button);
    }

    WholeGame Begin()
    {
        _game = new WholeGame();
        _game.BeginFarm();
        return _game;
    }
}
