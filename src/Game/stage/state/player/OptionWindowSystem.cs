namespace SlimeFarm;

/// <summary>How the player wants the window of this farm.</summary>
public sealed class OptionWindowSystem
{
    public bool IsAlwaysTop { get; set; }

    public bool IsTransparent { get; set; } = true;

    public bool IsFrameMode { get; set; }

    public int FrameWidth { get; set => field = Math.Clamp(value, 4, 16); } = 8;

    public Vector2 ViewportPosition { get; set; } = new(0.5f, 0);

    public int PixelPerUnit { get; set; } = ManagerCamera.Default_PPU;

    public float Transparent { get; set; } = 1;

    /// <summary>The step of the zoom, 0 to 4; the middle one for a size that no step has.</summary>
    public static int GetIndexByPPU(int ppu) => ppu is 100 or 200 or 300 or 400 or 500 ? ppu / 100 - 1 : 2;
}
