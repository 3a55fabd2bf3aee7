namespace SlimeFarm;

/// <summary>Lets a tiled picture drift with the farm's time.</summary>
public sealed class GameStageBackgroundScroller : Component, ILateUpdate
{
    /// <summary>Clouds fly when time is sped up.</summary>
    const float Haste = 3;

    Vector2 _speed;
    bool _isScrolling;

    public SpriteRenderer Renderer => field ??= Get<SpriteRenderer>()!;

    /// <summary>Picture pixels a second; positive moves the picture to the left and down.</summary>
    public void SetSpeed(Vector2 speed) => _speed = speed;

    /// <summary>Begins anew with these effects on the picture.</summary>
    public void SetShaderState(AllInOneShaderUtil.ShaderPropertyState? state) =>
        (state ?? new AllInOneShaderUtil.ShaderPropertyState()).ApplyTo(Renderer.Effects);

    /// <summary>Sets it going, if there is a picture to see.</summary>
    public void Refresh() => _isScrolling = Renderer is { Enabled: true, Sprite: not null };

    public void LateUpdate()
    {
        if (!_isScrolling || _speed == Vector2.Zero || Renderer.Sprite is not { } sprite)
            return;
        var pace = Services.Get<ManagerTime>().GetCustomTimeScale();
        var way = _speed * (Clocks.Scaled.Delta * (pace > 1 ? pace * Haste : pace));
        Move(EffectNumber._OffsetUvX, way.X / sprite.Size.Width);
        Move(EffectNumber._OffsetUvY, way.Y / sprite.Size.Height);
    }

    void Move(EffectNumber offset, float tiles) => Renderer.Effects[offset] = (Renderer.Effects[offset] + tiles) % 1;
}
