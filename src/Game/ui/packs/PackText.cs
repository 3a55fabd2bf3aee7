namespace SlimeFarm;

/// <summary>The words of the pages about packs.</summary>
static class PackText
{
    public static string Get(string key, TextArgs? args = null) => GameLocalization.Get("Panel", "Packs." + key, args);

    public static PanelText Hint(string key) => new("Packs." + key, Theme.Body, Theme.SoftInk);

    public static string OfSlot(int slot) => slot switch
    {
        PackSlots.Ground => GameLocalization.GetDefault("BGGround"),
        PackSlots.Frame => GameLocalization.GetDefault("BGFrame"),
        _ => $"{GameLocalization.GetDefault("BGLayer")} {slot}",
    };

    /// <summary>One line for each picture.</summary>
    public static string OfSizes(IEnumerable<Texture> pictures) =>
        string.Join('\n', pictures.Select(static picture => $"{picture.Width}x{picture.Height}"));
}
