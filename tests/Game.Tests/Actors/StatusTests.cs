namespace SlimeFarm.Game.Tests.Actors;

[Collection("Loop")]
public sealed class StatusTests
{
    readonly ActorYard _yard = new(new StageEnv
    {
        NutritionToEnergy = 2,
        NutritionToHealth = 3,
        HealthDecreasePerSecond = 2,
        StatAdjustWhenBehaviorBegin = { [EBehaviorType.Eat] = new() { [EStatusType.Energy] = -20 } },
        StatAdjustWhenBehaviorRunning = { [EBehaviorType.Sleep] = new() { [EStatusType.Fatigue] = -4, [EStatusType.Energy] = 1 } },
    });

    [Theory]
    [InlineData(50, 50, 100, 49.9, 50.1, 100)] // food becomes energy, a part of which goes at once
    [InlineData(50, 50, 60, 48.9, 50.1, 63)] // and health
    [InlineData(0.4, 50, 60, 0, 50.1, 63)] // the last crumbs feed fully
    [InlineData(50, 100, 100, 50, 99.9, 100)] // nothing is digested that would not fit
    [InlineData(0, 50, 60, 0, 49.9, 58)] // hunger
    [InlineData(0, 0, 60, 0, 0, 58)]
    public void ASecondFeedsOrStarves(
        float fullness, float energy, float health, double fullnessAfter, double energyAfter, double healthAfter)
    {
        var stats = Create(fullness, energy, health, decay: 0.1f).Status.Stats;

        stats.Update(1, EBehaviorType.Idle, EHealthType.Normal, EMoodType.Neutral);

        Assert.Equal(fullnessAfter, stats.Get(EStatusType.Fullness)!.Current, 0.0001);
        Assert.Equal(energyAfter, stats.Get(EStatusType.Energy)!.Current, 0.0001);
        Assert.Equal(healthAfter, stats.Get(EStatusType.Health)!.Current, 0.0001);
    }

    [Fact]
    public void HungerHitsTheSickAndTheAngryHarder()
    {
        var stats = Create(fullness: 0, energy: 50, health: 60).Status.Stats;

        stats.Update(1, EBehaviorType.Idle, EHealthType.SickSevere, EMoodType.Angry);

        Assert.Equal(60 - 3.6f, stats.Get(EStatusType.Health)!.Current, 0.0001f);
    }

    [Fact]
    public void WhatAnActorDoesCostsOrRestsIt()
    {
        var stats = Create(fullness: 0, energy: 50, health: 60, decay: 0.25f).Status.Stats;
        stats.Get(EStatusType.Fatigue)!.SetStatus(30);

        stats.Update(1, EBehaviorType.Sleep, EHealthType.Normal, EMoodType.Neutral);

        Assert.Equal((26, 50.75f), (stats.Get(EStatusType.Fatigue)!.Current, stats.Get(EStatusType.Energy)!.Current));
    }

    [Theory]
    [InlineData(20, 50, EHealthType.Normal, true)]
    [InlineData(15, 50, EHealthType.Normal, false)]
    [InlineData(20, 0, EHealthType.Normal, false)] // everything is harder with an empty belly
    [InlineData(30, 0, EHealthType.Normal, true)]
    [InlineData(100, 50, EHealthType.Critical, false)]
    public void ABehaviourNeedsItsEnergy(float energy, float fullness, EHealthType health, bool can) =>
        Assert.Equal(can, Create(fullness, energy, health: 100).Status.CanPerformBehavior(EBehaviorType.Eat, health));

    [Fact]
    public void BuffsCountForStrengthAndMayLiftAStatOverItsBounds()
    {
        var actor = Create(fullness: 50, energy: 95, health: 100);
        actor.BuffController.ApplyBuff(new BuffData { StatModifiers = { [EStatusType.Energy] = 10 } });

        Assert.Equal(105, actor.Status.GetStatWithBuffs(EStatusType.Energy));
    }

    [Fact]
    public void ACleverHeadStaysClever()
    {
        var status = Create(fullness: 50, energy: 50, health: 50).Status;
        var intelligence = status.Stats.Get(EStatusType.Intelligence)!;

        status.SetUpIntelligence();
        Assert.InRange(intelligence.Current, 0, 1);

        intelligence.SetStatus(0.8f);
        status.SetUpIntelligence();
        Assert.Equal(0.8f, intelligence.Current);
    }

    [Fact]
    public void AnActorComesBackFromItsSaveAsItWas()
    {
        var actor = Create(fullness: 12, energy: 34, health: 56);
        actor.Status.Stats.Add(EStatusType.Level, 3, 1, 10);
        actor.Status.Mood.Set(EMoodType.Lonely, 0.4f);
        actor.Inventory.AddItem(EItemType.Gem, 7);
        var (data, file) = (new StageActorRestoreData(), new SaveFile());
        actor.GetDataForRestore(data);
        file.Set("Actor", data);

        var again = Create(fullness: 0, energy: 0, health: 0);
        again.Restore(file.Get<StageActorRestoreData>("Actor"));

        var (stats, mood) = (again.Status.Stats, again.Status.Mood);
        Assert.Equal((12, 34, 56), (Stat(EStatusType.Fullness), Stat(EStatusType.Energy), Stat(EStatusType.Health)));
        Assert.Equal((3, 10), (Stat(EStatusType.Level), stats.Get(EStatusType.Level)!.Max));
        Assert.Equal((0.4f, 7), (mood.Get(EMoodType.Lonely), again.Inventory.GetItemCount(EItemType.Gem)));

        float Stat(EStatusType type) => stats.Get(type)!.Current;
    }

    TestActor Create(float fullness, float energy, float health, float decay = 0) => _yard.Create(new NpcData
    {
        BaseDecayEnergyValue = decay,
        InitialStat = { [EStatusType.Fullness] = fullness, [EStatusType.Energy] = energy, [EStatusType.Health] = health },
    });
}
