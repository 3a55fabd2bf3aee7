using System.Runtime.InteropServices;

namespace SlimeFarm.Engine;

/// <summary>Room for sound while a tune is made. It is given back at once: the garbage collector would keep so much for long.</summary>
sealed unsafe class Tape(int length) : IDisposable
{
    readonly float* _samples = (float*)NativeMemory.AllocZeroed((nuint)length, sizeof(float));

    public Span<float> Samples => new(_samples, length);

    public void Dispose() => NativeMemory.Free(_samples);
}
