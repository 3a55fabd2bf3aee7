using System.Globalization;
using SkiaSharp;

namespace SlimeFarm.Engine;

/// <summary>Where a window stands on the desktop, in the system's units, so that it can open there again.</summary>
/// <param name="Area">Of its content; of a maximised window the one that it goes back to.</param>
/// <param name="IsMaximized">It fills its screen.</param>
public readonly record struct WindowPlace(SKRectI Area, bool IsMaximized)
{
    /// <summary>So much of its upper edge has to be on a screen, or nobody could take hold of its bar.</summary>
    const int Grip = 100;

    /// <summary>The bar lies above the content.</summary>
    const int BarHeight = 40;

    /// <summary>None for a text that says no place.</summary>
    public static WindowPlace? Parse(string text)
    {
        var numbers = new List<int>();
        foreach (var part in text.Split(' '))
        {
            if (int.TryParse(part, CultureInfo.InvariantCulture, out var number))
                numbers.Add(number);
        }
        return numbers is [var x, var y, > 0 and var width, > 0 and var height, var isMaximized]
            ? new WindowPlace(SKRectI.Create(x, y, width, height), isMaximized != 0)
            : null;
    }

    /// <summary>The same place as long as it is there. Of a screen that is gone or smaller now, it moves into the nearest one.</summary>
    /// <param name="screens">What each screen leaves to windows.</param>
    public WindowPlace FitInto(IReadOnlyList<SKRectI> screens)
    {
        if (screens.Count == 0)
            return this;
        var (all, edge) = (screens.Aggregate(SKRectI.Union), SKRectI.Create(Area.Left, Area.Top, Area.Width, 1));
        if (Area.Width <= all.Width && Area.Height <= all.Height
            && screens.Any(screen => SKRectI.Intersect(screen, edge).Width >= Grip))
            return this;
        var area = Area;
        var nearest = screens.MinBy(screen => (-Overlap(screen, area), Distance(screen, area)));
        nearest.Top += BarHeight;
        var (width, height) = (Math.Min(Area.Width, nearest.Width), Math.Min(Area.Height, nearest.Height));
        return this with
        {
            Area = SKRectI.Create(
                Math.Clamp(Area.Left, nearest.Left, nearest.Right - width), Math.Clamp(Area.Top, nearest.Top, nearest.Bottom - height),
                width, height),
        };
    }

    public override string ToString() => string.Create(
        CultureInfo.InvariantCulture, $"{Area.Left} {Area.Top} {Area.Width} {Area.Height} {(IsMaximized ? 1 : 0)}");

    static long Overlap(SKRectI one, SKRectI other)
    {
        var common = SKRectI.Intersect(one, other);
        return (long)common.Width * common.Height;
    }

    static long Distance(SKRectI one, SKRectI other) => Math.Abs((long)one.MidX - other.MidX) + Math.Abs((long)one.MidY - other.MidY);
}
