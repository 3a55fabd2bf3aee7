namespace SlimeFarm.Game.Tests.Tutorial;

/// <summary>What a player may use during a lesson.</summary>
public sealed class TutorialInputGateTests
{
    readonly TutorialInputGate _gate = new();

    [Theory]
    [InlineData(TutorialInputMode.None, "Windmill", true, true)]
    [InlineData(TutorialInputMode.BlockAll, "Slime", false, false)]
    [InlineData(TutorialInputMode.AllowOnlyIds, "Slime", true, true)]
    [InlineData(TutorialInputMode.AllowOnlyIds, "Windmill", false, false)]
    public void OnlyWhatTheLessonNamesCanBeClicked(TutorialInputMode mode, string id, bool mayBePressed, bool mayBeClicked)
    {
        _gate.SetAllowedIds(["Slime", ""]);
        _gate.SetAllowedEventTypes([TutorialEventType.WorldClicked]);
        _gate.SetMode(mode);

        Assert.Equal(mayBePressed, _gate.IsAllowed(id));
        Assert.Equal(mayBeClicked, _gate.IsAllowed(id, TutorialEventType.WorldClicked));
        Assert.Equal(mode == TutorialInputMode.None, _gate.IsAllowed(id, TutorialEventType.WorldLongPressed));
    }

    [Fact]
    public void TheWayOutIsAlwaysOpen()
    {
        _gate.BlockAll();

        Assert.True(_gate.IsAllowed(new Pressable { Name = "Close" }));
        Assert.True(_gate.IsAllowed(new Pressable { Name = "Hud.Options" }));
        Assert.False(_gate.IsAllowed(new Pressable { Name = "Hud.Shop" }));
        Assert.False(_gate.IsAllowed(new Pressable()));
    }
}
