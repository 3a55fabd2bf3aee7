namespace SlimeFarm.Engine;

/// <summary>
/// The echoes of a room, together about as loud as the asked level. Eight echoes that return again and again, each after another time, die
/// away within some seconds; two more delays make them so dense that none is heard alone.
/// </summary>
/// <param name="seconds">Until the echoes of a sound have died away.</param>
/// <param name="farther">So many seconds later each echo returns: with another value for each ear, the room is wide.</param>
sealed class Room(int rate, float decibel, float seconds, float farther = 0)
{
    /// <summary>What has gone in comes out after so many samples.</summary>
    sealed class Delay(int length)
    {
        readonly float[] _samples = new float[length];
        int _now;

        public int Length => length;

        public float Next => _samples[_now];

        public void Add(float sample)
        {
            _samples[_now] = sample;
            if (++_now == length)
                _now = 0;
        }
    }

    const float Density = 0.5f;

    /// <summary>Walls swallow the high tones first.</summary>
    const float Brightness = 0.75f;

    /// <summary>In seconds, and without common parts: echoes that meet would ring.</summary>
    static readonly float[] Returns = [0.0253f, 0.0269f, 0.029f, 0.0307f, 0.0322f, 0.0338f, 0.0353f, 0.0367f];

    static readonly float[] Scatterings = [0.0126f, 0.005f];

    public void AddEchoes(Span<float> sound)
    {
        var walls = Array.ConvertAll(Returns, MakeDelay);
        var scatterings = Array.ConvertAll(Scatterings, MakeDelay);
        var shares = Array.ConvertAll(walls, wall => Decibel.ToFactor(-60 * wall.Length / (seconds * rate)));
        var gain = Decibel.ToFactor(decibel) / MathF.Sqrt(shares.Sum(static share => 1 / (1 - share * share)));
        var soft = new float[walls.Length];
        foreach (ref var sample in sound)
        {
            var echoes = 0f;
            for (var i = 0; i < walls.Length; i++)
            {
                var echo = walls[i].Next;
                echoes += echo;
                soft[i] += (echo - soft[i]) * Brightness;
                walls[i].Add(sample + soft[i] * shares[i]);
            }
            foreach (var scattering in scatterings)
            {
                var late = scattering.Next;
                var next = echoes + late * Density;
                scattering.Add(next);
                echoes = late - next * Density;
            }
            sample += echoes * gain;
        }
    }

    Delay MakeDelay(float length) => new((int)((length + farther) * rate));
}
