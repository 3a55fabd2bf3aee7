using SkiaSharp;

namespace SlimeFarm;

/// <summary>Behind the card of a very rare newcomer: turning rays and twinkling stars, and for the rarest a burst of confetti.</summary>
public sealed class Celebration : Control
{
    const int RayCount = 18, Stars = 30, Confetti = 150;
    const float Reach = 860, DegreesPerSecond = 9, OpenSeconds = 0.6f;

    static readonly Color[] Sunset = [Theme.Of(ERarity.Legend), Color.Hex("#FFE2A8")];
    static readonly Color[] Rainbow =
        Array.ConvertAll(["#FF9CC4", "#FFC48A", "#FFEE8C", "#A9EBA2", "#9ADCF7", "#C7A5F5"], static hex => Color.Hex(hex));

    static readonly SKPath Ray = MakeRay();
    static readonly SKPath Star = SKPath.ParseSvgPathData("M0 -1 Q.18 -.18 1 0 Q.18 .18 0 1 Q-.18 .18 -1 0 Q-.18 -.18 0 -1Z");
    static readonly SKPaint Paint = Brush.Fill(Theme.White);
    static readonly Dictionary<Color, SKPaint> RayPaints = Sunset.Concat(Rainbow).ToDictionary(static color => color, MakeRayPaint);

    bool _isMythic;
    double _begun;

    public Celebration() => (Anchors, Visible) = (Anchors.Fill, false);

    Color[] Colors => _isMythic ? Rainbow : Sunset;

    public void Play(ERarity rarity) =>
        (Visible, _isMythic, _begun) = (rarity >= ERarity.Legend, rarity == ERarity.Mythic, Clocks.Real.Now);

    protected override void Draw(SKCanvas canvas)
    {
        var seconds = (float)(Clocks.Real.Now - _begun);
        var open = 1 - MathF.Pow(1 - Math.Min(1, seconds / OpenSeconds), 3);
        canvas.Translate(Size.X / 2, Size.Y / 2);
        DrawRays(canvas, seconds, open);
        for (var i = 0; i < Stars; i++)
            DrawStar(canvas, i, seconds, open);
        for (var i = 0; _isMythic && i < Confetti; i++)
            DrawConfetti(canvas, i, seconds, open);
    }

    void DrawRays(SKCanvas canvas, float seconds, float open)
    {
        canvas.Save();
        canvas.Scale(open * (_isMythic ? 1.2f : 0.9f));
        canvas.RotateDegrees(seconds * DegreesPerSecond);
        for (var i = 0; i < RayCount; i++)
        {
            canvas.DrawPath(Ray, RayPaints[Colors[i % Colors.Length]]);
            canvas.RotateDegrees(360f / RayCount);
        }
        canvas.Restore();
    }

    void DrawStar(SKCanvas canvas, int index, float seconds, float open)
    {
        var side = index % 2 == 0 ? 1 : -1;
        canvas.Save();
        canvas.Translate(open * side * (340 + 420 * Scatter(index, 1)), open * (Scatter(index, 2) - 0.5f) * Size.Y * 0.9f);
        canvas.Scale((14 + 22 * Scatter(index, 3)) * Math.Abs(MathF.Sin(1.6f * seconds + index)));
        Paint.ColorF = Color.Lerp(Colors[index % Colors.Length], Theme.White, 0.7f);
        canvas.DrawPath(Star, Paint);
        canvas.Restore();
    }

    /// <summary>Flies out from behind the card, then flutters down, and comes in again at the top.</summary>
    void DrawConfetti(SKCanvas canvas, int index, float seconds, float open)
    {
        var height = Size.Y + 60;
        var x = (Scatter(index, 4) - 0.5f) * Size.X + 26 * MathF.Sin(2 * seconds + index);
        var y = (Scatter(index, 5) * height + seconds * (90 + 130 * Scatter(index, 6))) % height - height / 2;
        canvas.Save();
        canvas.Translate(open * x, open * y);
        canvas.RotateRadians(index + seconds * (4 * Scatter(index, 7) - 2));
        canvas.Scale(1, MathF.Cos(4 * seconds + index));
        Paint.ColorF = Rainbow[index % Rainbow.Length];
        canvas.DrawRoundRect(-13, -8, 26, 16, 4, 4, Paint);
        canvas.Restore();
    }

    /// <summary>From 0 to 1, the same in every frame; the farm's own chance is not touched.</summary>
    static float Scatter(int index, int trait) => (float)(Math.Abs(Math.Sin(index * 12.9898 + trait * 66.887) * 43758.5453) % 1);

    static SKPath MakeRay()
    {
        using var path = new SKPathBuilder();
        path.MoveTo(0, 0);
        path.LineTo(Reach, -0.11f * Reach);
        path.LineTo(Reach, 0.11f * Reach);
        path.Close();
        return path.Detach();
    }

    static SKPaint MakeRayPaint(Color color) => new()
    {
        IsAntialias = true,
        Shader = SKShader.CreateLinearGradient(
            new(0.35f * Reach, 0), new(Reach, 0), [color, (SKColor)color.Fade(0)], SKShaderTileMode.Clamp),
    };
}
