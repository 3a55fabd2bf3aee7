namespace SlimeFarm.Engine;

/// <summary>A filter of 12 dB per octave that stays calm while its frequency moves.</summary>
struct SweepFilter(FilterKind kind, float resonance)
{
    const float Flat = 0.7071f;
    const float Narrow = 4;

    readonly double _damping = 1 / resonance;
    double _first, _second;
    double _a1, _a2, _a3;

    public SweepFilter(FilterKind kind) : this(kind, kind == FilterKind.BandPass ? Narrow : Flat)
    {
    }

    public void Tune(double frequency, int rate)
    {
        var slope = Math.Tan(Math.PI * Math.Min(frequency / rate, 0.49));
        _a1 = 1 / (1 + slope * (slope + _damping));
        _a2 = slope * _a1;
        _a3 = slope * _a2;
    }

    public double Next(double input)
    {
        var rest = input - _second;
        var band = _a1 * _first + _a2 * rest;
        var low = _second + _a2 * _first + _a3 * rest;
        _first = 2 * band - _first;
        _second = 2 * low - _second;
        return kind switch
        {
            FilterKind.LowPass => low,
            FilterKind.BandPass => _damping * band,
            _ => input - _damping * band - low,
        };
    }
}
