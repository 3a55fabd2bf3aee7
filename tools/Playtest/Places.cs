using System.Globalization;

namespace SlimeFarm.Playtest;

/// <summary>Finds where to click: "X,Y" in window pixels, or the name of something on screen.</summary>
public static class Places
{
    public static Vector2 Find(string text)
    {
        var parts = text.Split(',');
        if (parts.Length == 2 && float.TryParse(parts[0], CultureInfo.InvariantCulture, out var x) &&
            float.TryParse(parts[1], CultureInfo.InvariantCulture, out var y))
            return new Vector2(x, y);
        if (Ui.Find(text) is not { } control)
            throw new PlaytestException($"nothing on screen is called '{text}'");
        var bounds = control.ScreenBounds;
        return new Vector2(bounds.MidX, bounds.MidY);
    }
}
