using System.Collections.Concurrent;

namespace SlimeFarm.Engine;

/// <summary>
/// Brings awaiting code back to the main loop. What completes on the main thread continues at once, inside the completing call;
/// what completes elsewhere waits for the next frame.
/// </summary>
public sealed class MainThread : SynchronizationContext
{
    readonly ConcurrentQueue<(SendOrPostCallback Call, object? State)> _calls = new();

    public override void Post(SendOrPostCallback d, object? state) => _calls.Enqueue((d, state));

    public override void Send(SendOrPostCallback d, object? state)
    {
        if (Current == this)
            d(state);
        else
            throw new InvalidOperationException("Nothing may wait for the main loop from another thread.");
    }

    internal void RunCalls()
    {
        for (var left = _calls.Count; left > 0 && _calls.TryDequeue(out var call); left--)
        {
            try
            {
                call.Call(call.State);
            }
            catch (Exception e)
            {
                Log.Exception(e, "A continuation on the main loop failed");
            }
        }
    }

    /// <summary>A stay of a thread in the main loop.</summary>
    public readonly struct Stay : IDisposable
    {
        readonly SynchronizationContext? _before;

        internal Stay(MainThread mainThread)
        {
            _before = Current;
            SetSynchronizationContext(mainThread);
        }

        public void Dispose() => SetSynchronizationContext(_before);
    }
}
