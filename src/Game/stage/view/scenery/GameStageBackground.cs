namespace SlimeFarm;

/// <summary>
/// Draws the scenery: the sky, up to ten layers in front of it, the back fence, the lawn, and the strip of ground at the front. All of it
/// but the lawn and the fence's size keeps its place on the screen while the camera draws back.
/// </summary>
public sealed partial class GameStageBackground : Component, IUpdate
{
    public const int LastLayer = 10;

    /// <summary>The layer of the sky; its pictures fade in the evening and at night.</summary>
    const int CloudLayer = 1;

    /// <summary>The layers are drawn for so many units between their foot, which lies below the fence, and the top of the view.</summary>
    const float LayerHeight = 4.45f, LayerFoot = 0.85f;

    /// <summary>So far above the fence the glow of the evening ends, behind the hills.</summary>
    const float GlowFoot = 0.6f;

    /// <summary>The anchor of sun and moon in a main picture.</summary>
    internal const string Sun = "light-0";

    const float FenceScale = 0.8f;

    /// <summary>The footprint of the front edge above the lower edge of a plain view.</summary>
    const float EdgeHeight = 0.56f;

    /// <summary>How far sun and moon go aside and at least down, in reaches of their light.</summary>
    static readonly Vector2 Setting = new(0.9f, 1.4f);

    /// <summary>The colour of the low sun, which the evening's light makes golden.</summary>
    static readonly Color LowSun = Color.Hex("#ffffa8");

    /// <summary>Steps from white to that: the disc is painted anew for each, and nobody sees smaller ones.</summary>
    const int SunColors = 32;

    readonly SpriteRenderer[] _behind = new SpriteRenderer[LastLayer + 1];
    readonly GameStageBackgroundScroller[] _layers = new GameStageBackgroundScroller[LastLayer + 1];
    SpriteRenderer _glow = null!;
    SpriteRenderer _moon = null!;
    SpriteRenderer _fence = null!;
    SpriteRenderer _lawn = null!;
    GameStageBackgroundScroller _ground = null!;
    Sprite? _frameSprite;
    Vector2 _screen;
    float _discWay;

    /// <summary>The height of the lane, onto which the farm is lifted.</summary>
    float _lane;

    /// <summary>None on the title.</summary>
    public GameStageView? StageView { get; init; }

    /// <summary>The main picture, with the place of sun and moon.</summary>
    public SpriteRenderer Main { get; private set; } = null!;

    /// <summary>By day the sun, by night the moon.</summary>
    public SpriteRenderer Disc { get; private set; } = null!;

    public GameStageBackgroundFrame Frame { get; private set; } = null!;

    public IReadOnlyList<SceneObject> Layers => Array.ConvertAll(_layers, static layer => layer.Object);

    public SceneObject Ground => _ground.Object;

    /// <summary>What it covers, in its own space.</summary>
    public Bounds Area { get; private set; }

    static Camera Camera => Services.Get<ManagerCamera>().MainCamera;

    /// <summary>Hangs up everything that the player has chosen. A shared set has no lawn: that of his own ground stays under it.</summary>
    public void SetBackground(GameStageDataPlayer_Background chosen)
    {
        SetBackgroundGround(chosen.GetBackgroundGroundData());
        if (chosen.Context.UsingUGCSet && TrySetSharedBackground(chosen.GetUGCBackground()))
            return;
        var main = chosen.GetBackgroundData();
        SetBackgroundImage(main?.BackgroundImage, main?.ShaderPropertyState);
        SetBackgroundFrameImage(chosen.GetBackgroundFrameImage());
        for (var layer = 0; layer <= LastLayer; layer++)
        {
            SetBackgroundImageLayer(
                layer, chosen.GetBackgroundLayerImage(layer), chosen.GetBackgroundLayerScrollSpeed(layer),
                chosen.GetBackgroundLayerShaderPropertyState(layer), chosen.GetBackgroundLayerBehindImage(layer));
        }
    }

    /// <summary>Changes the main picture; without a new one the old one stays, and only loses its effects.</summary>
    public void SetBackgroundImage(Sprite? bgImage, AllInOneShaderUtil.ShaderPropertyState? shaderState = null)
    {
        Main.Sprite = bgImage ?? Main.Sprite;
        ((bgImage == null ? null : shaderState) ?? new AllInOneShaderUtil.ShaderPropertyState()).ApplyTo(Main.Effects);
    }

    public void SetBackgroundFrameImage(Sprite? sprite) => _frameSprite = sprite;

    /// <summary>A layer that does not exist shows nothing.</summary>
    public void SetBackgroundImageLayer(
        int layer, Sprite? sprite, Vector2 scrollspeed, AllInOneShaderUtil.ShaderPropertyState? shaderState = null, Sprite? behind = null)
    {
        if (layer is < 0 or > LastLayer)
            return;
        (_behind[layer].Sprite, _layers[layer].Renderer.Sprite) = (behind, sprite);
        _layers[layer].SetSpeed(scrollspeed);
        _layers[layer].SetShaderState(shaderState);
    }

    /// <summary>Without a new picture the old one stays, and stands still.</summary>
    public void SetBackgroundGroundImage(Sprite? sprite, Vector2 scrollspeed)
    {
        _ground.Renderer.Sprite = sprite ?? _ground.Renderer.Sprite;
        _ground.SetSpeed(sprite == null ? Vector2.Zero : scrollspeed);
    }

    /// <summary>A ground without a lawn of its own keeps the one before.</summary>
    public void SetBackgroundGround(StageBackgroundGroundData? data)
    {
        SetBackgroundGroundImage(data?.BackgroundGroundImage, data?.scrollSpeed ?? Vector2.Zero);
        if (data?.LawnImage == null)
            return;
        _lawn.Sprite = data.LawnImage;
        Tufts.SetColor(data.TuftColor);
        StageView?.DayNight.NightLightOnLawn = data.NightLight;
    }

    public void ChangeBackgroundGround(StageBackgroundGroundData? data)
    {
        _ground.Renderer.Sprite = null;
        SetBackgroundGround(data);
        RefreshBackground();
    }

    public void ChangeBackgroundFrame(StageBackgroundFrameData data) => Frame.SetSprite(_frameSprite = data.BackgroundFrameImage);

    /// <summary>Lays everything out and lifts the farm onto its ground.</summary>
    public void UpdateBackground(SceneObject stageRoot, GameStageDataPlayer_Background chosen)
    {
        _lane = chosen.GetUGCBackground()?.CachedSprite?.GetValueOrDefault(PackSlots.Ground)?.WorldSize.Y
            ?? chosen.GetBackgroundGroundData()?.GetGroundHeight() ?? _lane;
        stageRoot.Transform.LocalPosition = new Vector2(0, _lane);
        RefreshBackground();
        ClampFramePositionInViewport();
    }

    /// <summary>Fits all pictures to the view. A taller window shows more sky, so that the farm keeps its place.</summary>
    public void RefreshBackground()
    {
        var (yard, size) = (Services.Get<ManagerCamera>().Yard, Camera.Size);
        var (bottom, fence) = (_lane + yard.LowerEdge, _lane + Yard.BackFence);
        _screen = Screen.Size;
        Camera.Position = new Vector2(0, bottom + size.Y / 2);
        UpdateColliderSize();
        var scale = (bottom + yard.Height - fence) / LayerHeight;
        Spread(_glow, fence + GlowFoot * scale, scale);
        CoverWithSky(size); // which knows whether it glows
        for (var layer = 0; layer <= LastLayer; layer++)
        {
            Spread(_behind[layer], fence - LayerFoot * scale, scale);
            Spread(_layers[layer].Renderer, fence - LayerFoot * scale, scale);
            _layers[layer].Refresh();
        }
        FitSharedPictures(fence);
        Spread(_fence, fence, FenceScale);
        Spread(_lawn, _lane, 1);
        Spread(_ground.Renderer, bottom + EdgeHeight * yard.Zoom, yard.Zoom);
        Frame.Refresh(size, _frameSprite);
        Frame.SetLocalPosition(Camera.Position);
    }

    /// <summary>
    /// Lets sun or moon come up from behind the hills, from 1 to 0, or go down, to -1. A sky without a place for it has none.
    /// </summary>
    public void MoveDisc(float way)
    {
        _discWay = way;
        var place = default(Anchor);
        _glow.Enabled = _moon.Enabled = Disc.Enabled = Main.Sprite?.Anchors.TryGetValue(Sun, out place) == true;
        if (!Disc.Enabled)
            return;
        var (aside, height) = MathF.SinCos(way * MathF.PI / 2);
        var sky = Main.Sprite!;
        var (highest, setting) = (sky.ToLocal(place.Point), place.Radius / sky.PixelsPerUnit * Setting);
        var fence = (_lane + Yard.BackFence - Main.Transform.LocalPosition.Y) / Main.Transform.LocalScale.Y;
        setting.Y = Math.Max(setting.Y, highest.Y - fence); // in a tall window the hills are far below
        Disc.Transform.LocalPosition = highest + setting * new Vector2(aside, height - 1);
    }

    /// <summary>Lays the moon's face over the bright disc, from 0 to 1.</summary>
    public void ShowMoon(float share) => _moon.Alpha = share;

    /// <summary>How red the sky is, from 0 to 1, in the evening and in the morning, and what colour that red is multiplied with.</summary>
    public void ShowGlow(float share, Color tint)
    {
        _glow.Tint = tint with { A = share };
        Disc.Tint = Color.Lerp(Color.White, LowSun, MathF.Round(share * (1 - _moon.Alpha) * SunColors) / SunColors);
    }

    public void UpdateColliderSize() => Area = Bounds.Around(Camera.Position, Camera.Size);

    /// <summary>
    /// Lets a red sky shine through the clouds, and clears the night, each from 0 to 1. What lies along the horizon would hide the glow.
    /// Players' pictures may be anything, and stay.
    /// </summary>
    public void FadeClouds(float glow, float night)
    {
        var clouds = _layers[CloudLayer].Renderer;
        clouds.Alpha = clouds.Sprite?.Loose == null ? 1 - glow / 5 - night : 1 - night / 2;
        _behind[CloudLayer].Alpha = 1 - glow - night;
    }

    public void Update()
    {
        if (_screen != Screen.Size)
            RefreshBackground();
    }

    protected override void OnAwake()
    {
        Main = AddPicture("Main");
        _glow = AddPicture("Glow");
        _glow.Sprite = Assets.Sprite("Sky/glow");
        Disc = AddToSky("disc", Main.Object);
        _moon = AddToSky("moon", Disc.Object);
        _glow.Alpha = _moon.Alpha = 0;
        for (var layer = 0; layer <= LastLayer; layer++)
        {
            _behind[layer] = AddPicture($"Behind layer {layer}");
            _layers[layer] = AddPicture($"Layer {layer}").Object.Add<GameStageBackgroundScroller>();
        }
        _fence = AddPicture("Fence");
        _fence.Sprite = Assets.Sprite("Ground/fence");
        _lawn = AddPicture("Lawn");
        _ground = AddPicture("Ground").Object.Add<GameStageBackgroundScroller>();
        Frame = new SceneObject("Frame", Object).Add<GameStageBackgroundFrame>();
    }

    static SpriteRenderer AddToSky(string picture, SceneObject parent) => new SceneObject(picture, parent).Add(
        new SpriteRenderer { SortingLayer = StageObjectSortingGroup.Background, Sprite = Assets.Sprite("Sky/" + picture) });

    SpriteRenderer AddPicture(string name) => new SceneObject(name, Object).Add(
        new SpriteRenderer { SortingLayer = StageObjectSortingGroup.Background, Mode = SpriteMode.Tiled });

    /// <summary>
    /// One tile: a second one would have a second sun. It is enlarged about its sun, which so keeps its place in any window.
    /// </summary>
    void CoverWithSky(Vector2 size)
    {
        if (Main.Sprite is not { } sky)
            return;
        var (fitting, top, sun) = (size / sky.WorldSize, sky.Pivot.Y / sky.PixelsPerUnit, sky.AnchorAt(Sun));
        var scale = Math.Max(fitting.X, fitting.Y);
        Main.Size = sky.WorldSize;
        Main.Transform.LocalScale = new Vector2(scale);
        Main.Transform.LocalPosition = new Vector2(
            (fitting.X - scale) * sun.X, Area.Max.Y - scale * top + (scale - fitting.Y) * (top - sun.Y));
        MoveDisc(_discWay);
    }

    /// <summary>
    /// Repeats a picture across the view. An odd number of tiles keeps the middle one in the middle; a tile of whole pixels leaves no
    /// seams and is drawn many times faster.
    /// </summary>
    static void Spread(SpriteRenderer picture, float y, float scale)
    {
        if (picture.Sprite is not { } sprite)
            return;
        picture.Enabled = sprite.Opaque.Width > 1; // the empty background has nothing to show, in thousands of tiles
        var pixels = sprite.WorldSize.X * Camera.PixelsPerUnit;
        scale = Math.Max(1, MathF.Round(scale * pixels)) / pixels;
        const float tolerance = 0.001f;
        var beside = MathF.Ceiling((Camera.Size.X / (sprite.WorldSize.X * scale) - 1) / 2 - tolerance);
        picture.Size = sprite.WorldSize * new Vector2(1 + 2 * beside, 1);
        picture.Transform.LocalScale = new Vector2(scale);
        picture.Transform.LocalPosition = new Vector2(0, y);
    }
}
