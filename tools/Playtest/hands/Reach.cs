namespace SlimeFarm.Playtest;

/// <summary>Strikes off every panel that it sees. What is left no hand has ever disturbed.</summary>
public sealed class Reach : IDisposable
{
    readonly HashSet<EUIPanel> _unseen = [.. PanelList.All.Keys];
    readonly IDisposable _panels;

    public Reach() => _panels = WorldMessageBroker.Receive<UIViewEvent>().Subscribe(message => _unseen.Remove(message.PanelType));

    public string Describe() => $"panels never opened: {string.Join(", ", _unseen.Order())}";

    public void Dispose() => _panels.Dispose();
}
