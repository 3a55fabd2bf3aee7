using SkiaSharp;

namespace SlimeFarm;

/// <summary>The body of everything that can be pressed.</summary>
sealed class JellyBody
{
    const float Rim = 3.5f;

    /// <summary>Room around the body for its shadow and the ring of the keyboard's focus.</summary>
    const float Room = 34;

    static readonly SKPaint FadePaint = new();

    Glide _fade = new(1);
    Shape _shown;
    Shape _before;

    public UIButtonFeedbackDriver Feedback { get; } = new();

    /// <summary>Draws the body; a new look fades in over the old one.</summary>
    public void Draw(SKCanvas canvas, Pressable owner, JellyColor color, Vector2 size, float corner)
    {
        var look = new Shape(size, corner, owner.IsEnabled ? color : JellyColor.Flat, StateOf(owner), owner.ShowsFocus);
        if (look != _shown)
        {
            _before = _shown.Size == size ? _shown : look;
            _shown = look;
            _fade.Jump(0);
            _fade.To(1, 0.09f);
        }
        var fade = _fade.Value;
        if (fade < 1)
            Draw(canvas, _before, null);
        FadePaint.ColorF = Theme.White.Fade(fade);
        Draw(canvas, _shown, fade < 1 ? FadePaint : null);
    }

    static void Draw(SKCanvas canvas, in Shape shape, SKPaint? paint) =>
        CachedDrawing.Draw(canvas, shape, new SKRect(-Room, -Room, shape.Size.X + Room, shape.Size.Y + Room), Paint, paint);

    static State StateOf(Pressable owner) =>
        !owner.IsEnabled || !owner.IsHovered ? State.Normal : owner.IsPressed ? State.Pressed : State.Hovered;

    static void Paint(SKCanvas canvas, Shape shape)
    {
        var (color, corner) = (shape.Color, shape.Corner);
        var box = new SKRect(0, 0, shape.Size.X, shape.Size.Y);
        var isFlat = color.Gloss == 0;
        var depth = shape.State switch { State.Pressed => 2, State.Hovered => 8, _ => 5 };
        if (!isFlat)
            Brush.Shadow(canvas, box, corner, depth, depth, 0.28f);
        if (shape.HasFocus)
            Brush.Ring(canvas, box, corner);
        Brush.Box(canvas, box, corner, Brush.Fill(color.Outline));
        var body = Brush.Inset(box, Rim);
        Brush.Box(canvas, body, corner - Rim, color.Body.Over(body, turned: shape.State == State.Pressed));
        if (isFlat)
            return;
        Glow(canvas, body, corner - Rim, shape.State == State.Hovered ? 0.6f : 0.42f);
        Brush.Gloss(
            canvas, body, Math.Min(corner - Rim, body.Height / 2), Math.Min(body.Width * 0.26f, body.Height * 0.62f),
            Math.Clamp(body.Height * 0.075f, 3, 5.5f), color.Gloss);
    }

    /// <summary>Light that shines through from below, a little right of the middle.</summary>
    static void Glow(SKCanvas canvas, SKRect body, float corner, float strength)
    {
        var middle = new SKPoint(body.MidX + body.Width * 0.12f, body.Bottom);
        var reach = Math.Max(body.Width * 0.42f, body.Height * 0.6f);
        using var light = SKShader.CreateRadialGradient(
            middle, reach, [(SKColor)Theme.White.Fade(strength), Theme.White.Fade(0)], null, SKShaderTileMode.Clamp,
            SKMatrix.CreateScale(1, 0.62f, middle.X, middle.Y));
        using var paint = new SKPaint { IsAntialias = true, Shader = light };
        canvas.DrawRoundRect(body, corner, corner, paint);
    }

    enum State { Normal, Hovered, Pressed }

    readonly record struct Shape(Vector2 Size, float Corner, JellyColor Color, State State, bool HasFocus);
}
