namespace SlimeFarm;

/// <summary>Dust that a growing slime leaves behind. Sweeping it uncovers gems.</summary>
public sealed class StagePropETC_Dust : StagePropETC
{
    const int LeastGems = 10, MostGems = 999;

    /// <summary>Strength of sweeps that clears the pile; one sweep has 1 to 5.</summary>
    const int SweepsNeeded = 3;

    const int StrongestSweep = 5;
    const float Volume = 0.15f;

    int _clickCount;
    Sequence? _seqShake;

    public override void Setup(StageObjectRoot root)
    {
        base.Setup(root);
        Viewer.SetSprite("Dust", InstanceID % 2 == 0 ? "0" : "1"); // the same shape after every load
        Viewer.SetDirection(isRight: Rng.Shared.Chance(0.5f));
    }

    /// <summary>Hides as many gems as the slime deserves.</summary>
    public void SetupDust(int starGrade, float levelCurrent, ERarity contextRarity)
    {
        var gems = MathF.Ceiling(levelCurrent * 0.1f * ((int)contextRarity * (starGrade + 1)));
        ItemCount = float.IsFinite(gems) ? (int)Math.Clamp(gems, LeastGems, MostGems) : LeastGems;
    }

    /// <summary>Pointing is not enough, it wants to be swept.</summary>
    public override void PickupThisItem() { }

    public override void OnMouseLeftUp()
    {
        base.OnMouseLeftUp();
        _clickCount += Rng.Shared.Range(1, StrongestSweep + 1);
        if (_clickCount < SweepsNeeded)
        {
            PlaySweep("SweepDust", lastNumber: 4);
            Tween.Complete(Viewer.VisualRoot);
            Tween.ShakePosition(Viewer.VisualRoot, new Vector2(0.03f, 0), seconds: 0.1f, vibrato: 20);
            return;
        }
        PlaySweep("SweepDustFinish", lastNumber: 10);
        SpawnGemReward();
        Despawn();
    }

    public void SpawnGemReward()
    {
        if (ItemCount < 1)
            return;
        var gems = new Dictionary<EItemType, int> { [EItemType.Gem] = ItemCount };
        WorldMessageBroker.Publish(new StageDropItem(this, gems, GetLocalPosition().OffsetX(-0.2f, 0.2f)));
        ItemCount = 0;
    }

    /// <summary>Trembles while somebody sweeps.</summary>
    public void ShakeLoop()
    {
        StopShaking();
        _seqShake = Sequence.For(this).Wait(0.1f)
            .Append(Tween.ShakePosition(Viewer.VisualRoot, new Vector2(0.02f, 0), seconds: 0.1f))
            .Wait(0.1f)
            .Repeat(10);
    }

    public void StopShaking() => _seqShake?.Kill();

    public override bool Interact(StageActorBase actor, float deltaTime, out float progress)
    {
        progress = 0;
        if (ReservedBy != actor)
            return false;
        actor.Interaction.TryCleaningDust(this, deltaTime, out progress);
        if (progress < 1)
            return true;
        ClearReserve();
        Despawn();
        return true;
    }

    /// <summary>It lies behind the slime that has left it.</summary>
    protected override Perspective CreatePerspective() => new() { Owner = this, LeastScale = Yard.LeastScale, Bias = 0.05f };

    void PlaySweep(string sound, int lastNumber) =>
        PlaySFXSound($"SweepDust/{sound}{Rng.Shared.Range(0, lastNumber + 1)}", Volume, Rng.Shared.Range(1.1f, 1.3f));
}
