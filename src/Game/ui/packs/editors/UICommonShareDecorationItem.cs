using SkiaSharp;

namespace SlimeFarm;

/// <summary>The editor of one decoration: a picture, or several that follow each other.</summary>
public sealed class UICommonShareDecorationItem : UICommonShareEditor, IUpdate
{
    readonly RowPool<UILoadedImageController> _images;
    readonly InputField _frameRate = new() { Name = "PackFrameRate", Size = new Vector2(84, 52), Inset = 14, MaxLength = 3, Value = "1" };
    readonly PackButton _play = PackButton.Small("Play", "UI/glyph-play"), _stop = PackButton.Small("Stop", "UI/glyph-pause");
    readonly Text _count = new() { Style = Theme.Body, Color = Theme.SoftInk };
    readonly Text _sizes = new() { Style = Theme.Body, Color = Theme.SoftInk, MaxLines = 1 };
    readonly Image _onFarm = new() { Anchors = Anchors.At(0.5f, 0.88f), Pivot = new Vector2(0.5f, 1) };
    readonly PanelText _empty = PackText.Hint("NoPicture");
    Sequence? _animation;

    public UICommonShareDecorationItem()
    {
        var tiles = new Flow { Spacing = 46, Padding = new Edges(12, 26, 34, 30) };
        _images = new RowPool<UILoadedImageController>(tiles, static () => new UILoadedImageController());
        Preview.Add(new HintedPreview(new FarmPreview(PreviewSize) { Children = { _onFarm } }, PackText.Hint("DecorationHint")));
        var load = new PackButton("ChoosePictures", "UI/glyph-picture") { Clicked = () => LoadImages().Forget("Importing pictures") };
        Tools.Add(new Column
        {
            Anchors = Anchors.Fill, Spacing = 12, Align = Align.Stretch,
            Children =
            {
                new Row { Spacing = 16, Align = Align.Center, Children = { load, new Control { Grow = 1 }, _sizes, _count } },
                new Row { Spacing = 12, Align = Align.Center, Children = { PackText.Hint("FrameRate"), _frameRate, _play, _stop } },
                new ScrollPane(tiles) { Grow = 1, Height = 0, Children = { _empty } },
            },
        });
        _empty.Anchors = Anchors.Center;
        _play.Clicked = PlayAnimation;
        _stop.Clicked = StopAnimation;
        _frameRate.Submitted = _ => TidyFrameRate();
        _frameRate.Deselected = TidyFrameRate;
    }

    public IReadOnlyList<UILoadedImageController> Images => _images.Taken;

    int FrameRate => Math.Clamp(int.TryParse(_frameRate.Value, out var rate) ? rate : 0, 1, PackLimits.FrameRate);

    public async Task LoadTextureAsync(SteamSubscribedItemInfo info, DecorationDataUGC content)
    {
        var pictures = await SteamControllerUtil.LoadUGCSpritesAsync(info, content.CustomSpritesName);
        Begin(pictures.Count);
        pictures.ForEach(Append);
        _frameRate.Value = $"{content.FrameRate}";
    }

    public void Update()
    {
        _empty.Visible = Images.Count == 0;
        _sizes.Visible = _count.Visible = !_empty.Visible;
        _onFarm.Sprite = Images.Count == 0 ? null : Images[(int)(Clocks.Real.Now * FrameRate % Images.Count)].Sprite;
        _onFarm.SetNativeSize(2);
    }

    protected override void OnSetup()
    {
        Begin(0);
        _count.Value = "0";
    }

    protected override void OnHidden() => StopAnimation();

    protected override Task LoadTextureAsync(SteamSubscribedItemInfo info, string dataJson) =>
        LoadTextureAsync(info, PackJson.Read<DecorationDataUGC>(dataJson));

    protected override void BuildPictures()
    {
        (Contents.DecorationFrame, Contents.GemPrice) = (FrameRate, PackLimits.DecorationPrice);
        Contents.DecorationItemTexture2D = [.. Images.Select(static image => image.Texture!)];
        Contents.PreviewTexture2D = Contents.DecorationItemTexture2D.FirstOrDefault()?.FlattenAlpha(SKColors.Black);
    }

    /// <summary>No picture of a wrong size gets in.</summary>
    protected override Refusal? CheckPictures()
    {
        if (Contents.DecorationItemTexture2D is not { Count: > 0 } frames)
            return new Refusal("Please load an image first.", "No preview image found.");
        if (Contents.PreviewTexture2D == null)
            return Refusal.NoPreview;
        return frames.Count > PackLimits.Frames ? Refusal.TooMany : null;
    }

    Task LoadImages() => Import.Run("Select Image", many: true, Begin, Take);

    void Begin(int files)
    {
        StopAnimation();
        _images.ReleaseAll();
        (_count.Value, _sizes.Value, _frameRate.Value, _play.Enabled) = ($"{files}/{files}", "-", "1", files > 1);
    }

    void Take(Texture picture, string path)
    {
        picture.Name = PictureImport.NameOf("decoitem_", path);
        if (PackLimits.FitsDecoration(picture.Size))
        {
            Append(picture);
            return;
        }
        var isLarge = picture.Width > 256 || picture.Height > 64;
        Log.Warning(isLarge ? "Image size must be 256x64 or smaller." : "Image size must be 16x16 or larger.");
        Import.Tell(GameLocalization.GetDefault("Image size must be 16x16 ~ 256x64."));
    }

    void Append(Texture picture)
    {
        StopAnimation();
        var image = _images.Get();
        image.Setup(picture);
        image.OnDelete += Delete;
        ShowSizes();
    }

    void Delete(UILoadedImageController image)
    {
        StopAnimation();
        _images.Release(image);
        ShowSizes();
    }

    void ShowSizes() => _sizes.Value = Images.Count == 0 ? "-" : PackText.OfSizes(Images.Select(static image => image.Texture!));

    void TidyFrameRate() => _frameRate.Value = $"{FrameRate}";

    void PlayAnimation()
    {
        if (Images.Count == 0)
            return;
        _animation?.Kill();
        _animation = Sequence.For(this).Real().Repeat();
        foreach (var image in Images)
            _animation.Call(() => ShowOnly(image)).Wait(1f / FrameRate);
        (_stop.Visible, _play.Visible) = (true, false);
    }

    void StopAnimation()
    {
        _animation?.Kill();
        ShowOnly(null);
        (_stop.Visible, _play.Visible) = (false, true);
    }

    /// <summary>None shows them all.</summary>
    void ShowOnly(UILoadedImageController? shown)
    {
        for (var i = 0; i < Images.Count; i++)
            Images[i].Visible = shown == null || Images[i] == shown;
    }
}
