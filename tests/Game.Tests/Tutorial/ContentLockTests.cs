namespace SlimeFarm.Game.Tests.Tutorial;

/// <summary>What is locked, what it says, and how a button follows.</summary>
[Collection("Loop")]
public sealed class ContentLockTests : IDisposable
{
    readonly WholeGame _game = new();
    int _level = 1;

    static ContentLockManager Locks => Services.Get<ContentLockManager>();

    [Fact]
    public void EveryKindOfConditionSaysWhatIsMissing()
    {
        (UnlockCondition Condition, bool IsLocked, string Text)[] cases =
        [
            (House(3), true, "Needs level 3 (now: 1)"),
            (new BuildingLevelUnlockCondition { RequiredLevel = 2, DescriptionLocalized = new("Lock", "FarmHouse2") },
                true, "Farm house Lv.2"),
            (new TutorialProgressUnlockCondition { RequiredProgressKey = "pet" }, true, "Finish the step 'pet' first"),
            (new TutorialCompletedUnlockCondition { RequiredTutorialRunnerId = "done" }, false, "The lesson 'done' is done"),
            (AnyOf("a", "b"), true, "Finish one of these lessons first: a or b"),
            (AnyOf("a", "b", "c", ""), true, "Finish one of 4 lessons first, such as a"),
            (AnyOf("a", "done"), false, "The lesson 'done' is done"),
            (new MultipleUnlockCondition(), false, "No condition"),
            (new MultipleUnlockCondition { Conditions = [House(1), null!, House(2)] }, true, "Needs level 2 (now: 1)"),
            (new MultipleUnlockCondition { Conditions = [House(2), House(3)] }, true, "Needs level 2 (now: 1) and Needs level 3 (now: 1)"),
        ];
        foreach (var (condition, isLocked, text) in cases)
        {
            Use(new() { ContentId = "it", UnlockCondition = House(9) }, new() { ContentId = "it", UnlockCondition = condition });
            Assert.Equal((isLocked, text), (Locks.IsLocked("it"), Locks.GetRequirementText("it")));
        }
    }

    [Fact]
    public void AButtonFollowsItsLockAndGetsItsOwnTooltipBack()
    {
        Use(new() { ContentId = "grey", UnlockCondition = House(2) },
            new() { ContentId = "gone", UnlockCondition = House(3), InactiveButtonObjectWhenLocked = true });
        var (tip, icon) = (new UIToolTipTrigger("Corn"), new Control());
        var button = Ui.Main.Add(new Pressable { Tip = tip });
        var guard = button.Add(new UIContentLockComponent { ContentId = "grey", ShowToolTip = true, LockIconObject = icon });
        Assert.Equal((false, 0.5f, true), (button.Enabled, button.Alpha, icon.Visible));
        Assert.Equal("Needs level 2 (now: 1)", ((UIToolTipTrigger)button.Tip!).Description);

        _level = 2;
        Locks.RefreshAll();
        Assert.Equal((true, 1, false, tip), (button.Enabled, button.Alpha, icon.Visible, button.Tip));

        guard.ResetContentId("gone");
        Assert.False(button.Visible);
        Locks.UnlockManually("gone");
        guard.ForceUpdateLockState();
        Assert.True(button.Visible);
    }

    [Fact]
    public void WhoSkipsTheLessonsHasDoneEveryStep()
    {
        _game.BeginFarm();

        Assert.True(new TutorialProgressUnlockCondition { RequiredProgressKey = "field.water" }.IsSatisfied(Locks));
    }

    public void Dispose() => _game.Dispose();

    static BuildingLevelUnlockCondition House(int level) => new() { RequiredBuildingType = EBuildingType.FarmHouse, RequiredLevel = level };

    static AnyTutorialCompletedUnlockCondition AnyOf(params string[] chapters) =>
        new() { TutorialRequirements = [.. chapters.Select(static id => new TutorialRequirement { RunnerId = id })] };

    void Use(params ContentLockConfig[] configs) => Locks.Initialize(configs, null, _ => _level, null, static id => id == "done", null);
}
