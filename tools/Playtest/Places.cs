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

    /// <summary>
    /// The same for a control of the foremost panel that may be scrolled out of sight. "Outer/Inner" looks for one within another.
    /// </summary>
    public static Vector2 Reveal(Player player, string path)
    {
        var found = default(Control);
        foreach (var name in path.Split('/'))
        {
            var outer = found;
            found = Ui.EnumerateVisible().Where(control => control.Name == name && (outer == null || control.IsInside(outer)))
                .MaxBy(static control =>
                    control.FindParent<UIViewBase>() is { Parent: { } canvas } view ? canvas.Children.IndexOf(view) : 0);
        }
        if (found == null)
            return Find(path);
        found.FindParent<ScrollArea>()?.Reveal(found);
        player.Wait(0.3f);
        return new Vector2(found.ScreenBounds.MidX, found.ScreenBounds.MidY);
    }

    /// <summary>Clicks one after the other, and gives each the time to open what it opens.</summary>
    public static void Press(Player player, params string[] paths)
    {
        foreach (var path in paths)
        {
            player.Click(Reveal(player, path));
            player.Wait(0.4f);
        }
    }

    static bool TryRead(string text, out Vector2 point)
    {
        var parts = text.Split(',');
        point = default;
        return parts.Length == 2 && float.TryParse(parts[0], CultureInfo.InvariantCulture, out point.X)
            && float.TryParse(parts[1], CultureInfo.InvariantCulture, out point.Y);
    }
}
