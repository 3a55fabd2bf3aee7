namespace SlimeFarm;

/// <summary>The camera on the farm. It never scrolls: it draws back until all of the ground is in view.</summary>
public sealed class ManagerCamera
{
    /// <summary>Pixels per world unit on the reference picture.</summary>
    public const int Default_PPU = 200;

    public ManagerCamera()
    {
        new OrthographicCameraSizeCalculator { SpritePPU = Default_PPU, TargetCamera = MainCamera }.ApplyToCamera();
        WorldToUIFollow.Camera = MainCamera;
    }

    public Camera MainCamera { get; } = new();

    public ThumbnailCamera ThumbnailCamera => field ??= new ThumbnailCamera(MainCamera);

    /// <summary>The measures of what is in view now.</summary>
    public Yard Yard
    {
        get => new(MainCamera.Field.X);
        set => MainCamera.Field = new Vector2(value.Width, value.Height);
    }

    /// <summary>False while the player only looks at the farm. A window without its picture would be of no use: that stays.</summary>
    public bool isGameCameraActive { get; private set; } = true;

    public Texture RenderThumbnail() => ThumbnailCamera.Render();

    public void ToggleGameCamera() => isGameCameraActive = !isGameCameraActive;

    /// <summary>The size of the picture follows the window, so a chosen size changes nothing here.</summary>
    public int ChangeResolution(int ppu) => ppu;
}
