/*
 * Keeps effect settings as records, so that a picture's look can be stored, copied and applied
 * later. Each record's ApplyTo hands its values to the static method of AllInOneShaderUtil that
 * writes them. ShaderPropertyState holds up to one record for each of its 14 slots, and the slot
 * numbers tie its properties to the Neutral array. Applying a state walks through the slots and
 * uses the neutral record where none is set.
 */
namespace SlimeFarm;

public static partial class AllInOneShaderUtil
{
    /// <summary>The settings of one effect.</summary>
    public abstract record EffectParams
    {
        /// <summary>
        /// Called on a record directly or by ShaderPropertyState, which goes through its slots
        /// without knowing their types.
        /// </summary>
        internal abstract void ApplyTo(SpriteEffects target);

        /// <summary>
        /// The clone has the runtime type of the record, so it fits the slot it came from. It is
        /// shallow: a Texture is the same sprite in both.
        /// </summary>
        internal EffectParams Copy() => this with { };
    }

    public sealed record ClippingParams : EffectParams
    {
        public float ClipUvLeft { get; set; }
        public float ClipUvRight { get; set; }
        public float ClipUvUp { get; set; }
        public float ClipUvDown { get; set; }

        /// <summary>
        /// Arguments here and in the other records go by position, and neighbours are often floats,
        /// so the compiler would not notice two that changed places.
        /// </summary>
        internal override void ApplyTo(SpriteEffects target) => Clipping(target, ClipUvLeft, ClipUvRight, ClipUvUp, ClipUvDown);
    }

    public sealed record DistortParams : EffectParams
    {
        public float DistortAmount { get; set; }
        public float DistortTexXSpeed { get; set; }
        public float DistortTexYSpeed { get; set; }

        internal override void ApplyTo(SpriteEffects target) => Distort(target, DistortAmount, DistortTexXSpeed, DistortTexYSpeed);
    }

    public sealed record FadeParams : EffectParams
    {
        public float Amount { get; set; }
        public float BurnWidth { get; set; }
        public float BurnTransition { get; set; }
        public Color BurnColor { get; set; }
        public float BurnGlow { get; set; }

        /// <summary>
        /// Writes the same fade amount as Pale, so whichever is called later decides it.
        /// </summary>
        internal override void ApplyTo(SpriteEffects target) => Fade(target, Amount, BurnWidth, BurnTransition, BurnColor, BurnGlow);
    }

    public sealed record GhostParams : EffectParams
    {
        public float Boost { get; set; }
        public float Transparency { get; set; }
        public float Blend { get; set; }

        internal override void ApplyTo(SpriteEffects target) => Ghost(target, Boost, Transparency, Blend);
    }

    public sealed record GlowParams : EffectParams
    {
        public Color Color { get; set; }
        public float Glow { get; set; }
        public float GlowGlobal { get; set; }
        /// <summary>
        /// Null leaves the target's present glow texture in place instead of removing it.
        /// </summary>
        public Sprite? Texture { get; set; }

        /// <summary>
        /// The class name is needed because Glow alone means this record's own number here.
        /// </summary>
        internal override void ApplyTo(SpriteEffects target) => AllInOneShaderUtil.Glow(target, Color, Glow, GlowGlobal, Texture);
    }

    public sealed record HandDrawnEffectParams : EffectParams
    {
        public float Amount { get; set; }
        public float Speed { get; set; }

        internal override void ApplyTo(SpriteEffects target) => HandDrawnEffect(target, Amount, Speed);
    }

    public sealed record HitParams : EffectParams
    {
        public Color Color { get; set; }
        public float Blend { get; set; }
        /// <summary>
        /// A new record starts at 1, while the neutral one in ShaderPropertyState sets 0
        /// explicitly.
        /// </summary>
        public float Glow { get; set; } = 1;

        internal override void ApplyTo(SpriteEffects target) => Hit(target, Color, Blend, Glow);
    }

    public sealed record HologramParams : EffectParams
    {
        public float StripesAmount { get; set; }
        public float UnmodAmount { get; set; }
        public float StripesSpeed { get; set; }
        public float MinAlpha { get; set; }
        public float MaxAlpha { get; set; }
        public Color StripeColor { get; set; }
        public float Blend { get; set; }

        internal override void ApplyTo(SpriteEffects target) =>
            Hologram(target, StripesAmount, UnmodAmount, StripesSpeed, MinAlpha, MaxAlpha, StripeColor, Blend);
    }

    public sealed record HSVParams : EffectParams
    {
        public int Shift { get; set; }
        /// <summary>
        /// Saturation and Brightness begin at 1 because a fresh record also serves as the neutral
        /// one; with 0 a state without HSV would write zeros for both.
        /// </summary>
        public float Saturation { get; set; } = 1;
        public float Brightness { get; set; } = 1;

        internal override void ApplyTo(SpriteEffects target) => HSV(target, Shift, Saturation, Brightness);
    }

    public sealed record InnerOutlineParams : EffectParams
    {
        public Color Color { get; set; }
        public float Thickness { get; set; }
        public float Alpha { get; set; }
        public float Glow { get; set; }

        internal override void ApplyTo(SpriteEffects target) => InnerOutline(target, Color, Thickness, Alpha, Glow);
    }

    public sealed record OffsetUVParams : EffectParams
    {
        public float X { get; set; }
        public float Y { get; set; }

        internal override void ApplyTo(SpriteEffects target) => OffsetUV(target, X, Y);
    }

    public sealed record OutlineBaseParams : EffectParams
    {
        public Color Color { get; set; }
        public float Alpha { get; set; }
        public float Glow { get; set; }
        public float Width { get; set; }

        /// <summary>A pattern for the line, kept with the record; lines are drawn in one colour.</summary>
        public Sprite? Texture { get; set; }
        /// <summary>
        /// The scroll speeds, Offset and Tiling are copied and compared with the record, but
        /// ApplyTo passes on just colour, alpha, glow and width.
        /// </summary>
        public float TextureXScrollSpeed { get; set; }
        public float TextureYScrollSpeed { get; set; }
        public Vector2? Offset { get; set; }
        public Vector2? Tiling { get; set; }

        internal override void ApplyTo(SpriteEffects target) => OutlineBase(target, Color, Alpha, Glow, Width);
    }

    public sealed record ShineParams : EffectParams
    {
        /// <summary>
        /// Kept as given and limited when applied: 1.5 stays in the record, but 1 is written.
        /// </summary>
        public float ShineLocation { get; set; }

        internal override void ApplyTo(SpriteEffects target) => Shine(target, ShineLocation);
    }

    public sealed record WindParams : EffectParams
    {
        public float GrassSpeed { get; set; }
        public float GrassAmount { get; set; }
        public float GrassRadialBlend { get; set; }
        /// <summary>
        /// Written to the picture as the number 1 or 0.
        /// </summary>
        public bool GrassManualToggle { get; set; }
        public float GrassManualAnim { get; set; }

        internal override void ApplyTo(SpriteEffects target) =>
            Wind(target, GrassSpeed, GrassAmount, GrassRadialBlend, GrassManualToggle, GrassManualAnim);
    }

    /// <summary>
    /// Has no slot in ShaderPropertyState, so applying a state neither sets nor resets these
    /// values; they are written when this record is applied by itself.
    /// </summary>
    public sealed record OutlineTexParams : EffectParams
    {
        public Sprite? Texture { get; set; }
        public float ScrollX { get; set; }
        public float ScrollY { get; set; }

        internal override void ApplyTo(SpriteEffects target) => OutlineTex(target, Texture, ScrollX, ScrollY);
    }

    /// <summary>
    /// Stands outside ShaderPropertyState too, so its values stay on a picture when a state is
    /// applied.
    /// </summary>
    public sealed record OutlineDistortionParams : EffectParams
    {
        public Sprite? Texture { get; set; }
        public float ScrollX { get; set; }
        public float ScrollY { get; set; }
        public float Amount { get; set; }

        internal override void ApplyTo(SpriteEffects target) => OutlineDistortion(target, Texture, ScrollX, ScrollY, Amount);
    }

    /// <summary>All effects of one picture. Those that are absent are switched off when the state is applied.</summary>
    public sealed class ShaderPropertyState
    {
        /// <summary>
        /// The order is a contract: position i must hold the same type as the property that uses
        /// _effects[i], for example GlowParams at 4. A new effect needs an entry here and a
        /// property with the same number. These shared records are only read and are never handed
        /// out, so one set serves all states.
        /// </summary>
        static readonly EffectParams[] Neutral =
        [
            new HSVParams(), new GhostParams(), new OutlineBaseParams { Color = Color.White },
            new InnerOutlineParams { Color = Color.White }, new GlowParams { Color = Color.White, GlowGlobal = 1 },
            new HitParams { Color = Color.White, Glow = 0 }, new HandDrawnEffectParams(),
            new OffsetUVParams(), new ShineParams(), new WindParams(), new HologramParams { StripeColor = Color.White },
            new FadeParams { BurnColor = Color.White }, new ClippingParams(), new DistortParams(),
        ];

        /// <summary>
        /// Null means that the effect is absent. Taking the length from Neutral keeps both arrays
        /// in step.
        /// </summary>
        readonly EffectParams?[] _effects = new EffectParams?[Neutral.Length];

        /// <summary>
        /// The cast holds because slot 0 is filled by this setter or by CopyTo from another state's
        /// slot 0. The setter keeps the caller's record itself, so changing that record later shows
        /// at the next ApplyTo.
        /// </summary>
        public HSVParams? HSV { get => (HSVParams?)_effects[0]; set => _effects[0] = value; }
        public GhostParams? Ghost { get => (GhostParams?)_effects[1]; set => _effects[1] = value; }
        public OutlineBaseParams? OutlineBase { get => (OutlineBaseParams?)_effects[2]; set => _effects[2] = value; }
        public InnerOutlineParams? InnerOutline { get => (InnerOutlineParams?)_effects[3]; set => _effects[3] = value; }
        public GlowParams? Glow { get => (GlowParams?)_effects[4]; set => _effects[4] = value; }
        public HitParams? Hit { get => (HitParams?)_effects[5]; set => _effects[5] = value; }
        public HandDrawnEffectParams? HandDrawnEffect { get => (HandDrawnEffectParams?)_effects[6]; set => _effects[6] = value; }
        public OffsetUVParams? OffsetUV { get => (OffsetUVParams?)_effects[7]; set => _effects[7] = value; }
        public ShineParams? Shine { get => (ShineParams?)_effects[8]; set => _effects[8] = value; }
        public WindParams? Wind { get => (WindParams?)_effects[9]; set => _effects[9] = value; }
        public HologramParams? Hologram { get => (HologramParams?)_effects[10]; set => _effects[10] = value; }
        public FadeParams? Fade { get => (FadeParams?)_effects[11]; set => _effects[11] = value; }
        public ClippingParams? Clipping { get => (ClippingParams?)_effects[12]; set => _effects[12] = value; }
        public DistortParams? Distort { get => (DistortParams?)_effects[13]; set => _effects[13] = value; }

        public void ApplyTo(SpriteEffects target)
        {
            // Absent effects are written too, or values from an earlier state would stay on the
            // picture. With only HSV set, slot 0 writes the caller's values and the other 13 write
            // neutral ones. The glow texture is the exception: the neutral record has none, so the
            // old one stays.
            for (var i = 0; i < Neutral.Length; i++)
                (_effects[i] ?? Neutral[i]).ApplyTo(target);
        }

        /// <summary>The target gets records of its own.</summary>
        public void CopyTo(ShaderPropertyState target)
        {
            // Absent effects are copied as null, so the target ends up with the same set and
            // nothing of its own remains.
            for (var i = 0; i < Neutral.Length; i++)
                target._effects[i] = _effects[i]?.Copy();
        }

        /// <summary>
        /// Empties the slots but touches no picture; the effects go off at the next ApplyTo.
        /// </summary>
        public void Clear() => Array.Clear(_effects);
    }
}
