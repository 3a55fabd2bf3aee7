/*
 * Turns one call per effect into writes of named numbers, colours and textures on a SpriteEffects.
 * The methods gather their values and pass them to one of three Write overloads, chosen by the
 * kind of name, which is also where a missing target is caught. Nothing is remembered here: a
 * value stays on the target until another call writes the same name. The effect records call these
 * methods when they are applied.
 */
using static SlimeFarm.Engine.EffectColor;
using static SlimeFarm.Engine.EffectNumber;
using static SlimeFarm.Engine.EffectTexture;

namespace SlimeFarm;

/// <summary>Sets whole effects on a picture of the stage or of the interface. Without a picture, nothing happens.</summary>
public static partial class AllInOneShaderUtil
{
    /// <summary>
    /// Shares its blend with Pale, so the later of the two calls decides how grey the picture is.
    /// </summary>
    public static void GreyScale(SpriteEffects? target, float blend) => Write(target, (_GreyscaleBlend, blend));

    /// <summary>Faded, with a breath of its colours: what has run out, or is still to come.</summary>
    public static void Pale(SpriteEffects? target, bool isPale) =>
        Write(target, (_GreyscaleBlend, isPale ? 0.5f : 0), (_FadeAmount, isPale ? 0.4f : 0));

    /// <summary>
    /// The values go through unlimited; a saturation and brightness of 1 with a shift of 0 are what
    /// the neutral record writes.
    /// </summary>
    public static void HSV(SpriteEffects? target, int shift, float saturation, float brightness) =>
        Write(target, (_HsvShift, shift), (_HsvSaturation, saturation), (_HsvBright, brightness));

    /// <summary>
    /// Out-of-range values are cut to the nearest limit: a contrast of 8 becomes 6, and a
    /// brightness of -3 becomes -1.
    /// </summary>
    public static void ContrastAndBrightness(SpriteEffects? target, float contrast, float brightness) =>
        Write(target, (_Contrast, Math.Clamp(contrast, 0, 6)), (_Brightness, Math.Clamp(brightness, -1, 1)));

    public static void Ghost(SpriteEffects? target, float boost, float transparency, float blend) =>
        Write(target, (_GhostColorBoost, boost), (_GhostTransparency, transparency), (_GhostBlend, blend));

    /// <summary>
    /// Colour and numbers need separate writes, because each overload takes one kind of name.
    /// </summary>
    public static void OutlineBase(SpriteEffects? target, Color color, float alpha, float glow, float width)
    {
        Write(target, _OutlineColor, color);
        Write(target, (_OutlineAlpha, alpha), (_OutlineGlow, glow), (_OutlineWidth, width));
    }

    /// <summary>
    /// A null texture keeps the one already set, while the scroll speeds are written all the same.
    /// </summary>
    public static void OutlineTex(SpriteEffects? target, Sprite? texture, float scrollX, float scrollY)
    {
        Write(target, _OutlineTex, texture);
        Write(target, (_OutlineTexXSpeed, scrollX), (_OutlineTexYSpeed, scrollY));
    }

    /// <summary>
    /// Null works as in OutlineTex: the old texture stays, and the speeds and the amount still
    /// change.
    /// </summary>
    public static void OutlineDistortion(SpriteEffects? target, Sprite? texture, float scrollX, float scrollY, float amount)
    {
        Write(target, _OutlineDistortTex, texture);
        Write(target, (_OutlineDistortTexXSpeed, scrollX), (_OutlineDistortTexYSpeed, scrollY), (_OutlineDistortAmount, amount));
    }

    public static void InnerOutline(SpriteEffects? target, Color color, float thickness, float alpha, float glow)
    {
        Write(target, _InnerOutlineColor, color);
        Write(target, (_InnerOutlineThickness, thickness), (_InnerOutlineAlpha, alpha), (_InnerOutlineGlow, glow));
    }

    /// <summary>
    /// To switch the glow off, set its numbers; passing no texture does not remove the earlier one.
    /// </summary>
    public static void Glow(SpriteEffects? target, Color color, float glow, float glowGlobal, Sprite? texture)
    {
        Write(target, _GlowTex, texture);
        Write(target, _GlowColor, color);
        Write(target, (_Glow, glow), (_GlowGlobal, glowGlobal));
    }

    public static void Hit(SpriteEffects? target, Color color, float blend, float glow)
    {
        Write(target, _HitEffectColor, color);
        Write(target, (_HitEffectBlend, blend), (_HitEffectGlow, glow));
    }

    public static void HandDrawnEffect(SpriteEffects? target, float amount, float speed) =>
        Write(target, (_HandDrawnAmount, amount), (_HandDrawnSpeed, speed));

    public static void OffsetUV(SpriteEffects? target, float x, float y) => Write(target, (_OffsetUvX, x), (_OffsetUvY, y));

    /// <summary>
    /// Limited to 0 to 1, so a running value that overshoots to 1.2 stays at 1.
    /// </summary>
    public static void Shine(SpriteEffects? target, float shineLocation) =>
        Write(target, (_ShineLocation, Math.Clamp(shineLocation, 0, 1)));

    /// <summary>
    /// Effect values are floats, so the toggle is passed as 1 or 0.
    /// </summary>
    public static void Wind(
        SpriteEffects? target, float grassSpeed, float grassAmount,
        float grassRadialBlend, bool grassManualToggle, float grassManualAnim) =>
        Write(
            target, (_GrassSpeed, grassSpeed), (_GrassAmount, grassAmount), (_GrassRadialBlend, grassRadialBlend),
            (_GrassManualToggle, grassManualToggle ? 1 : 0), (_GrassManualAnim, grassManualAnim));

    public static void Hologram(
        SpriteEffects? target, float stripesAmount, float unmodAmount,
        float stripesSpeed, float minAlpha, float maxAlpha, Color color, float blend)
    {
        Write(
            target, (_HologramStripesAmount, stripesAmount), (_HologramUnmodAmount, unmodAmount), (_HologramStripesSpeed, stripesSpeed),
            (_HologramMinAlpha, minAlpha), (_HologramMaxAlpha, maxAlpha), (_HologramBlend, blend));
        Write(target, _HologramStripeColor, color);
    }

    /// <summary>
    /// The amount is the one that Pale writes as well: Pale with false sets it to 0 and so ends a
    /// fade begun here, though the burn settings remain.
    /// </summary>
    public static void Fade(SpriteEffects? target, float amount, float burnWidth, float burnTransition, Color burnColor, float burnGlow)
    {
        Write(target, (_FadeAmount, amount), (_FadeBurnWidth, burnWidth), (_FadeBurnTransition, burnTransition), (_FadeBurnGlow, burnGlow));
        Write(target, _FadeBurnColor, burnColor);
    }

    /// <summary>
    /// The order is left, right, up, down, and the four values are written unchecked.
    /// </summary>
    public static void Clipping(SpriteEffects? target, float uvleft, float uvRight, float uvUp, float uvDown) =>
        Write(target, (_ClipUvLeft, uvleft), (_ClipUvRight, uvRight), (_ClipUvUp, uvUp), (_ClipUvDown, uvDown));

    public static void Distort(SpriteEffects? target, float amount, float xSpeed, float ySpeed) =>
        Write(target, (_DistortAmount, amount), (_DistortTexXSpeed, xSpeed), (_DistortTexYSpeed, ySpeed));

    /// <summary>
    /// Pairs are written in the order given. The span lets callers list any number of them without
    /// an array on the heap, which counts when effects change with each frame.
    /// </summary>
    static void Write(SpriteEffects? target, params ReadOnlySpan<(EffectNumber Name, float Value)> values)
    {
        if (target == null)
            return;
        foreach (var (name, value) in values)
            target[name] = value;
    }

    /// <summary>
    /// Unlike the other overloads this one also skips a null value, so callers can leave a texture
    /// out without losing the present one.
    /// </summary>
    static void Write(SpriteEffects? target, EffectTexture name, Sprite? texture)
    {
        if (target != null && texture != null)
            target[name] = texture;
    }

    /// <summary>
    /// Colours have no value that means "leave as it is"; each call overwrites.
    /// </summary>
    static void Write(SpriteEffects? target, EffectColor name, Color value)
    {
        if (target != null)
            target[name] = value;
    }
}
