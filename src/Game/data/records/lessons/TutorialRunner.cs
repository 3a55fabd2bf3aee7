namespace SlimeFarm;

/// <summary>A chapter of the tutorial.</summary>
public abstract partial class TutorialRunner : Record
{
    /// <summary>Chapters are played from the smallest up.</summary>
    public int Order { get; set; }

    public string RunnerId { get; set; } = "tutorial_main";

    /// <summary>A new version plays the chapter again.</summary>
    public int RunnerVersion { get; set; } = 1;

    public List<TutorialStep?> Steps { get; set; } = [];
}

/// <summary>The chapters that the game plays.</summary>
public sealed partial class TutorialRunnerMobile : TutorialRunner;
