namespace SlimeFarm;

/// <summary>Lets a plant sway in the breeze, and harder when the pointer strokes it.</summary>
public sealed class StagePropBuilding_FarmFieldPlant_ReactorByMouseCursor : Component, IUpdate
{
    /// <summary>In units a second: a slower pointer is not felt, and the faster one is not felt more.</summary>
    const float MOUSE_SPEED_THRESHOLD = 0.6f, MOUSE_SPEED_MULTIPLIER = 2;

    const float MIN_WIND_SPEED = 1.2f, MAX_WIND_SPEED = 2;
    const float MIN_WIND_AMOUNT = 0.15f, MAX_WIND_AMOUNT = 0.4f;
    const float WIND_DECAY_SPEED = 3, StirSpeed = 10;

    /// <summary>From calm 0 to 1.</summary>
    float _wind;

    Vector2? _lastPointer;

    public required SpriteRenderer Renderer { get; init; }

    public void Update()
    {
        var strength = GetStroke();
        var speed = strength > 0 ? StirSpeed : WIND_DECAY_SPEED;
        _wind = float.Lerp(_wind, strength, Math.Min(speed * Clocks.Scaled.Delta, 1));
        AllInOneShaderUtil.Wind(
            Renderer.Effects, float.Lerp(MIN_WIND_SPEED, MAX_WIND_SPEED, _wind), float.Lerp(MIN_WIND_AMOUNT, MAX_WIND_AMOUNT, _wind),
            grassRadialBlend: 0.1f, grassManualToggle: false, grassManualAnim: 0);
    }

    /// <summary>How hard the pointer strokes the plant in this frame; 0 when it rests or is elsewhere.</summary>
    float GetStroke()
    {
        var pointer = Services.Get<ManagerCamera>().MainCamera.ScreenToWorld(Input.Pointer);
        var last = _lastPointer;
        _lastPointer = Renderer.Bounds.Contains(pointer) ? pointer : null;
        if (_lastPointer == null || last == null || Clocks.Scaled.Delta <= 0)
            return 0;
        var speed = Vector2.Distance(pointer, last.Value) / Clocks.Scaled.Delta;
        return speed > MOUSE_SPEED_THRESHOLD ? Math.Min(speed / MOUSE_SPEED_MULTIPLIER, 1) : 0;
    }
}
