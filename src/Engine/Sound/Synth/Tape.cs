using System.Runtime.InteropServices;

namespace SlimeFarm.Engine;

/// <summary>
/// Room for sound while a tune is made, cut off piece by piece. It is one large block, which the system gets back at once.
/// </summary>
sealed unsafe class Tape(int length) : IDisposable
{
    readonly float* _samples = (float*)NativeMemory.AllocZeroed((nuint)length, sizeof(float));
    int _used;

    public Span<float> this[Range piece] => new Span<float>(_samples, length)[piece];

    /// <summary>A silent piece; false when no more is left.</summary>
    public bool TryCut(int samples, out Range piece)
    {
        piece = _used..Math.Min(_used + samples, length);
        if (samples > length - _used)
            return false;
        _used += samples;
        return true;
    }

    public void Dispose() => NativeMemory.Free(_samples);
}
