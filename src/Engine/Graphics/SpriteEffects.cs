using System.Runtime.CompilerServices;
using SkiaSharp;

namespace SlimeFarm.Engine;

/// <summary>
/// The effects on one picture: every renderer and every image of the interface owns one, so that changing one never changes another.
/// Values that are neutral cost nothing.
/// </summary>
public sealed class SpriteEffects
{
    /// <summary>Widths of outlines are parts of so many picture pixels.</summary>
    const float PixelsPerWidth = 750;

    static readonly float[] NeutralNumbers = new float[Enum.GetValues<EffectNumber>().Length];
    static readonly Color[] NeutralColors = [.. Enum.GetValues<EffectColor>().Select(_ => Color.White)];
    static readonly SKPaint Faded = new();

    static int _made;

    float[] _numbers = NeutralNumbers;
    Color[] _colors = NeutralColors;
    Sprite?[]? _textures;
    StrongBox<Matrix4x4>? _change;
    bool _isChanged;
    bool _isMoving;
    Color _tint = Color.White;
    float _alpha = 1;
    float _windPhase = 2.4f * ++_made; // neighbours do not sway in step
    double _windTime;

    static SpriteEffects()
    {
        foreach (var number in (EffectNumber[])[
            EffectNumber._HsvSaturation, EffectNumber._HsvBright, EffectNumber._GlowGlobal, EffectNumber._Contrast])
            NeutralNumbers[(int)number] = 1;
    }

    public float this[EffectNumber name]
    {
        get => _numbers[(int)name];
        set
        {
            if (_numbers[(int)name] == value)
                return;
            if (_numbers == NeutralNumbers)
                _numbers = [.. NeutralNumbers];
            _numbers[(int)name] = value;
            _isChanged = true;
        }
    }

    public Color this[EffectColor name]
    {
        get => _colors[(int)name];
        set
        {
            if (_colors[(int)name] == value)
                return;
            if (_colors == NeutralColors)
                _colors = [.. NeutralColors];
            _colors[(int)name] = value;
            _isChanged = true;
        }
    }

    public Sprite? this[EffectTexture name]
    {
        get => _textures?[(int)name];
        set => (_textures ??= new Sprite?[Enum.GetValues<EffectTexture>().Length])[(int)name] = value;
    }

    /// <summary>Draws the picture with its outlines and colours.</summary>
    /// <param name="canvas">What to draw on.</param>
    /// <param name="sprite">The picture.</param>
    /// <param name="box">Where the whole picture goes.</param>
    /// <param name="tint">Multiplied with its colours.</param>
    /// <param name="mode">How it fills the box.</param>
    /// <param name="scale">Canvas units per picture pixel, for tiled and sliced pictures.</param>
    /// <param name="isMoving">Its size and place change all the time.</param>
    public void Draw(
        SKCanvas canvas, Sprite sprite, SKRect box, Color tint, SpriteMode mode = SpriteMode.Simple, float scale = 1, bool isMoving = false)
    {
        _isMoving = isMoving;
        if (_isChanged || tint != _tint)
            Mix(tint);
        if (_alpha <= 0)
            return;
        if (_numbers == NeutralNumbers)
        {
            DrawPicture(canvas, sprite, box, mode, scale, default);
            return;
        }
        DrawOutline(canvas, sprite, box);
        DrawPicture(canvas, sprite, box, mode, scale, new Vector2(this[EffectNumber._OffsetUvX], this[EffectNumber._OffsetUvY]));
        DrawInnerOutline(canvas, sprite, box);
    }

    /// <summary>Draws something on top that fades with the picture but keeps its own colours.</summary>
    internal void DrawFaded(SKCanvas canvas, Sprite sprite, SKRect box)
    {
        if (_alpha > 0)
            SpritePainter.Draw(canvas, sprite, box, new Ink(ChoosePaint(), null, _isMoving));
    }

    /// <summary>The bend of wind and hand-drawn wobble at this moment, about the picture's origin with y up.</summary>
    public bool TryBend(double now, out Matrix3x2 bend)
    {
        bend = Matrix3x2.Identity;
        if (_numbers == NeutralNumbers)
            return false;
        var (wind, wobble) = (this[EffectNumber._GrassAmount], this[EffectNumber._HandDrawnAmount]);
        if (wind != 0)
            bend.M21 = 0.3f * wind * MathF.Sin(WindPhase(now));
        if (wobble != 0)
            bend *= Wobble(wobble, (float)Math.Floor(now * this[EffectNumber._HandDrawnSpeed]));
        return wind != 0 || wobble != 0;
    }

    void DrawPicture(SKCanvas canvas, Sprite sprite, SKRect box, SpriteMode mode, float scale, Vector2 offset)
    {
        var ink = new Ink(ChoosePaint(), _change, _isMoving);
        if (mode == SpriteMode.Sliced)
            SpritePainter.DrawSliced(canvas, sprite, box, scale, ink);
        else if (mode == SpriteMode.Tiled || offset != default)
            SpritePainter.DrawTiled(canvas, sprite, box, mode == SpriteMode.Tiled ? scale : box.Width / sprite.Size.Width, offset, ink);
        else
            DrawClipped(canvas, sprite, box, ink);
    }

    SKPaint? ChoosePaint()
    {
        if (_alpha >= 1)
            return null;
        Faded.ColorF = new SKColorF(1, 1, 1, _alpha);
        return Faded;
    }

    void DrawClipped(SKCanvas canvas, Sprite sprite, SKRect box, in Ink ink)
    {
        var part = new SKRect(
            this[EffectNumber._ClipUvLeft], this[EffectNumber._ClipUvUp],
            1 - this[EffectNumber._ClipUvRight], 1 - this[EffectNumber._ClipUvDown]);
        SpritePainter.DrawPart(canvas, sprite, Share(new SKRect(0, 0, sprite.Size.Width, sprite.Size.Height), part), Share(box, part), ink);
    }

    static SKRect Share(SKRect whole, SKRect part) => new(
        whole.Left + whole.Width * part.Left, whole.Top + whole.Height * part.Top,
        whole.Left + whole.Width * part.Right, whole.Top + whole.Height * part.Bottom);

    /// <summary>Hover and previews draw a thin line (widths below 0.1), rarity a soft wide ring; glow adds the ring to the line.</summary>
    void DrawOutline(SKCanvas canvas, Sprite sprite, SKRect box)
    {
        var alpha = this[EffectNumber._OutlineAlpha] * _alpha;
        var width = this[EffectNumber._OutlineWidth];
        if (alpha <= 0 || width <= 0)
            return;
        var color = Brighten(this[EffectColor._OutlineColor], this[EffectNumber._OutlineGlow]);
        var isLine = width < 0.1f;
        var glow = Math.Min(1, this[EffectNumber._OutlineGlow] / 2);
        if (!isLine || glow > 0)
            Silhouette.Ring(sprite).Draw(canvas, box, color, isLine ? alpha * glow : alpha);
        if (isLine)
            Silhouette.Line(sprite, (int)MathF.Round(width * PixelsPerWidth)).Draw(canvas, box, color, alpha);
    }

    /// <summary>Glow lifts a colour to its full brightness and leaves its hue alone: a dull grey turns white.</summary>
    static Color Brighten(Color color, float glow)
    {
        var lift = Math.Max(1, Math.Min(glow, 1 / Math.Max(color.R, Math.Max(color.G, color.B))));
        return new Color(lift * color.R, lift * color.G, lift * color.B, color.A);
    }

    void DrawInnerOutline(SKCanvas canvas, Sprite sprite, SKRect box)
    {
        var alpha = this[EffectNumber._InnerOutlineAlpha] * (1 + 3 * this[EffectNumber._InnerOutlineGlow]) * _alpha;
        if (alpha > 0 && this[EffectNumber._InnerOutlineThickness] > 0)
            Silhouette.Rim(sprite).Draw(canvas, box, this[EffectColor._InnerOutlineColor], Math.Min(1, alpha));
    }

    float WindPhase(double now)
    {
        _windPhase += this[EffectNumber._GrassSpeed] * (float)(now - _windTime);
        _windTime = now;
        return this[EffectNumber._GrassManualToggle] > 0 ? this[EffectNumber._GrassManualAnim] : _windPhase;
    }

    /// <summary>Every step looks as if it had been drawn anew by a hand that is not quite steady.</summary>
    static Matrix3x2 Wobble(float amount, float step) => new(
        1 + 0.02f * amount * MathF.Sin(step * 12.9f), 0,
        0.05f * amount * MathF.Sin(step * 78.2f), 1 + 0.02f * amount * MathF.Sin(step * 37.7f), 0, 0);

    /// <summary>Boils tint and all effects on the colour down to one change of colours and one alpha.</summary>
    void Mix(Color tint)
    {
        _isChanged = false;
        _tint = tint;
        var ghost = this[EffectNumber._GhostBlend];
        _alpha = tint.A * (1 - Math.Clamp(this[EffectNumber._FadeAmount], 0, 1))
            * (1 - ghost * (0.5f + 0.5f * this[EffectNumber._GhostTransparency]));
        var change = _numbers == NeutralNumbers ? Matrix4x4.Identity : MixEffects(ghost);
        change *= Matrix4x4.CreateScale(tint.R, tint.G, tint.B);
        if (change.IsIdentity)
            _change = null;
        else
            (_change ??= new()).Value = change;
    }

    Matrix4x4 MixEffects(float ghost) =>
        ColorChange.Hsv(this[EffectNumber._HsvShift], this[EffectNumber._HsvSaturation], this[EffectNumber._HsvBright])
        * ColorChange.Saturate(1 - this[EffectNumber._GreyscaleBlend])
        * ColorChange.Contrast(this[EffectNumber._Contrast], this[EffectNumber._Brightness])
        * ColorChange.Saturate(1 - ghost / 2) * ColorChange.Add(Color.White, ghost * this[EffectNumber._GhostColorBoost] / 5)
        * Matrix4x4.CreateScale(this[EffectNumber._GlowGlobal])
        * ColorChange.Add(this[EffectColor._GlowColor], this[EffectNumber._Glow] / 4)
        * ColorChange.Toward(this[EffectColor._HologramStripeColor], this[EffectNumber._HologramBlend] / 2)
        * ColorChange.Toward(this[EffectColor._HitEffectColor], this[EffectNumber._HitEffectBlend]);
}
