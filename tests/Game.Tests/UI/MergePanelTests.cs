using SlimeFarm.Game.Tests.Buildings;
using SlimeFarm.Game.Tests.Rules;

namespace SlimeFarm.Game.Tests.UI;

/// <summary>Choosing two slimes for the merge machine.</summary>
[Collection("Loop")]
public sealed class MergePanelTests
{
    readonly SlimeHouses _farm = new();

    [Fact]
    public void TwoGrownUpsWithEqualStarsAreSentIntoTheMachine()
    {
        var machine = _farm.Build(EBuildingType.SlimeMerge);
        var (baby, left, right, brighter) =
            (_farm.AddSlime(), _farm.AddSlime(PlayedFarm.Grown), _farm.AddSlime(SlimeHouses.Stranger), _farm.AddSlime(SlimeHouses.Adult));

        using var loop = FrameLoop.Enter();
        WorldMessageBroker.Publish(new StagePropMouseUp(machine));
        PlayedFarm.Pass(1);
        Assert.Null(Ui.Find($"MergeLeft{baby.InstanceID}"));
        Assert.Null(Ui.Find($"MergeLeft{brighter.InstanceID}")); // nothing shines brighter
        Assert.Null(Ui.Find($"MergeRight{right.InstanceID}"));

        Click($"MergeLeft{left.InstanceID}");
        Assert.Null(Ui.Find($"MergeRight{left.InstanceID}"));
        Assert.False(Ui.Find("Merge")!.IsEnabled);

        Click($"MergeRight{right.InstanceID}");
        Click("Merge");
        var merge = _farm.Contents.SlimeMergeController.GetInstanceData(machine.InstanceID)!;
        Assert.Equal((left.InstanceID, right.InstanceID), (merge.LeftSlimeId, merge.RightSlimeId));
    }

    [Fact]
    public void AClickInTheFirstListChoosesAnewAndTheChancesStandStill()
    {
        var machine = _farm.Build(EBuildingType.SlimeMerge);
        var (left, twin, stranger) =
            (_farm.AddSlime(PlayedFarm.Grown), _farm.AddSlime(PlayedFarm.Grown), _farm.AddSlime(SlimeHouses.Stranger));
        using var loop = FrameLoop.Enter();
        WorldMessageBroker.Publish(new StagePropMouseUp(machine));
        PlayedFarm.Pass(1);
        Click($"MergeLeft{left.InstanceID}");
        Click($"MergeLeft{twin.InstanceID}");
        Assert.False(Ui.Find("Merge")!.IsEnabled);
        Click($"MergeRight{left.InstanceID}");
        Assert.True(Ui.Find("Merge")!.IsEnabled);
        var chances = Chances();

        left.Status.Mood.Set(EMoodType.Happy, 1);
        _farm.Stage.UI.Refresh();
        Assert.Equal(chances, Chances());

        Click($"MergeLeft{stranger.InstanceID}");
        Assert.False(Ui.Find("Merge")!.IsEnabled);

        static string Chances() => string.Join(
            ' ', Ui.EnumerateVisible().OfType<Text>().Select(static text => text.Value).Where(static text => text.EndsWith('%')));
    }

    static void Click(string name)
    {
        ((Pressable)Ui.Find(name)!).Click();
        PlayedFarm.Pass(0.5f);
    }
}
