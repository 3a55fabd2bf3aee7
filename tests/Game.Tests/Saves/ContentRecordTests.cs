using SlimeFarm.Game.Tests.Rules;
using SlimeFarm.Playtest;

namespace SlimeFarm.Game.Tests.Saves;

[Collection("Loop")]
public sealed class ContentRecordTests
{
    static readonly DailyGiftGroup Slime = new() { guid = "slime", SlimeRewards = { [PlayedFarm.Baby] = 1, [PlayedFarm.Grown] = 0 } };
    static readonly DailyGiftGroup Food = new() { guid = "food", MinAmount = 2, MaxAmount = 3, FoodRewards = { [PlayedFarm.Carrot] = 1 } };

    readonly PlayedFarm _farm = new(AddContent);

    GameStageDataContent Contents => _farm.Stage.Data.Contents.Context;

    [Fact]
    public void ASlimeBelongsToOneCompanyAndNoneSurvivesALoad()
    {
        var companies = Contents.SlimeCompanyController;
        Assert.True(companies.TryCreateNewCompany(1, out var company));
        Assert.True(companies.JoinToCompany(1, 2));
        Assert.False(companies.JoinToCompany(3, 2));
        Assert.False(companies.TryCreateNewCompany(2, out _));
        Assert.Equal([1, 2], company.MemberIds);
        Assert.Equal((true, false), (companies.LeaveFromCompany(2), companies.LeaveFromCompany(2)));

        Reload();

        Assert.True(Contents.SlimeCompanyController.TryCreateNewCompany(1, out company));
        Assert.Equal(2, company.CompanyId);
    }

    [Theory]
    [InlineData(ERarity.Common, 1)]
    [InlineData(ERarity.Rare, 5)]
    [InlineData(ERarity.Epic, 7)]
    [InlineData(ERarity.Mythic, 8)]
    public void TheRarerTheLeaderTheMoreItCanThinkOf(ERarity rarity, int actions)
    {
        var company = new Data_ContentSlimeCompany();
        var seen = new HashSet<Data_ContentSlimeCompany.EActionType>();
        for (var i = 0; i < 300; i++)
        {
            company.SetActionType(rarity);
            seen.Add(company.ActionType);
        }
        Assert.Equal(actions, seen.Count);
    }

    [Fact]
    public void TheFarmForgetsWhoLeftFirst()
    {
        var archive = Contents.SlimeLeavedController;
        var slimes = new[] { _farm.AddSlime(), _farm.AddSlime(x: 1) };
        for (var i = 0; i < archive.MaxCount - 1; i++)
            archive.DataInstanceDic[i] = new Data_ContentSlimeLeaved { Time = 10 + i };

        archive.Insert(slimes[0], 50, time: 500);
        archive.Insert(slimes[1], 70, time: 600);

        Assert.Equal((archive.MaxCount, false), (archive.DataInstanceDic.Count, archive.HasInstance(0)));
        archive.MaxCount = 40;
        Reload();
        archive = Contents.SlimeLeavedController;
        Assert.Equal((100, 1), (archive.MaxCount, archive.GetOldestInstanceId()));
        var left = archive.GetInstanceData(slimes[1].InstanceID)!;
        Assert.Equal((70, PlayedFarm.Baby.guid), (left.Price, left.SlimeDataGuid));
        Assert.IsType<StageActor_SlimeContext>(left.RestoreData.Payload);
    }

    [Fact]
    public void ADayKeepsItsGiftsAndAFullFarmGetsGemsForSlimes()
    {
        var gifts = Contents.DailyGiftController;
        var today = gifts.GetOrAddInstanceData(1)!;
        Assert.Equal(["food", "food", "slime"], today.Options.Select(gift => gift.GiftGroupGuid).Order());
        Assert.Contains(today.Options, gift => gift.SpecificSlimeGuid == PlayedFarm.Baby.guid);
        Assert.Contains(today.Options, gift => gift.Amount == 2 && gift.SpecificFoodGuid == PlayedFarm.Carrot.guid);
        today.SetClaimComplete();
        while (_farm.Logic.IsTakingNewActiveSlimeAvailable())
            _farm.AddSlime();

        Reload();

        Assert.True(Contents.DailyGiftController.GetOrAddInstanceData(1)!.IsClaimed);
        Assert.Contains(1500, Contents.DailyGiftController.GetOrAddInstanceData(2)!.Options.Select(gift => gift.Amount));
        Assert.Equal(["food"], Contents.DailyGiftController.GetOrAddInstanceData(7)!.Options.Select(gift => gift.GiftGroupGuid));
    }

    [Fact]
    public void OfTwoSlimesWithOneIdBothComeBack()
    {
        var (first, second) = (_farm.AddSlime(), _farm.AddSlime());
        var slimes = _farm.Stage.Data.Actors.Slimes.Length;
        PlayedFarm.Finish(() => _farm.Stage.Save(notiToUser: false));
        var (disk, path) = (Services.Get<IFiles>(), Witness.SlotFile(0));
        var save = SaveFile.Read(disk, path);
        var root = save.Get<GameStageDataSaveRoot>(StageSaveLoadManager.SaveRootKey);
        root.Actors.Single(saved => saved.InstanceId == second.InstanceID).InstanceId = first.InstanceID;
        save.Set(StageSaveLoadManager.SaveRootKey, root);
        save.Write(disk, path);

        _farm.Stage.DestroyStage();
        _farm.Enter();

        Assert.Equal(slimes, _farm.Stage.Data.Actors.Slimes.Length);
    }

    [Fact]
    public void WhatFallsOrIsBittenIntoIsSavedAsItWillLie()
    {
        var (falling, bitten) = (_farm.AddFood(0), _farm.AddFood(1));
        var place = new Vector2(2, 0);
        _farm.Stage.Effect.ShowStageObjectDropEffect(falling, place);
        bitten.Viewer.SetLocalScale(new Vector2(0.75f));

        Assert.NotEqual(place, falling.GetLocalPosition());
        Assert.Equal((place, Vector2.One), (Save(falling).LocalPosition, Save(bitten).Renderer_localScale));
        Tween.Complete(falling.Transform);
        Assert.Equal(place, falling.GetLocalPosition());

        static StagePropRestoreData Save(StagePropFood food)
        {
            var saved = new StagePropRestoreData();
            food.GetDataForRestore(saved);
            return saved;
        }
    }

    [Fact]
    public void BuildingsOpenWithTheFarmHouse()
    {
        var props = _farm.Stage.Data.Props;
        Assert.True(_farm.Stage.Data.MasterData.PropData.TryGetBuildingData(EBuildingType.Windmill, 1, out var windmill));

        Assert.Equal((false, true), (props.IsUnlockedBuilding(EBuildingType.Windmill), props.IsUnlockedBuilding(EBuildingType.Fence)));
        Assert.Equal((false, true), (props.IsUnlocked(windmill, farmhouseLevel: 1), props.IsUnlocked(windmill, farmhouseLevel: 3)));
        var both = new MultipleUnlockCondition { Conditions = [House(2), new BuildingLevelUnlockCondition { RequiredLevel = 9 }] };
        Assert.True(GameStageDataProps.IsUnlockConditionSatisfiedByFarmhouseLevel(both, 2));
        var one = new MultipleUnlockCondition { Logic = MultipleUnlockCondition.LogicType.Or, Conditions = [House(2), House(3)] };
        Assert.False(GameStageDataProps.IsUnlockConditionSatisfiedByFarmhouseLevel(one, 1));
    }

    static void AddContent()
    {
        var master = Services.Get<MasterData>();
        master.PropData.TryGetBuildingData(EBuildingType.Windmill, 1, out var windmill);
        var day = new DailyGiftPack { guid = "food", MaxGameDay = 5, DailyGiftGroups = [Food] };
        Record[] records =
        [
            day,
            new DailyGiftPack { guid = "food again", MaxGameDay = 5, DailyGiftGroups = [Food] },
            new DailyGiftPack { guid = "slime", DailyGiftGroups = [Slime] },
            new DailyGiftPack { guid = "off", IsEnabled = false, DailyGiftGroups = [Slime] },
            new DailyGiftData { guid = "day 7", DayIndex = 7, DailyGifts = [day] },
            new ContentLockConfig { guid = "lock", UnlockContentDataObject = windmill, UnlockCondition = House(2) },
        ];
        foreach (var record in records)
            master.Database.Add(record);
    }

    static BuildingLevelUnlockCondition House(int level) => new() { RequiredBuildingType = EBuildingType.FarmHouse, RequiredLevel = level };

    void Reload()
    {
        PlayedFarm.Finish(() => _farm.Stage.Save(notiToUser: false));
        _farm.Stage.DestroyStage();
        _farm.Enter();
    }
}
