using SkiaSharp;

namespace SlimeFarm;

/// <summary>The editor of a pack of the farm's decorations and scenery. All that it asks for is a photograph and a few words.</summary>
public sealed class UICommonShareDecorationPackage : UICommonShareEditor
{
    public const int MinAssetsPpu = 100, MaxAssetsPpu = 1600, DefaultAssetsPpu = ThumbnailCamera.PlainPpu, AssetsPpuStep = 100;
    public const float MinCustomImageZoom = 0.5f, MaxCustomImageZoom = 3, CustomImageZoomStep = 0.1f;

    /// <summary>The camera begins so far above the lane, in its own units.</summary>
    const float CameraHeight = 0.32f;

    readonly ManagerCamera _cameras = Services.Get<ManagerCamera>();
    readonly Image _preview = new() { Anchors = Anchors.Fill };
    readonly Text _holds = new() { Style = Theme.Notice, Color = Theme.Ink };
    readonly PanelText _farmHint = PackText.Hint("FarmHint");
    readonly TickBox _takesFarm = new() { Name = "PackTakesFarm" };
    readonly PackButton _zoomIn = PackButton.Small("ZoomIn", "UI/glyph-zoom-in");
    readonly PackButton _zoomOut = PackButton.Small("ZoomOut", "UI/glyph-zoom-out");
    Texture? _shown;

    /// <summary>What the pack that is changed holds; none for a new one.</summary>
    DataSteamUGCDecorationPack? _own;

    public UICommonShareDecorationPackage()
    {
        var photo = new DragHandle
        {
            Name = "PackPhoto", Size = new Vector2(PreviewWidth), Dragged = Drag,
            Children = { new RoundedView { Anchors = Anchors.Fill, Children = { _preview } } },
        };
        (_zoomIn.Clicked, _zoomOut.Clicked) = (() => Zoom(1), () => Zoom(-1));
        Preview.Add(new HintedPreview(photo, new Row
        {
            Spacing = 12, Align = Align.Center,
            Children = { _zoomOut, _zoomIn, new PackButton("Reset", "UI/glyph-repeat") { Height = 52, Clicked = Reset } },
        }));
        Tools.Add(new Column
        {
            Anchors = Anchors.TopEdge, Spacing = 20,
            Children =
            {
                _holds, _takesFarm, _farmHint, PackText.Hint("PhotoHint"),
                new PackButton("ChoosePicture", "UI/glyph-picture") { Clicked = () => LoadImage().Forget("Importing a picture") },
            },
        });
        _takesFarm.Changed = _ => RefreshForce();
    }

    /// <summary>It shows a picture of the player's in place of the farm.</summary>
    public bool IsCustomImageMode { get; private set; }

    ThumbnailCamera Camera => _cameras.ThumbnailCamera;

    /// <summary>A pack that is changed keeps what it holds, unless the player wants this farm in its place.</summary>
    DataSteamUGCDecorationPack? Kept => _takesFarm.IsOn ? null : _own;

    public override void Refresh(GameStage currentStage)
    {
        var count = Kept == null ? currentStage.Data.Props.GetPropsOfType<StagePropDecoration>().Count : Kept.DecorationItems?.Count ?? 0;
        _holds.Value = PackText.Get(Kept == null ? "Holds" : "HoldsOwn", new TextArgs { ["count"] = count });
        _farmHint.Visible = Kept == null;
        (_takesFarm.Visible, _takesFarm.Label) = (_own != null, PackText.Get("TakeFarm"));
    }

    protected override void OnSetup()
    {
        _own = null;
        _takesFarm.SetSilently(false);
        if (!IsCustomImageMode)
            Reset();
    }

    protected override async Task LoadTextureAsync(SteamSubscribedItemInfo info, string dataJson)
    {
        _own = PackJson.Read<DataSteamUGCDecorationPack>(dataJson);
        RefreshForce();
        if (await SteamControllerUtil.LoadUGCSpritesAsync(info, [Pack.PreviewFile]) is [var picture])
            Show(picture, isCustom: true);
    }

    protected override void BuildPictures() => (Contents.PreviewTexture2D, Contents.DecorationPack) = (PaintCover(), Kept);

    protected override Refusal? CheckPictures()
    {
        if (_shown == null)
            return new Refusal("SteamUGC.RequirePreviewImage", "Preview image is required.");
        return Contents.IsValidMeta ? null : new Refusal("SteamUGC.RequireTitleAndDescription", "Content meta is invalid.");
    }

    protected override void ShowRefusal(string message) => CurrentStage?.UI.ShowOkMessage(message).Forget("Refusing a pack");

    void Reset()
    {
        if (CurrentStage is not { } stage)
            return;
        Camera.AssetsPPU = DefaultAssetsPpu;
        Camera.Position = stage.View.GORoot.Transform.Position.OffsetY(CameraHeight);
        RenderThumbnail();
    }

    void Zoom(int steps)
    {
        if (IsCustomImageMode)
        {
            var zoom = _preview.Scale.X + steps * CustomImageZoomStep;
            _preview.Scale = new Vector2(Math.Clamp(zoom, MinCustomImageZoom, MaxCustomImageZoom));
            ShowZooms();
            return;
        }
        Camera.AssetsPPU = Math.Clamp(Camera.AssetsPPU + steps * AssetsPpuStep, MinAssetsPpu, MaxAssetsPpu);
        RenderThumbnail();
    }

    /// <summary>The farm follows the hand.</summary>
    void Drag(Vector2 way)
    {
        if (IsCustomImageMode)
            return;
        Camera.Position += new Vector2(-way.X, way.Y) * Camera.Unit / Camera.AssetsPPU;
        RenderThumbnail();
    }

    /// <summary>As the player sees it: what he has zoomed out of the view is not on it.</summary>
    Texture? PaintCover()
    {
        if (_shown == null || !IsCustomImageMode)
            return _shown;
        var side = Math.Max(_shown.Width, _shown.Height);
        var (width, height) = (_shown.Width * _preview.Scale.X, _shown.Height * _preview.Scale.Y);
        var box = SKRect.Create((side - width) / 2, (side - height) / 2, width, height);
        return Texture.Paint(side, side, canvas => SpritePainter.Draw(canvas, _preview.Sprite!, box));
    }

    void RenderThumbnail() => Show(_cameras.RenderThumbnail(), isCustom: false);

    Task LoadImage() =>
        Import.Run("SteamUGCUpload.SelectImage", many: false, static _ => { }, (picture, _) => Show(picture, isCustom: true));

    void Show(Texture picture, bool isCustom)
    {
        (_shown, IsCustomImageMode) = (picture.ShrinkTo(PackLimits.Side), isCustom);
        (_preview.Sprite, _preview.Scale) = (_shown.ToSprite(), Vector2.One);
        ShowZooms();
    }

    void ShowZooms() => (_zoomOut.Enabled, _zoomIn.Enabled) = IsCustomImageMode
        ? (_preview.Scale.X > MinCustomImageZoom, _preview.Scale.X < MaxCustomImageZoom)
        : (Camera.AssetsPPU > Camera.FarthestPpu, Camera.AssetsPPU < MaxAssetsPpu);
}
