using System.Runtime.InteropServices;

namespace SlimeFarm.Desktop;

/// <summary>Hears a logout, a shutdown or Ctrl+C, and leaves it to the main loop to save and end.</summary>
sealed class EndSignals : IDisposable
{
    /// <summary>Windows ends the program as soon as its handler returns, so the handler waits for the save.</summary>
    static readonly TimeSpan Patience = TimeSpan.FromSeconds(4);

    readonly PosixSignalRegistration[] _registrations;
    readonly ManualResetEventSlim _ended = new();
    volatile bool _haveCome;

    public EndSignals()
    {
        PosixSignal[] signals = [PosixSignal.SIGTERM, PosixSignal.SIGHUP, PosixSignal.SIGINT];
        _registrations = Array.ConvertAll(signals, signal => PosixSignalRegistration.Create(signal, Hear));
    }

    public bool HaveCome => _haveCome;

    public void Dispose()
    {
        _ended.Set();
        foreach (var registration in _registrations)
            registration.Dispose();
    }

    /// <summary>A program that does not end in time, because it hangs or shows a box, is ended as usual.</summary>
    void Hear(PosixSignalContext signal)
    {
        _haveCome = true;
        signal.Cancel = _ended.Wait(Patience);
    }
}
