using SkiaSharp;
using static SlimeFarm.CursorInteraction;

namespace SlimeFarm;

/// <summary>Gives the mouse pointer the picture of what a click does now.</summary>
static class PointerPicture
{
    /// <summary>On the reference picture.</summary>
    const float Size = 52;

    /// <summary>The pointer changes whenever a slime hops by under it.</summary>
    static readonly Dictionary<EInteraction, SKBitmap> Painted = [];

    static (EInteraction Type, float Scale) _shown;

    public static void Show(EInteraction type)
    {
        if (_shown == (type, Screen.Scale) || !Assets.TryGetSprite("Cursor/" + type, out var sprite))
            return;
        if (_shown.Scale != Screen.Scale)
            Painted.Clear();
        _shown = (type, Screen.Scale);
        var scale = Size * Screen.Scale / sprite.Size.Width;
        if (!Painted.TryGetValue(type, out var picture))
            Painted[type] = picture = SpritePainter.Paint(sprite, scale);
        Services.Get<IWindow>().SetPointer(picture, sprite.Anchors["tip"].Point * scale);
    }
}
