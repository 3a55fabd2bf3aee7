namespace SlimeFarm.Engine;

/// <summary>The numbers behind the effects on a picture, under the names by which backgrounds and stage objects set them.</summary>
public enum EffectNumber
{
    _HsvShift, _HsvSaturation, _HsvBright,
    _GreyscaleBlend,
    _Contrast, _Brightness,
    _GhostColorBoost, _GhostTransparency, _GhostBlend,
    _OutlineAlpha, _OutlineGlow, _OutlineWidth,
    _OutlineTexXSpeed, _OutlineTexYSpeed,
    _OutlineDistortTexXSpeed, _OutlineDistortTexYSpeed, _OutlineDistortAmount,
    _InnerOutlineThickness, _InnerOutlineAlpha, _InnerOutlineGlow,
    _Glow, _GlowGlobal,
    _HitEffectBlend, _HitEffectGlow,
    _HandDrawnAmount, _HandDrawnSpeed,
    _OffsetUvX, _OffsetUvY,
    _ShineLocation,
    _GrassSpeed, _GrassAmount, _GrassRadialBlend, _GrassManualToggle, _GrassManualAnim,
    _HologramStripesAmount, _HologramUnmodAmount, _HologramStripesSpeed, _HologramMinAlpha, _HologramMaxAlpha, _HologramBlend,
    _FadeAmount, _FadeBurnWidth, _FadeBurnTransition, _FadeBurnGlow,
    _ClipUvLeft, _ClipUvRight, _ClipUvUp, _ClipUvDown,
    _DistortAmount, _DistortTexXSpeed, _DistortTexYSpeed,
}

/// <summary>The patterns that some effects may be given. They are kept for whoever reads them; all effects are drawn evenly.</summary>
public enum EffectTexture { _GlowTex, _OutlineTex, _OutlineDistortTex }

/// <summary>The colours behind the effects on a picture.</summary>
public enum EffectColor
{
    _OutlineColor, _InnerOutlineColor, _GlowColor, _HitEffectColor, _HologramStripeColor, _FadeBurnColor,
}
