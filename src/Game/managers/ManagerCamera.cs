namespace SlimeFarm;

/// <summary>The fixed camera on the farm.</summary>
public sealed class ManagerCamera
{
    /// <summary>Pixels per world unit on the reference picture.</summary>
    public const int Default_PPU = 200;

    public ManagerCamera() => WorldFollowers.Camera = MainCamera;

    public Camera MainCamera { get; } = new();

    /// <summary>False while the player only looks at the farm. A window without its picture would be of no use: that stays.</summary>
    public bool isGameCameraActive { get; private set; } = true;

    public void ToggleGameCamera() => isGameCameraActive = !isGameCameraActive;

    /// <summary>The size of the picture follows the window, so a chosen size changes nothing here.</summary>
    public int ChangeResolution(int ppu) => ppu;
}
