namespace SlimeFarm;

/// <summary>The fixed camera on the farm. It can be switched off while the interface stays.</summary>
public sealed class ManagerCamera
{
    /// <summary>Pixels per world unit on the reference picture.</summary>
    public const int Default_PPU = 200;

    public ManagerCamera() => WorldFollowers.Camera = MainCamera;

    public Camera MainCamera { get; } = new();

    public bool isGameCameraActive { get; private set; } = true;

    public void ToggleGameCamera()
    {
        isGameCameraActive = !isGameCameraActive;
        MainCamera.IsOn = isGameCameraActive;
    }

    /// <summary>The size of the picture follows the window, so a chosen size changes nothing here.</summary>
    public int ChangeResolution(int ppu) => ppu;
}
