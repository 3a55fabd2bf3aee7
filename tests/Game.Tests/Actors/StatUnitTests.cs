namespace SlimeFarm.Game.Tests.Actors;

public sealed class StatUnitTests
{
    [Fact]
    public void ModifiersCountWithinTheBoundsAndAreSaved()
    {
        var unit = new StatUnitFloat(50, 10, 100);
        unit.ApplyModifier(30);
        unit.ApplyModifier(-100);
        var file = new SaveFile();
        file.Set("unit", unit.Copy());

        var loaded = file.Get<StatUnitFloat>("unit");
        Assert.Equal((10, true), (loaded.Current, loaded.IsEmpty));
        loaded.SetDebuff(-5);
        Assert.Equal((80, 20), (loaded.Current, loaded.DeltaToMax));
        loaded.ClearModifiers();
        Assert.Equal(50, loaded.Current);
    }

    [Fact]
    public void AValueOfVersion10IsReadUnderItsOldName()
    {
        var file = new SaveFile();
        file.Set("unit", new Dictionary<string, float> { ["Status"] = 42, ["_min"] = 0, ["_max"] = 100 });

        Assert.Equal(42, file.Get<StatUnitFloat>("unit").Current);
    }

    [Fact]
    public void BoundsThatAreTurnedRoundStopNobody() => Assert.Equal(10, new StatUnitFloat(5, 10, 1).Current);
}
