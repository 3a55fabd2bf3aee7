using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using SDL;
using static SDL.SDL3;

namespace SlimeFarm.Desktop;

/// <summary>Lets the system's speakers play what the <see cref="Mixer"/> mixes; without a sound device the game is silent.</summary>
sealed unsafe class Speakers : IDisposable
{
    static readonly float[] Buffer = new float[4096];

    readonly SDL_AudioStream* _stream;

    public Speakers()
    {
        var format = new SDL_AudioSpec { format = SDL_AudioFormat.SDL_AUDIO_F32LE, channels = 2, freq = Mixer.SampleRate };
        if (SDL_InitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO))
            _stream = SDL_OpenAudioDeviceStream(SDL_AUDIO_DEVICE_DEFAULT_PLAYBACK, &format, &Fill, 0);
        if (_stream == null)
        {
            Log.Warning("No sound device, the game is silent: " + SDL_GetError());
            return;
        }
        Mixer.HasSpeakers = true;
        SDL_ResumeAudioStreamDevice(_stream);
    }

    public void Dispose()
    {
        Mixer.HasSpeakers = false;
        if (_stream != null)
            SDL_DestroyAudioStream(_stream);
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    static void Fill(nint user, SDL_AudioStream* stream, int additional, int total)
    {
        for (var left = additional / sizeof(float); left > 0;)
        {
            var part = Buffer.AsSpan(0, Math.Min(left + (left & 1), Buffer.Length));
            Mixer.Render(part);
            fixed (float* samples = part)
                SDL_PutAudioStreamData(stream, (nint)samples, part.Length * sizeof(float));
            left -= part.Length;
        }
    }
}
