using SlimeFarm.Game.Tests.Rules;

namespace SlimeFarm.Game.Tests.Buildings;

/// <summary>From the seed to the harvest.</summary>
[Collection("Loop")]
public sealed class FarmFieldTests
{
    readonly FieldFarm _farm = new();

    Data_FarmField Field => _farm.Stage.Data.Contents.Context.FarmFieldController.GetField(0)!;

    [Theory]
    [InlineData(new[] { 0f, 0, 0, 0 }, 1.5f, new[] { 0.75f, 0.75f, 0, 0 })]
    [InlineData(new[] { 0.9f, 0.2f }, 1f, new[] { 1f, 1f })]
    [InlineData(new[] { 1.25f, 0.5f }, 0.25f, new[] { 1.25f, 0.75f })]
    public void TheMostBackwardPlotGrowsFirst(float[] before, float plots, float[] after)
    {
        var field = new Data_FarmField { CropGuid = FieldFarm.Carrots.guid, Progress = [.. before] };
        if (before.Length == 4)
            field.GrowUp(plots / 2 * 3, 1, true); // in two steps: the second one finds another plot the lowest
        field.GrowUp(plots / (before.Length == 4 ? 2 : 1) * 3, 1, true);
        Assert.Equal(after, field.Progress.Select(plot => MathF.Round(plot, 4)));
    }

    [Theory]
    [InlineData(1, true, 1)]
    [InlineData(1, false, 0.85f)]
    [InlineData(5, true, 0.9f)]
    [InlineData(6, true, 0.5f)]
    public void ARipeCropAttractsSlimesOnce(int farmLevel, bool hasRoom, float meter)
    {
        var field = new Data_FarmField();
        field.SetCrop(FieldFarm.Carrots, 4);
        for (var second = 0; second < 20; second++)
            field.GrowUp(1, farmLevel, hasRoom);
        Assert.Equal((true, meter), (field.IsDone, MathF.Round(field.SlimeAppearanceRatio, 4)));
    }

    [Theory]
    [InlineData(EDayPhase.Normal, false, 8)]
    [InlineData(EDayPhase.Normal, true, 5)]
    [InlineData(EDayPhase.Evening, false, 24)]
    public void ACropTakesAsLongAsThePlayerWasTold(EDayPhase phase, bool isCropOfTheDay, int seconds)
    {
        _farm.Buy(FieldFarm.Field, 1);
        _farm.Player.InGameTime.DayProgress01 = phase == EDayPhase.Normal ? 0.3f : 0.65f;
        if (isCropOfTheDay)
            Field.TodayBuff = new() { BuffId = FieldFarm.EagerRoots.guid, CropId = [FieldFarm.Carrots.guid] };
        var fields = _farm.Stage.Data.Contents.Context.FarmFieldController;
        Assert.Equal(phase, _farm.Logic.DayNightSystemInstance.GetPhase());
        Assert.Equal(seconds, fields.GetYield(FieldFarm.Carrots, Field).Seconds, 0.01f);

        Field.SetCrop(FieldFarm.Carrots, 4);
        PlayedFarm.Do(() =>
        {
            for (var second = 1; second <= seconds; second++)
            {
                Assert.False(Field.IsDone);
                fields.OnTickSec_ForSlowUpdate(1);
            }
        });
        Assert.True(Field.IsDone);
    }

    [Fact]
    public void OneWateringIsEnough()
    {
        var field = new Data_FarmField();
        field.Watering(1);
        Assert.False(field.IsWatered);

        field.SetCrop(FieldFarm.Carrots, 4);
        field.Watering(1);
        var watered = field.Progress.ToArray();
        field.Watering(1);

        Assert.All(watered, plot => Assert.InRange(plot, 0.23f, 0.48f));
        Assert.Equal(watered, field.Progress);
    }

    [Fact]
    public void AllFieldsThatTheGemsLastForGetWaterAndTheGuideSpeaksOnce()
    {
        var fields = _farm.Stage.Data.Contents.Context.FarmFieldController;
        CropData[] crops = [FieldFarm.Melons, FieldFarm.Carrots, FieldFarm.Melons];
        for (var i = 0; i < crops.Length; i++)
            _farm.Buy(FieldFarm.Field, i / 2f);
        for (var i = 0; i < crops.Length; i++)
            fields.GetField(i)!.SetCrop(crops[i], 4);
        _farm.Player.Inventory.SetItemCount(EItemType.Gem, 7);
        var complaints = new List<string>();
        GameLocalization.OnAnyLookUp += Hear;

        PlayedFarm.Do(() => _farm.Logic.FarmFieldWatering(null, msgIsBulk: true));
        GameLocalization.OnAnyLookUp -= Hear;

        Assert.Equal([false, true, false], crops.Select((_, i) => fields.GetField(i)!.IsWatered));
        Assert.Equal(3, _farm.Gems);
        Assert.Single(complaints);

        void Hear(string table, string key)
        {
            if (key == "GemsMissing")
                complaints.Add(key);
        }
    }

    [Fact]
    public void TheHarvestFallsAndTheFieldIsReadyAgain()
    {
        _farm.Buy(FieldFarm.Field, 1);
        var field = Field;
        PlayedFarm.Do(() => _farm.Logic.FarmFieldPlantingProcess(field, FieldFarm.Carrots, msgIsBulk: false));
        PlayedFarm.PassUntil(() => field.IsDone);

        PlayedFarm.Do(() => _farm.Logic.FarmFieldHarvesting(field, msgIsBulk: false));
        PlayedFarm.Pass(5);

        Assert.True(field.IsEmpty());
        Assert.Equal(8, _farm.Count<StagePropFood>());
        Assert.Equal(2, _farm.Stage.Data.Actors.ActiveSlimeCount); // a wild one has come to the one that was there
    }

    [Fact]
    public void ACropThatIsHarvestedBeforeTheLastOneHasLeftTheBedFallsToo()
    {
        _farm.Buy(FieldFarm.Field, 1);
        for (var harvest = 0; harvest < 2; harvest++)
        {
            PlayedFarm.Do(() => Field.SetCrop(FieldFarm.Carrots, 4));
            PlayedFarm.Do(() => Field.GrowUp(60, 1, true));
            PlayedFarm.Do(() => _farm.Logic.FarmFieldHarvesting(Field, msgIsBulk: false));
        }
        PlayedFarm.Pass(3);
        Assert.Equal(16, _farm.Count<StagePropFood>());
    }

    [Fact]
    public void APromisedWildSlimeComesOnceWithAHarvestThatAttractsNobody()
    {
        _farm.Buy(FieldFarm.Field, 1);
        _farm.Logic.CreateWildSlimesNearPlayer(starGrade: 1);
        for (var harvest = 0; harvest < 2; harvest++)
        {
            PlayedFarm.Do(() => _farm.Logic.FarmFieldPlantingProcess(Field, FieldFarm.Carrots, msgIsBulk: false));
            PlayedFarm.PassUntil(() => Field.IsDone);
            Field.ResetSlimeAppearance();
            PlayedFarm.Do(() => _farm.Logic.FarmFieldHarvesting(Field, msgIsBulk: false));
            PlayedFarm.Pass(5);
            Assert.Equal(2, _farm.Stage.Data.Actors.ActiveSlimeCount);
        }
    }

    [Fact]
    public void ATirelessFieldPlantsItselfAsLongAsItMay()
    {
        _farm.Buy(FieldFarm.Field, 1);
        PlayedFarm.Do(() => _farm.Logic.FarmFieldPlantingProcess(Field, FieldFarm.Carrots, msgIsBulk: false));
        Field.AutomateRemains = 2;

        PlayedFarm.Pass(40);

        Assert.Equal((2, 0, true), (Field.HistoryPlotType.Count, Field.AutomateRemains, Field.IsEmpty()));
        Assert.Equal(1000 - 60 - 2 * 10, _farm.Gems);
    }

    [Fact]
    public void NothingIsPlantedOverAGrowingCrop()
    {
        _farm.Buy(FieldFarm.Field, 1);
        PlayedFarm.Do(() => _farm.Logic.FarmFieldPlantingProcess(Field, FieldFarm.Carrots, msgIsBulk: false));
        Field.GrowUp(60, 1, true);

        PlayedFarm.Do(() => _farm.Logic.FarmFieldPlantingProcess(Field, FieldFarm.Carrots, msgIsBulk: false));

        Assert.Equal((true, 1000 - 60 - 10), (Field.IsDone, _farm.Gems));
    }

    [Fact]
    public void CropsGrowWhileNobodyIsThere()
    {
        _farm.Buy(FieldFarm.Field, 1);
        PlayedFarm.Do(() => Field.SetCrop(FieldFarm.Carrots, 4));
        PlayedFarm.Do(() => _farm.Logic.ProcessOfflineTime(60));
        Assert.True(Field.IsDone);
    }

    [Fact]
    public void AFieldComesBackAsItWasLeft()
    {
        _farm.Buy(FieldFarm.Field, 1);
        PlayedFarm.Do(() => Field.SetCrop(FieldFarm.Carrots, 4));
        Field.GrowUp(1, 1, true);
        Field.TodayBuff.BuffId = "buff";
        var progress = Field.Progress.ToArray();

        _farm.ComeBack();

        Assert.Equal((FieldFarm.Carrots.guid, "buff", 0.5f), (Field.CropGuid, Field.TodayBuff.BuffId, Field.SlimeAppearanceRatio));
        Assert.All(Field.Progress.Zip(progress), plot => Assert.True(plot.First >= plot.Second));
        Assert.Equal([EItemType.Crop_Carrot], Field.HistoryPlotType);
    }

    [Fact]
    public void StoredFieldsKeepWhatTheyHaveAndCallForNothing()
    {
        var building = _farm.Buy(FieldFarm.Field, 1);
        var field = Field;
        Assert.True(_farm.Logic.HasFarmFieldEmpty());
        field.SetCrop(FieldFarm.Carrots, 4);
        field.GrowUp(60, 1, true);
        building.SetInstall(false);

        PlayedFarm.Do(() => _farm.Logic.FarmFieldHarvesting(null, msgIsBulk: true));

        Assert.True(field.IsDone);
        Assert.False(_farm.Logic.HasFarmFieldHarvest() || _farm.Logic.HasFarmFieldEmpty());
    }
}
