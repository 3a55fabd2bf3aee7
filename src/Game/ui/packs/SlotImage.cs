namespace SlimeFarm;

/// <summary>The picture of one slot of a scenery: repeated along the lower edge and drifting, or as a frame all around.</summary>
public sealed class SlotImage : Image, IUpdate
{
    float _offset;

    public SlotImage() => Visible = false;

    /// <summary>Picture widths a second.</summary>
    public float Speed { get; set; }

    /// <param name="sprite">None hides it.</param>
    /// <param name="slot">One of the <see cref="PackSlots"/>.</param>
    /// <param name="factor">Interface units for one of its pixels.</param>
    public void Show(Sprite? sprite, int slot, float factor)
    {
        (Sprite, Visible, PixelFactor) = (sprite, sprite != null, factor);
        (Mode, Anchors) = slot == PackSlots.Frame ? (SpriteMode.Sliced, Anchors.Fill) : (SpriteMode.Tiled, Anchors.BottomEdge);
        Height = (sprite?.Size.Height ?? 0) * factor;
    }

    public void Update()
    {
        _offset += Speed * Clocks.Real.Delta;
        _offset -= MathF.Floor(_offset);
        if (Speed != 0)
            Effects[EffectNumber._OffsetUvX] = _offset;
    }
}
