using System.Runtime.InteropServices;

namespace SlimeFarm.Desktop;

/// <summary>
/// Hears a logout, a shutdown or Ctrl+C, and leaves it to the main loop to save and end. Windows has its own way: <see cref="SessionEnd"/>.
/// </summary>
sealed class EndSignals : IDisposable
{
    /// <summary>So long the main loop may take to hear of it. A program that hangs or shows a box is ended as usual.</summary>
    static readonly TimeSpan Patience = TimeSpan.FromSeconds(4);

    /// <summary>Windows ends the program in any case, soon after its console is closed; elsewhere a slow disk gets its time.</summary>
    static readonly TimeSpan TimeToSave = OperatingSystem.IsWindows() ? Patience : Timeout.InfiniteTimeSpan;

    readonly PosixSignalRegistration[] _registrations;
    readonly ManualResetEventSlim _heard = new(), _ended = new();
    volatile bool _haveCome;

    public EndSignals()
    {
        PosixSignal[] signals = [PosixSignal.SIGTERM, PosixSignal.SIGHUP, PosixSignal.SIGINT];
        _registrations = Array.ConvertAll(signals, signal => PosixSignalRegistration.Create(signal, Hear));
    }

    /// <summary>Who has heard of them ends the program by himself.</summary>
    public bool HaveCome()
    {
        if (_haveCome)
            _heard.Set();
        return _haveCome;
    }

    /// <summary>The program ends without the main loop, and saves as long as it takes.</summary>
    public void GiveTime() => _heard.Set();

    public void Dispose()
    {
        _ended.Set();
        foreach (var registration in _registrations)
            registration.Dispose();
    }

    void Hear(PosixSignalContext signal)
    {
        _haveCome = true;
        signal.Cancel = _heard.Wait(Patience) && _ended.Wait(TimeToSave);
    }
}
