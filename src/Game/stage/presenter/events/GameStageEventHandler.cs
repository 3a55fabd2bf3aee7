using R3;

namespace SlimeFarm;

/// <summary>
/// Turns what objects, actors and panels announce into operations of the rules. Each group of messages has a file of its own, with its
/// subscriptions at the top.
/// </summary>
public sealed partial class GameStageEventHandler : GameStageBase
{
    public GameStageEventHandler(GameStage stage) : base(stage)
    {
        HearObjects();
        HearItems();
        HearPointer();
        HearSlimes();
        HearScenery();
        HearPacks();
        HearPanels();
        HearCommands();
    }

    void OnWorld<T>(Action<T> handler) => WorldMessageBroker.Receive<T>().Subscribe(handler).AddTo(_disposables);

    void OnPanel<T>(Action<T> handler) => UIMessageBroker.Receive<T>().Subscribe(handler).AddTo(_disposables);
}
