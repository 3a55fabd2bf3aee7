using System.Runtime.CompilerServices;
using System.Runtime.Intrinsics;
using SkiaSharp;

namespace SlimeFarm.Engine;

/// <summary>
/// The light on every part of the screen, mixed coarsely because light is smooth, and multiplied with the finished stage.
/// </summary>
sealed unsafe class LightMap
{
    /// <summary>Screen pixels from one point of the map to the next.</summary>
    public const int Step = 8;

    const int FalloffSteps = 256;

    /// <summary>Light changes gently: its picture for a graphics card is painted anew only every few frames.</summary>
    const int PictureFrames = 6;

    /// <summary>How much light is left at a share of the reach, by its square.</summary>
    static readonly float[] Falloff = MakeFalloff();
    static readonly SKPaint Multiply = new() { BlendMode = SKBlendMode.Modulate };
    static readonly SKSamplingOptions Smooth = new(SKFilterMode.Linear);

    readonly SKPixmap _pixels = new();
    Vector4[] _points = [];
    ulong[] _line = [];
    SKSurface? _picture;
    long _frameOfPicture;
    int _columns;
    int _rows;

    /// <summary>Starts with the same light everywhere.</summary>
    public void Begin(Vector2 pixels, Color light)
    {
        (_columns, _rows) = ((int)pixels.X / Step + 2, (int)pixels.Y / Step + 2);
        if (_points.Length != _columns * _rows || _line.Length != _columns)
        {
            _picture?.Dispose();
            (_points, _line, _picture) = (new Vector4[_columns * _rows], new ulong[_columns], null);
        }
        Array.Fill(_points, ToVector(light));
    }

    /// <summary>Adds light that sets in at one line of screen pixels and is whole from a lower one on.</summary>
    public void AddBelow(float from, float to, Color light)
    {
        for (var y = 0; y < _rows; y++)
        {
            var more = ToVector(light) * Math.Clamp((y * Step - from) / (to - from), 0, 1);
            foreach (ref var point in _points.AsSpan(y * _columns, _columns))
                point += more;
        }
    }

    /// <summary>
    /// Adds a lamp; place and reach are screen pixels. It adds nothing where its strongest part is full already: the weaker ones would
    /// grow alone, and warm lamps would make green blots on the grass.
    /// </summary>
    public void Add(Vector2 middle, float reach, Color light)
    {
        var (center, radius, color) = (middle / Step, reach / Step, ToVector(light));
        var strongest = color.Z >= Math.Max(color.X, color.Y) ? 2 : color.Y >= color.X ? 1 : 0;
        if (color[strongest] <= 0)
            return;
        var (left, right) = (Math.Max(0, (int)(center.X - radius)), Math.Min(_columns - 1, (int)(center.X + radius)));
        var (top, bottom) = (Math.Max(0, (int)(center.Y - radius)), Math.Min(_rows - 1, (int)(center.Y + radius)));
        for (var y = top; y <= bottom; y++)
        {
            var row = _points.AsSpan(y * _columns, _columns);
            for (var x = left; x <= right; x++)
            {
                var share = Vector2.DistanceSquared(center, new Vector2(x, y)) / (radius * radius);
                if (share < 1)
                    row[x] += color * Math.Clamp((1 - row[x][strongest]) / color[strongest], 0, Falloff[(int)(share * FalloffSteps)]);
            }
        }
    }

    /// <summary>Colours everything that the canvas shows so far.</summary>
    public void Apply(SKCanvas canvas)
    {
        if (canvas.Context == null && canvas.Surface is { } surface
            && surface.PeekPixels(_pixels) && _pixels.ColorType == PackedPixels.Format)
            ApplyToMemory();
        else
            ApplyAsPicture(canvas);
    }

    static Vector4 ToVector(Color light) => new(light.B * light.A, light.G * light.A, light.R * light.A, 1);

    static float[] MakeFalloff()
    {
        var falloff = new float[FalloffSteps];
        for (var i = 0; i < FalloffSteps; i++)
            falloff[i] = SoftDot.Light(MathF.Sqrt(i / (float)FalloffSteps));
        return falloff;
    }

    /// <summary>Without a graphics card this is many times quicker than any blending.</summary>
    void ApplyToMemory()
    {
        var height = Math.Min(_pixels.Height, (_rows - 1) * Step);
        var width = Math.Min(_pixels.Width, (_columns - 1) * Step);
        for (var y = 0; y < height; y++)
        {
            MixLine(y);
            var row = (uint*)((byte*)_pixels.GetPixels() + y * (long)_pixels.RowBytes);
            var runs = width / Step;
            for (var x = 0; x < runs; x++)
                MultiplyRun(row + x * Step, _line[x], _line[x + 1]);
            if (runs * Step < width)
                MultiplyRest(row + runs * Step, width % Step, _line[runs], _line[runs + 1]);
        }
    }

    /// <summary>The light along one line of screen pixels; a point has 16 bits for each part of a pixel.</summary>
    void MixLine(int y)
    {
        var above = _points.AsSpan(y / Step * _columns, _columns);
        var below = _points.AsSpan((y / Step + 1) * _columns, _columns);
        var share = y % Step / (float)Step;
        for (var x = 0; x < _columns; x++)
        {
            var light = Vector4.Min(Vector4.Lerp(above[x], below[x], share), Vector4.One) * ushort.MaxValue;
            var parts = Vector128.ConvertToInt32(light.AsVector128());
            _line[x] = Vector128.Narrow(parts.AsUInt32(), parts.AsUInt32()).AsUInt64()[0];
        }
    }

    /// <summary>The last pixels of a line are fewer than a run.</summary>
    static void MultiplyRest(uint* pixels, int count, ulong from, ulong to)
    {
        var run = stackalloc uint[Step];
        new Span<uint>(pixels, count).CopyTo(new Span<uint>(run, Step));
        MultiplyRun(run, from, to);
        new Span<uint>(run, count).CopyTo(new Span<uint>(pixels, count));
    }

    /// <summary>Darkens the pixels between two points of a line; the light changes evenly from one to the other.</summary>
    [MethodImpl(MethodImplOptions.AggressiveInlining)] // a call for every eight pixels takes longer than they do
    static void MultiplyRun(uint* pixels, ulong from, ulong to)
    {
        var light = Vector128.Create(from).AsUInt16();
        var change = (Vector128.Create(to).AsUInt16() >>> 3) - (light >>> 3);
        light += change & Vector128.Create(0, ulong.MaxValue).AsUInt16(); // the second pixel of a pair is one step ahead
        for (var i = 0; i < Step; i += 4)
        {
            var four = Vector128.Load((byte*)(pixels + i));
            var first = Scale(Vector128.WidenLower(four), light);
            light += change + change;
            var second = Scale(Vector128.WidenUpper(four), light);
            light += change + change;
            Vector128.Narrow(first, second).Store((byte*)(pixels + i));
        }
    }

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    static Vector128<ushort> Scale(Vector128<ushort> colors, Vector128<ushort> light) =>
        (colors * ((light >>> 8) + Vector128<ushort>.One)) >>> 8;

    void ApplyAsPicture(SKCanvas canvas)
    {
        if (_picture == null || FrameLoop.Frame - _frameOfPicture is <= 0 or >= PictureFrames)
            Paint(_picture ??= SKSurface.Create(PixelMath.Info(_columns, _rows)));
        canvas.Save();
        canvas.Scale(Step);
        canvas.DrawSurface(_picture, -0.5f, -0.5f, Smooth, Multiply); // a point of the map is the middle of its pixel
        canvas.Restore();
    }

    void Paint(SKSurface picture)
    {
        _frameOfPicture = FrameLoop.Frame;
        picture.PeekPixels(_pixels);
        var pixels = (uint*)_pixels.GetPixels();
        for (var i = 0; i < _points.Length; i++)
            pixels[i] = PixelMath.Pack(Vector4.Min(_points[i], Vector4.One) * 255);
    }
}
