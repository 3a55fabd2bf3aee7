using SkiaSharp;

namespace SlimeFarm;

/// <summary>A piece of scenery, or a whole set of it, as it hangs behind the farm.</summary>
public sealed class SceneryPicture : Control
{
    /// <summary>In stage units.</summary>
    const float ViewHeight = 5.4f;

    /// <summary>Deeper than a well: clouds and far hills are pale.</summary>
    static readonly Gradient Sky = new("#7CC4F0", "#A4D8F6", "#C4E7F9");

    readonly FarmPreview _shared;
    readonly Image _plain;
    StageSceneryData? _data;

    public SceneryPicture(Vector2 size)
    {
        Size = size;
        _shared = Add(new FarmPreview(size, isInhabited: false));
        _plain = Add(new Image { Anchors = Anchors.Fill, Margin = 6 });
    }

    public void Show(StageSceneryData data)
    {
        Change(ref _data, data is ISharedRecord ? null : data);
        _shared.Visible = data is ISharedRecord;
        _shared.Show(slot => data switch
        {
            StageBackgroundSetDataSteamUGC set => set.CachedSprite?.GetValueOrDefault(slot),
            StageBackgroundDataSteamUGC piece when slot == piece.Layer => piece.BackgroundImage,
            StageBackgroundGroundDataSteamUGC ground when slot == PackSlots.Ground => ground.BackgroundGroundImage,
            StageBackgroundFrameDataSteamUGC frame when slot == PackSlots.Frame => frame.BackgroundFrameImage,
            _ => null,
        });
        _plain.Sprite = (_data as StageBackgroundFrameData)?.BackgroundFrameImage;
        if (data is StageWallPaperData wallPaper)
            ShowWallPaper(wallPaper).Forget("Showing a wallpaper");
    }

    async Task ShowWallPaper(StageWallPaperData wallPaper) => _plain.Sprite = await wallPaper.GetWallPaperSprite();

    protected override void Draw(SKCanvas canvas)
    {
        if (_data != null)
            CachedDrawing.Draw(canvas, new Shape(Size, _data), new SKRect(0, 0, Size.X, Size.Y), Paint);
    }

    static void Paint(SKCanvas canvas, Shape shape)
    {
        var box = new SKRect(0, 0, shape.Size.X, shape.Size.Y);
        using var inside = new SKRoundRect(box, Theme.WellCorner);
        canvas.ClipRoundRect(inside, antialias: true);
        using (var sky = Sky.Over(box))
            canvas.DrawPaint(sky);
        foreach (var picture in PicturesOf(shape.Data))
        {
            if (picture != null && Assets.TryGetSprite("Icon/" + picture.Key, out var small))
                Spread(canvas, small, box);
        }
    }

    /// <summary>Repeats a picture from the middle to both sides, as the farm does.</summary>
    static void Spread(SKCanvas canvas, Sprite picture, SKRect box)
    {
        var size = picture.WorldSize * (box.Height / ViewHeight);
        var beside = (int)MathF.Ceiling(Math.Max(0, box.Width / size.X - 1) / 2);
        for (var i = -beside; i <= beside; i++)
            SpritePainter.Draw(canvas, picture, SKRect.Create(box.MidX + (i - 0.5f) * size.X, box.Bottom - size.Y, size.X, size.Y));
    }

    static IEnumerable<Sprite?> PicturesOf(StageSceneryData? data) => data switch
    {
        StageBackgroundData background => [background.BehindImage, background.BackgroundImage],
        StageBackgroundGroundData ground => [ground.LawnImage, ground.BackgroundGroundImage],
        StageBackgroundSetData set => set.BackgroundData.OrderBy(static piece => piece.Layer).SelectMany(PicturesOf)
            .Append(set.GroundData?.BackgroundGroundImage), // its lawn would hide the hills
        _ => [],
    };

    readonly record struct Shape(Vector2 Size, StageSceneryData Data);
}
