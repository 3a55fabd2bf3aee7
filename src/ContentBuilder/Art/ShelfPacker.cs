using SkiaSharp;

namespace SlimeFarm.ContentBuilder;

/// <summary>Lays rectangles on pages in rows, the tallest first.</summary>
sealed class ShelfPacker(int maximum)
{
    const int Gap = 2;
    int _x = Gap, _y = Gap, _row;

    public int Page { get; private set; }

    public SKPointI Place(int width, int height)
    {
        if (width + 2 * Gap > maximum || height + 2 * Gap > maximum)
            throw new BakeException($"A picture of {width} x {height} pixels is too large for a page of {maximum}");
        if (_x + width + Gap > maximum)
            (_x, _y, _row) = (Gap, _y + _row + Gap, 0);
        if (_y + height + Gap > maximum)
        {
            Page++;
            (_x, _y, _row) = (Gap, Gap, 0);
        }
        var at = new SKPointI(_x, _y);
        _x += width + Gap;
        _row = Math.Max(_row, height);
        return at;
    }
}
