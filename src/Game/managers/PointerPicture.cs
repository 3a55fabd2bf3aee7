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
            Painted[type] = picture = Paint(sprite, scale);
        Services.Get<IWindow>().SetPointer(picture, sprite.Anchors["tip"].Point * scale);
    }

    static SKBitmap Paint(Sprite sprite, float scale)
    {
        var info = new SKImageInfo((int)MathF.Ceiling(sprite.Size.Width * scale), (int)MathF.Ceiling(sprite.Size.Height * scale), SKColorType.Bgra8888);
        using var surface = SKSurface.Create(info);
        SpritePainter.Draw(surface.Canvas, sprite, new SKRect(0, 0, info.Width, info.Height));
        var picture = new SKBitmap(info.WithAlphaType(SKAlphaType.Unpremul));
        surface.ReadPixels(picture.Info, picture.GetPixels(), picture.RowBytes, 0, 0);
        return picture;
    }
}
