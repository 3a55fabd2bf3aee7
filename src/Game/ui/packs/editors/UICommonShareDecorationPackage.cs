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
    Texture? _shown;

    public UICommonShareDecorationPackage()
    {
        Preview.Add(new DragHandle
        {
            Name = "PackPhoto", Width = PreviewWidth, Height = 0, Grow = 1, Dragged = Drag,
            Children = { new RoundedView { Anchors = Anchors.Fill, Children = { _preview } } },
        });
        var (zoomIn, zoomOut) = (PackButton.Small("ZoomIn", "UI/glyph-zoom-in"), PackButton.Small("ZoomOut", "UI/glyph-zoom-out"));
        (zoomIn.Clicked, zoomOut.Clicked) = (() => Zoom(1), () => Zoom(-1));
        Preview.Add(new Row
        {
            Spacing = 12, Align = Align.Center,
            Children = { zoomOut, zoomIn, new PackButton("Reset", "UI/glyph-repeat") { Height = 52, Clicked = Reset } },
        });
        Tools.Add(new Column
        {
            Anchors = Anchors.TopEdge, Spacing = 20,
            Children =
            {
                _holds, PackText.Hint("FarmHint"), PackText.Hint("PhotoHint"),
                new PackButton("ChoosePicture", "UI/glyph-picture") { Clicked = () => LoadImage().Forget("Importing a picture") },
            },
        });
    }

    /// <summary>It shows a picture of the player's in place of the farm.</summary>
    public bool IsCustomImageMode { get; private set; }

    ThumbnailCamera Camera => _cameras.ThumbnailCamera;

    public override void Refresh(GameStage currentStage) => _holds.Value =
        PackText.Get("Holds", new TextArgs { ["count"] = currentStage.Data.Props.GetPropsOfType<StagePropDecoration>().Count });

    protected override void OnSetup()
    {
        if (!IsCustomImageMode)
            Reset();
    }

    protected override async Task LoadTextureAsync(SteamSubscribedItemInfo info, string dataJson)
    {
        if (await SteamControllerUtil.LoadUGCSpritesAsync(info, [Pack.PreviewFile]) is [var picture])
            Show(picture, isCustom: true);
    }

    protected override void BuildPictures() => Contents.PreviewTexture2D = _shown;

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
            var zoom = _preview.Scale.X - steps * CustomImageZoomStep;
            _preview.Scale = new Vector2(Math.Clamp(zoom, MinCustomImageZoom, MaxCustomImageZoom));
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

    void RenderThumbnail() => Show(_cameras.RenderThumbnail(), isCustom: false);

    Task LoadImage() =>
        Import.Run("SteamUGCUpload.SelectImage", many: false, static _ => { }, (picture, _) => Show(picture, isCustom: true));

    void Show(Texture picture, bool isCustom)
    {
        (_shown, IsCustomImageMode) = (picture.ShrinkTo(PackLimits.Side), isCustom);
        (_preview.Sprite, _preview.Scale) = (_shown.ToSprite(), Vector2.One);
    }
}
