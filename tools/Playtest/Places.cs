using System.Globalization;

namespace SlimeFarm.Playtest;

/// <summary>
/// Finds where to click: "X,Y" in window pixels, "@X,Y" on the farm (0,0 is its middle, on the ground), or the name of a control.
/// </summary>
public static class Places
{
    public static Vector2 Find(string text)
    {
        if (text.StartsWith('@') && TryRead(text[1..], out var place))
            return Farms.ToScreen(place);
        if (TryRead(text, out var pixel))
            return pixel;
        if (Ui.Find(text) is not { } control)
            throw new PlaytestException($"nothing on screen is called '{text}'");
        var bounds = control.ScreenBounds;
        return new Vector2(bounds.MidX, bounds.MidY);
    }

    static bool TryRead(string text, out Vector2 point)
    {
        var parts = text.Split(',');
        point = default;
        return parts.Length == 2 && float.TryParse(parts[0], CultureInfo.InvariantCulture, out point.X)
            && float.TryParse(parts[1], CultureInfo.InvariantCulture, out point.Y);
    }
}
