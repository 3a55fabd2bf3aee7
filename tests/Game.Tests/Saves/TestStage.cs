namespace SlimeFarm.Game.Tests.Saves;

/// <summary>A farm that consists of its gems.</summary>
sealed class TestStage : IGameStage
{
    public event Action<IGameStage>? OnEventStageExit;

    public int Gems { get; set; }

    /// <summary>Farms with so many gems cannot be brought to life.</summary>
    public int? BadGems { get; set; }

    /// <summary>What happens while the farm is read.</summary>
    public Exception? Mishap { get; set; }

    public Task<bool> LoadFromFile(SaveFile file, SaveFileProperies? slotProperies)
    {
        if (Mishap != null)
            return Task.FromException<bool>(Mishap);
        Gems = file.Get<int>(StageSaveLoadManager.SaveRootKey);
        return Gems == BadGems ? throw new InvalidOperationException("bad gems") : Task.FromResult(true);
    }

    public void SaveToFile(SaveFile file) => file.Set(StageSaveLoadManager.SaveRootKey, Gems);

    public void ResetForNextLoad() => Gems = 0;

    public int GetLevel() => 1 + Gems;

    public Task GenerateStage() => Task.CompletedTask;

    public void Startup() { }

    public void DestroyStage() => OnEventStageExit?.Invoke(this);

    public bool CanSaveCurrentState() => true;

    public string GetSaveBlockedReason() => "";
}
