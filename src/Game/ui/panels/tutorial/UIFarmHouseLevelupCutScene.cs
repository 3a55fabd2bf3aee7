namespace SlimeFarm;

/// <summary>The story of one level of the farm house: two pictures, and a line for each.</summary>
public sealed class UIFarmHouseLevelupCutScene : StoryBook
{
    const int FirstLevel = 2, LastLevel = 5;

    public UIFarmHouseLevelupCutScene() => (LookSeconds, ReadSeconds) = (1, 1);

    /// <summary>The last line stands there.</summary>
    public event Action? OnCutSceneFinished;

    public int TargetFarmLevel { get; set; }

    public bool HasStory => TargetFarmLevel is >= FirstLevel and <= LastLevel;

    /// <summary>Tells it from the beginning.</summary>
    public void Refresh() => Tell().Forget("Telling what a larger farm house changes");

    async Task Tell()
    {
        var house = $"FarmHouse{TargetFarmLevel}";
        Open($"Page/{house}_0");
        await Clock.Delay(LookSeconds, UntilHidden);
        await Tell([new($"Page/{house}_0", $"{house}_1"), new($"Page/{house}_1", $"{house}_2")], UntilHidden);
        OnCutSceneFinished?.Invoke();
    }
}
