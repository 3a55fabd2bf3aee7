namespace SlimeFarm;

/// <summary>How many pixels a unit of the farm takes.</summary>
public sealed class PictureSizeTabs() : TabBar([.. Ppus.Select(static ppu => $"{ppu}")])
{
    public static readonly int[] Ppus = [100, 200, 300, 400, 500];

    /// <summary>A size that has no tab shows as the usual one.</summary>
    public void Show(int ppu) => Tabs[Array.IndexOf(Ppus, Ppus.Contains(ppu) ? ppu : ManagerCamera.Default_PPU)].SetSilently(true);
}
