namespace SlimeFarm;

/// <summary>Dust that a growing slime leaves behind. Sweeping it uncovers gems.</summary>
public sealed class StagePropETC_Dust : StagePropETC
{
    /// <summary>Hides as many gems as the slime deserves.</summary>
    public void SetupDust(int starGrade, float levelCurrent, ERarity contextRarity) { }

    public void ShakeLoop() { }

    public void StopShaking() { }

    public void SpawnGemReward() { }
}
