namespace SlimeFarm;

/// <summary>What the actions and conditions of a step work with; there is a new one each time the lessons are taken up.</summary>
public sealed class TutorialContext(GameStage stage)
{
    public GameStage Stage => stage;

    public TutorialEventBus Bus { get; } = new();

    public TutorialInputGate InputGate { get; } = new();

    /// <summary>The step that is running.</summary>
    public TutorialStep CurrentStep { get; set; } = new();
}
