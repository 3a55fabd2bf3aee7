namespace SlimeFarm;

/// <summary>What the actions and conditions of a step work with; there is a new one each time the lessons are taken up.</summary>
public sealed class TutorialContext(
    ITutorialPresenter presenter, ITutorialEventBus bus, ITutorialInputGate inputGate, ITutorialProgressStore progress,
    ITutorialQuery query)
{
    public ITutorialPresenter Presenter => presenter;

    public ITutorialEventBus Bus => bus;

    public ITutorialInputGate InputGate => inputGate;

    public ITutorialProgressStore Progress => progress;

    public ITutorialQuery Query => query;

    /// <summary>None between two steps.</summary>
    public TutorialStep? CurrentStep { get; set; }

    /// <summary>For lessons on this farm, from where its player is.</summary>
    public static TutorialContext For(GameStage stage) => new(
        new TutorialPresenter(stage.UI), new TutorialEventBus(), new TutorialInputGate(),
        new TutorialProgressStore_PlayerData(stage.Data.Player.Context.Tutorial), new TutorialQuery_GameStage(stage));
}
