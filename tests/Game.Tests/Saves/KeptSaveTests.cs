using System.Globalization;
using SlimeFarm.Playtest;

namespace SlimeFarm.Game.Tests.Saves;

/// <summary>Saves that earlier versions wrote. The files in "kept" are never made anew.</summary>
[Collection("Loop")]
public sealed class KeptSaveTests : IDisposable
{
    readonly string _data = Directory.CreateTempSubdirectory().FullName;

    [Fact]
    public void AFullFarmOfVersion10LoadsWithEverythingOnIt()
    {
        using var game = Load("full-1.0");
        var farm = Farms.Current.Data;

        Assert.Equal(5, Farms.Current.GetLevel());
        Assert.Equal(15, farm.Props.GetPropsOfType<StagePropBuilding>().Count(building => building.BuildingType != EBuildingType.Fence));
        Assert.Equal(20, farm.Contents.Context.StageGroundSize); // its house is large
        Assert.Equal(6, farm.Props.GetPropsOfType<StagePropDecoration>().Count);
        Assert.Equal(21, farm.Actors.Slimes.Length);
        Assert.Equal(19, farm.Actors.ActiveSlimeCount);
        Assert.Equal(
            ["Buddy", "Happy", "RobotCleaner"], farm.Actors.GetActorsOfType<StageActor_Helper>().Select(h => h.Data.title).Order());
        Assert.NotEmpty(farm.Contents.Context.RestaurantController.GetInstanceData(Farms.Find("Restaurant").InstanceID)!.CookingSlotsList);
        Assert.True(farm.Props.GetSlimeLaboratoryEffectValue(ESlimeLabEffectType.Economy_GemGeneration) > 0);
        game.Player.Wait(10);
        Farms.ComeBack(game.Player);
        Assert.Empty(game.Player.Errors);
    }

    [Fact]
    public void AFarmOfVersion10GoesOnWithItsLessons()
    {
        using var game = Load("lessons-1.0");
        var pupil = new Pupil(game.Player, float.PositiveInfinity, "", false);
        Assert.False(pupil.IsTaught);

        for (var until = Clocks.Real.Now + Lessons.Patience; !pupil.IsTaught && Clocks.Real.Now < until;)
            pupil.Act();

        Assert.True(pupil.IsTaught, pupil.Describe());
        Assert.Empty(game.Player.Errors);
    }

    /// <summary>Saves hold numbers: what is put in front of these members makes every old farm another one.</summary>
    [Theory]
    [InlineData(EBuildingType.Library, 24)]
    [InlineData(EBehaviorType.Happy_CollectGem, 48)]
    [InlineData(EItemType.Crop_Peach, 1017)]
    [InlineData(EItemType.Food_Peach, 1517)]
    [InlineData(EItemType.Food_PineappleCake, 2027)]
    public void NewMembersComeAfterThoseThatSavesHold(Enum last, int number) =>
        Assert.Equal(number, Convert.ToInt32(last, CultureInfo.InvariantCulture));

    public void Dispose() => Directory.Delete(_data, recursive: true);

    WholeGame Load(string name)
    {
        var saves = Directory.CreateDirectory(Path.Combine(_data, "RUVSaves")).FullName;
        foreach (var file in Directory.GetFiles(Path.Combine(AppContext.BaseDirectory, "Saves", "kept", name, "RUVSaves")))
            File.Copy(file, Path.Combine(saves, Path.GetFileName(file)));
        var game = new WholeGame(_data);
        Farms.Load(game.Player, 0);
        return game;
    }
}
