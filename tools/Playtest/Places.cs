using System.Globalization;

namespace SlimeFarm.Playtest;

/// <summary>
/// Finds where to click: "X,Y" in window pixels, "@X,Y" on the farm (0,0 is its middle, on the ground), the name of a control, or
/// the kind of a building.
/// </summary>
public static class Places
{
    public static Vector2 Find(string text)
    {
        if (text.StartsWith('@') && TryRead(text[1..], out var place))
            return Farms.ToScreen(place);
        if (TryRead(text, out var pixel))
            return pixel;
        if (Ui.Find(text) is { ScreenBounds: var bounds })
            return new Vector2(bounds.MidX, bounds.MidY);
        return Enum.TryParse<EBuildingType>(text, out _)
            ? Hand.Find(Farms.Find(text)) ?? throw new PlaytestException($"something hides the {text}")
            : throw new PlaytestException($"nothing on screen is called '{text}'");
    }

    static bool TryRead(string text, out Vector2 point)
    {
        var parts = text.Split(',');
        point = default;
        return parts.Length == 2 && float.TryParse(parts[0], CultureInfo.InvariantCulture, out point.X)
            && float.TryParse(parts[1], CultureInfo.InvariantCulture, out point.Y);
    }
}
