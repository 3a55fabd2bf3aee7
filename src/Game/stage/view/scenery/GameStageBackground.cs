namespace SlimeFarm;

/// <summary>
/// Draws the scenery: a main picture, up to ten layers in front of it, and the strip of ground onto which it lifts the farm. Its own place
/// is the middle of the view's lower edge, and every picture knows how high above it belongs.
/// </summary>
public sealed class GameStageBackground : Component, IUpdate
{
    const int LastLayer = 10;

    /// <summary>The layer of the sky; its pictures fade at night.</summary>
    const int CloudLayer = 1;

    readonly SpriteRenderer[] _behind = new SpriteRenderer[LastLayer + 1];
    readonly GameStageBackgroundScroller[] _layers = new GameStageBackgroundScroller[LastLayer + 1];
    SpriteRenderer _fence = null!;
    SpriteRenderer _ground = null!;
    GameStageBackgroundFrame _frame = null!;
    Vector2 _size;

    /// <summary>The main picture, with the place of sun and moon.</summary>
    public SpriteRenderer Main { get; private set; } = null!;

    static Camera Camera => Services.Get<ManagerCamera>().MainCamera;

    /// <summary>Hangs up everything that the player has chosen.</summary>
    public void SetBackground(GameStageDataPlayer_Background chosen)
    {
        var main = chosen.GetBackgroundData();
        SetBackgroundImage(main?.BackgroundImage, main?.ShaderPropertyState);
        for (var layer = 0; layer <= LastLayer; layer++)
            SetBackgroundImageLayer(layer, chosen.GetBackgroundLayerData(layer));
        _ground.Sprite = chosen.GetBackgroundGroundData()?.BackgroundGroundImage;
        _frame.Sprite = chosen.GetBackgroundFrameImage();
    }

    /// <summary>Changes the main picture; without a new one the old one stays.</summary>
    public void SetBackgroundImage(Sprite? bgImage, AllInOneShaderUtil.ShaderPropertyState? shaderState = null)
    {
        Main.Sprite = bgImage ?? Main.Sprite;
        (shaderState ?? new AllInOneShaderUtil.ShaderPropertyState()).ApplyTo(Main.Effects);
    }

    public void SetBackgroundImageLayer(int layer, StageBackgroundData? data)
    {
        _behind[layer].Sprite = data?.BehindImage;
        _layers[layer].Renderer.Sprite = data?.BackgroundImage;
        _layers[layer].SetSpeed(data == null ? Vector2.Zero : new Vector2(data.scrollSpeed_x, data.scrollSpeed_y));
        _layers[layer].SetShaderState(data?.ShaderPropertyState);
    }

    public void ChangeBackgroundGround(StageBackgroundGroundData? data)
    {
        _ground.Sprite = data?.BackgroundGroundImage;
        RefreshBackground();
    }

    public void ChangeBackgroundFrame(StageBackgroundFrameData data) => _frame.Sprite = data.BackgroundFrameImage;

    /// <summary>Lays everything out and lifts the farm onto its ground.</summary>
    public void UpdateBackground(SceneObject stageRoot, GameStageDataPlayer_Background chosen)
    {
        RefreshBackground();
        if (chosen.GetBackgroundGroundData() is { } ground)
            stageRoot.Transform.LocalPosition = new Vector2(0, ground.GetGroundHeight());
    }

    /// <summary>Fits all pictures to the view. A taller window shows more sky, so that the farm keeps its place.</summary>
    public void RefreshBackground()
    {
        _size = Camera.Size;
        Camera.Position = new Vector2(0, (_size.Y - Camera.Field.Y) / 2);
        if (Main.Sprite != null)
            Main.Transform.LocalScale = new Vector2(_size.Y / Main.Sprite.WorldSize.Y);
        Spread(Main);
        Spread(_ground);
        Spread(_fence);
        var ground = _ground.Sprite is { } strip ? strip.WorldSize.Y - strip.Pivot.Y / strip.PixelsPerUnit : 0;
        _ground.Transform.LocalPosition = _fence.Transform.LocalPosition = new Vector2(0, ground);
        for (var layer = 0; layer <= LastLayer; layer++)
        {
            Spread(_behind[layer]);
            Spread(_layers[layer].Renderer);
        }
        _frame.Fit(_size);
    }

    public void FadeClouds(float alpha) => _behind[CloudLayer].Alpha = _layers[CloudLayer].Renderer.Alpha = alpha;

    public void Update()
    {
        if (_size != Camera.Size)
            RefreshBackground();
    }

    protected override void OnAwake()
    {
        Main = AddPicture("Main");
        for (var layer = 0; layer <= LastLayer; layer++)
        {
            _behind[layer] = AddPicture($"Behind layer {layer}");
            _layers[layer] = AddPicture($"Layer {layer}").Object.Add<GameStageBackgroundScroller>();
        }
        _fence = AddPicture("Fence");
        _fence.Sprite = Assets.Sprite("Ground/fence");
        _ground = AddPicture("Ground");
        _frame = new SceneObject("Frame", Object).Add<GameStageBackgroundFrame>();
    }

    SpriteRenderer AddPicture(string name) => new SceneObject(name, Object).Add(
        new SpriteRenderer { SortingLayer = StageObjectSortingGroup.Background, Mode = SpriteMode.Tiled });

    /// <summary>Repeats a picture across the view. An odd number of tiles keeps the middle one in the middle.</summary>
    void Spread(SpriteRenderer picture)
    {
        if (picture.Sprite is not { } sprite)
            return;
        picture.Enabled = sprite.Opaque.Width > 1; // the empty background has nothing to show, in thousands of tiles
        const float tolerance = 0.001f;
        var beside = MathF.Ceiling((_size.X / (sprite.WorldSize.X * picture.Transform.LocalScale.X) - 1) / 2 - tolerance);
        picture.Size = sprite.WorldSize * new Vector2(1 + 2 * beside, 1);
    }
}
