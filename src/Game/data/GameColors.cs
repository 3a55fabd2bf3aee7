namespace SlimeFarm;

/// <summary>Colours with a meaning: rarities, and words that warn or praise.</summary>
public static class GameColors
{
    const string Unknown = "#FFFFFF";

    static readonly string[] RarityHex = ["#9D9D9D", "#1EFF00", "#0070FF", "#A335EE", "#FF8000", "#E6CC80"];
    static readonly Color[] Rarities = Array.ConvertAll(RarityHex, hex => Color.Hex(hex));

    static readonly Color[] Rainbow =
        [new(1, 0.2f, 0.2f), new(1, 0.5f, 0.2f), new(1, 0.92156863f, 0.015686275f), new(0, 1, 0), new(0, 1, 1), new(0.56f, 0.3f, 1)];

    public static Color GetRarityColor(ERarity rarity) => IsKnown(rarity) ? Rarities[(int)rarity] : Color.White;

    public static string GetRarityColorHex(ERarity rarity) => IsKnown(rarity) ? RarityHex[(int)rarity] : Unknown;

    /// <summary>Wanders through all colours with the engine's time.</summary>
    public static Color GetMythicOutlineColor()
    {
        var at = (float)((Math.Sin(2 * Clocks.Scaled.Now) + 1) / 2 * (Rainbow.Length - 1));
        var from = (int)at;
        return Color.Lerp(Rainbow[from], Rainbow[(from + 1) % Rainbow.Length], at - from);
    }

    static bool IsKnown(ERarity rarity) => (uint)rarity < RarityHex.Length;

    /// <summary>Colours of words in panels and notices.</summary>
    public static class Text
    {
        public const string HexNormal3 = "#946239";
        public const string HexAlert = "#FF4413";
        public const string HexSuccess = "#00FF29";
        public const string HexDark3 = "#66546F";

        /// <summary>On the dark of a tooltip.</summary>
        public const string HexSuccessDark = "#86DF6B";

        public static readonly Color Normal3 = Color.Hex(HexNormal3);
        public static readonly Color Alert = Color.Hex(HexAlert);
        public static readonly Color Success = Color.Hex(HexSuccess);

        /// <summary>Ripe wheat.</summary>
        public static readonly Color Harvest = Color.Hex("#F5DEB3");
    }
}
