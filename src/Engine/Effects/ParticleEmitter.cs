using SkiaSharp;

namespace SlimeFarm.Engine;

/// <summary>
/// Throws out small pictures that fly, turn, grow and fade. Lengths are units around the object, angles degrees; 0 flies to the right,
/// 90 up.
/// </summary>
public sealed class ParticleEmitter : StageRenderer, IAnimated
{
    readonly List<Particle> _particles = [];
    readonly SpriteEffects _look = new();
    float _time;
    float _due;

    public required Sprite? Sprite { get; set; }

    public Color Tint { get; set; } = Color.White;

    /// <summary>So many at the start of every round.</summary>
    public int Burst { get; set; }

    /// <summary>So many a second during a round.</summary>
    public float Rate { get; set; }

    /// <summary>Seconds of one round; changing it does not start anew.</summary>
    public float Duration { get; set; } = 1;

    public bool Loops { get; set; }

    /// <summary>They begin anywhere in a box of this size.</summary>
    public Vector2 Area { get; set; }

    public Spread Life { get; set; } = 1;

    public Spread Angle { get; set; } = (0, 360);

    public Spread Speed { get; set; } = 0.5f;

    /// <summary>Change of speed in units a second, each second.</summary>
    public Vector2 Pull { get; set; }

    /// <summary>Degrees a second.</summary>
    public Spread Spin { get; set; } = 0;

    public Spread Size { get; set; } = 1;

    /// <summary>Size at birth and at the end, as shares of its own.</summary>
    public (float Start, float End) Growth { get; set; } = (1, 1);

    public bool IsPlaying { get; private set; }

    public override Bounds Bounds => Bounds.Around(Transform.Position, Area + new Vector2(4 * Speed.Max * Life.Max + 2));

    /// <summary>Starts a new round here and in all emitters below.</summary>
    public void Play() => Object.ForAllInChildren<ParticleEmitter>(static emitter => emitter.Begin());

    /// <summary>Nothing new comes here and below; what flies ends its flight.</summary>
    public void Stop() => Object.ForAllInChildren<ParticleEmitter>(static emitter => emitter.IsPlaying = false);

    /// <summary>Clears this emitter alone and starts it anew.</summary>
    public void Restart()
    {
        _particles.Clear();
        Begin();
    }

    public void Animate()
    {
        var seconds = Clocks.Scaled.Delta;
        for (var i = _particles.Count - 1; i >= 0; i--)
        {
            var particle = _particles[i].After(seconds, Pull);
            if (particle.Age < particle.Life)
                _particles[i] = particle;
            else
                _particles.RemoveAt(i);
        }
        if (IsPlaying)
            Emit(seconds);
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        _particles.Clear();
    }

    protected internal override void Draw(in StageCanvas stage)
    {
        if (Sprite is not { } sprite)
            return;
        foreach (var particle in _particles)
        {
            var age = particle.Age / particle.Life;
            var size = particle.Size * float.Lerp(Growth.Start, Growth.End, age) / sprite.PixelsPerUnit;
            var place = Matrix3x2.CreateScale(size, -size) * Matrix3x2.CreateRotation(particle.Turn * (MathF.PI / 180));
            place.Translation = particle.Place;
            stage.Enter(place * Transform.World);
            var box = SKRect.Create(-sprite.Pivot.X, -sprite.Pivot.Y, sprite.Size.Width, sprite.Size.Height);
            _look.Draw(stage.Canvas, sprite, box, Tint.Fade(Math.Min(1, 2 * (1 - age))), isMoving: true);
        }
    }

    void Begin()
    {
        IsPlaying = true;
        (_time, _due) = (0, 0);
        _particles.EnsureCapacity(Burst + (int)(Rate * Math.Min(Duration, Life.Max)));
        Add(Burst);
    }

    void Emit(float seconds)
    {
        _due += Rate * seconds;
        Add((int)_due);
        _due -= (int)_due;
        _time += seconds;
        if (_time < Duration)
            return;
        IsPlaying = Loops;
        if (!Loops)
            return;
        _time = 0;
        Add(Burst);
    }

    void Add(int count)
    {
        for (; count > 0; count--)
        {
            var (y, x) = MathF.SinCos(Angle.Pick() * (MathF.PI / 180));
            var place = Area * new Vector2(Rng.Shared.Value - 0.5f, Rng.Shared.Value - 0.5f);
            _particles.Add(new Particle(place, new Vector2(x, y) * Speed.Pick(), 0, Spin.Pick(), Size.Pick(), 0, Life.Pick()));
        }
    }

    readonly record struct Particle(Vector2 Place, Vector2 Speed, float Turn, float Spin, float Size, float Age, float Life)
    {
        public Particle After(float seconds, Vector2 pull) => this with
        {
            Place = Place + Speed * seconds,
            Speed = Speed + pull * seconds,
            Turn = Turn + Spin * seconds,
            Age = Age + seconds,
        };
    }
}
