using System.Text.Json;

namespace SlimeFarm.Game.Tests.State;

public sealed class SaveRootTests
{
    const string Key = "Root";

    const string Least =
        """
        {"Actors":[],"Props":[],"Contents":{"StageObjectInventory":{}},
         "Player":{"PlayerName":"Ann","Inventory":{"Items":{}},"SlimeBook":{"_caughtSlimes":[]}}}
        """;

    readonly MemoryFiles _disk = new();

    [Fact]
    public void AFarmComesBackRecordByRecord()
    {
        var root = new GameStageDataSaveRoot
        {
            Contents = new GameStageDataContent { StageGroundSize = 6 },
            Player = new GameStageDataPlayerContext { PlayerName = "Ann" },
            UISetting = new UISettingContext(),
            Props =
            [
                new StagePropRestoreData
                {
                    InstanceId = -7,
                    LocalPosition = new Vector2(1.5f, 0),
                    Payload = new StagePropBuilding.PropInstanceProperties(),
                },
            ],
            Actors = [new StageActorRestoreData { Items = { [EItemType.Gem] = 5 }, BehaviorAI_Plans = [new() { ["Eat"] = 0.1f }] }],
        };
        root.Contents.StageObjectInventory[-7] = new GameItemInventory { Items = { [EItemType.Crop_Carrot] = 3 } };
        root.UISetting.SetSlimeSoringSetting(new SlimeSortSetting(ESlimeSortingType.Type, ESlimeSortingOrder.Descending));
        root.UISetting.SetRestaurantMultipleRequest(10);
        root.Player.InGameTime.DayIndex = 4;
        root.Player.EventLog.AddLog(new PlayerEvent(EPlayerEventType.FacilityBuild) { BuildingType = EBuildingType.LogBench });
        root.Player.Statistics.Add(EStatisticsType.SlimesFed, 1L << 40);

        var back = SaveAndLoad(root);

        Assert.Equal((6, "Ann", 4), (back.Contents!.StageGroundSize, back.Player!.PlayerName, back.Player.InGameTime.DayIndex));
        Assert.Equal(3, back.Contents.StageObjectInventory[-7].GetItemCount(EItemType.Crop_Carrot));
        Assert.Equal(new SlimeSortSetting(ESlimeSortingType.Type, ESlimeSortingOrder.Descending), back.UISetting!.SlimeSort.Value);
        Assert.Equal(10, back.UISetting.RestaurantMultipleRequest.Value);
        Assert.Equal(EBuildingType.LogBench, Assert.Single(back.Player.EventLog.Logs).BuildingType);
        Assert.Equal(1L << 40, back.Player.Statistics.Get(EStatisticsType.SlimesFed));
        var prop = Assert.Single(back.Props);
        Assert.Equal((-7, new Vector2(1.5f, 0)), (prop.InstanceId, prop.LocalPosition));
        Assert.IsType<StagePropBuilding.PropInstanceProperties>(prop.Payload);
        var actor = Assert.Single(back.Actors);
        Assert.Equal((5, 0.1f), (actor.Items[EItemType.Gem], actor.BehaviorAI_Plans[0]["Eat"]));
    }

    [Fact]
    public void WhatAnOldSaveLacksBeginsAnew()
    {
        var back = Read(Least);

        Assert.Equal((0, null), (back.Props.Count, back.UISetting));
        Assert.Equal(("Ann", 1, 0), (back.Player!.PlayerName, back.Player.InGameTime.DayIndex, back.Player.EventLog.Logs.Count));
    }

    [Theory]
    [InlineData("\"Props\"", "\"Things\"")]
    [InlineData("\"Actors\":[]", "\"Actors\":null")]
    [InlineData("\"Actors\":[]", "\"Actors\":[null]")]
    [InlineData("\"Inventory\"", "\"Bag\"")]
    [InlineData("\"Items\":{}", "\"Items\":{\"gem\":1}")]
    [InlineData("\"PlayerName\":\"Ann\"", "\"Setting\":null")]
    [InlineData("Slimes\":[]", "Slimes\":[[{\"rarity\":0},{}]]")]
    public void WhatNoVersionWroteIsDamage(string whole, string changed) =>
        Assert.Throws<SaveFileException>(() => Read(Least.Replace(whole, changed)));

    static GameStageDataSaveRoot Read(string json)
    {
        var file = new SaveFile();
        file.Set(Key, JsonDocument.Parse(json).RootElement);
        return file.Get<GameStageDataSaveRoot>(Key);
    }

    GameStageDataSaveRoot SaveAndLoad(GameStageDataSaveRoot root)
    {
        var file = new SaveFile();
        file.Set(Key, root);
        file.Write(_disk, "slot");
        return SaveFile.Read(_disk, "slot").Get<GameStageDataSaveRoot>(Key);
    }
}
