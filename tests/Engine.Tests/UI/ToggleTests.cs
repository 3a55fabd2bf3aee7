/*
 * Checks that a toggle group keeps one toggle on: the old one reports off before the new one
 * reports on, while SetSilently switches both without adding to _log.
 */
namespace SlimeFarm.Engine.Tests;

[Collection("Loop")]
public sealed class ToggleTests
{
    readonly List<string> _log = [];

    [Fact]
    public void TheOldOneGoesOffBeforeTheNewOneGoesOn()
    {
        var group = new ToggleGroup();
        var (a, b) = (Make("a", group), Make("b", group));

        a.SetSilently(true);
        b.Click();
        b.Click(); // the chosen one stays chosen
        a.SetSilently(true);

        Assert.Equal(["a False", "b True"], _log);
        Assert.False(b.IsOn);
    }

    Toggle Make(string name, ToggleGroup group) => new() { Group = group, Changed = isOn => _log.Add($"{name} {isOn}") };
}
