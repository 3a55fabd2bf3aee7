namespace SlimeFarm;

/// <summary>How far the tutorial is as a whole. Saves hold the numbers.</summary>
public enum TutorialState { NotStarted, InProgress, Skipped }

/// <summary>What the player has learnt.</summary>
public sealed class GameStageDataPlayer_Tutorial
{
    public TutorialState State { get; set; }

    public bool IsCompleteAll() => State == TutorialState.Skipped;

    public void SkipTutorial() => State = TutorialState.Skipped;
}
