namespace SlimeFarm;

/// <summary>A building of the next level takes the place of an old one, with its name, its id and everything that it remembers.</summary>
public sealed partial class GameStageLogic
{
    /// <summary>The first building of a kind, stored or not.</summary>
    public async Task<bool> TryFacilityLevelUp(EBuildingType type)
    {
        if (Data.Props.TryGetFirst(type, out var building))
            return await TryFacilityLevelUp(building);
        RefreshContentLock();
        return false;
    }

    /// <summary>Asks the player, takes the gems and builds; false when nothing came of it.</summary>
    public async Task<bool> TryFacilityLevelUp(StagePropBuilding oldBuilding)
    {
        if (!await ShowWholeFarm() || !await UI.ShowBuildingLevelUpPanel(oldBuilding) || !oldBuilding.IsValid)
            return false;
        if (oldBuilding.BuildingData.BuildingDataOfNextLevel is not { } nextLevel)
        {
            UI.NpcNoti.AlreadyMaxLevel();
            return false;
        }
        var price = oldBuilding.BuildingData.BuildingLevelUpCost;
        var question = GetPriceQuestion($"FarmHouseLevelUpQuestion{Rng.Shared.Range(0, 2)}", price);
        return await AskAndBuy(oldBuilding, question, price, () => oldBuilding.IsValid, () => LevelUp(oldBuilding, nextLevel, price));
    }

    async Task<bool> LevelUp(StagePropBuilding oldBuilding, BuildingData nextLevel, int price)
    {
        var thanks = oldBuilding.BuildingType == EBuildingType.FarmHouse ? GetThanksForLargerHouse().Sum(static one => one.Gems) : 0;
        StagePropBuilding? successor;
        using (OnTheWay.Carry(EItemType.Gem, thanks)) // until the show takes them over
            successor = await CreateSuccessor(oldBuilding, nextLevel);
        if (successor == null)
            return false;
        UI.ManagerUI.HideUI(EUIPanel.FarmHouseFacility); // the player should see it grow
        PublishTutorialEvent(TutorialEventType.BuildingLevelUp, oldBuilding);
        Player.Statistics.AddFarmHouseUpgraded(1);
        Player.EventLog.AddLog(new PlayerEvent(EPlayerEventType.FacilityLevelup) { BuildingType = successor.BuildingType });
        await Exchange(oldBuilding, successor, price);
        return true;
    }

    /// <summary>What each slime in the yard gives when the farm house grows.</summary>
    public IEnumerable<(StageActor_Slime Slime, int Gems)> GetThanksForLargerHouse() => Data.Actors.Slimes
        .Where(static slime => slime.IsValid && !slime.Context.IsLeaved && !slime.Context.IsInBungalow)
        .Select(static slime => (slime, slime.GetPriceSellByGem() * slime.ENV.FarmLevelUpBonusMultiple));

    /// <summary>The land that has come with a farm house by the time that it is of this level.</summary>
    public static int GetLandWithHouse(int level) => level switch { < 3 => 0, 3 => 1, 4 => 2, 5 => 4, _ => 6 };

    /// <summary>The land that comes with a larger house. It takes nothing away from what is for sale.</summary>
    public void GroundSizeUpForFarmUpgrade(int size)
    {
        Data.Contents.Context.StageGroundSizeMax += size;
        GroundSizeUp(size);
        UI.ShowGameInfoPanel(GameStageDataPlayer_GameInfo.EGameInfo.ScreenScrollInfo).Forget("Explaining the wider ground");
    }

    /// <summary>Nobody should miss the show because he has hidden a part of the farm.</summary>
    async Task<bool> ShowWholeFarm()
    {
        var setting = Player.Setting;
        if (setting.ShowBuildings)
            return true;
        if (!await UI.ShowOkCancelMessage(GameLocalization.GetDefault("HideAlertUnableToFarmLevelUp")))
            return false;
        setting.ShowBackgrounds = setting.ShowSlimes = setting.ShowBuildings = setting.ShowDecos = setting.ShowGems = true;
        UIMessageBroker.Publish(new UIMsgSettingGameOptionChanged());
        UI.Refresh();
        return true;
    }

    /// <summary>Stands there unseen, and already carries on the old one's life.</summary>
    Task<StagePropBuilding?> CreateSuccessor(StagePropBuilding oldBuilding, BuildingData nextLevel)
    {
        var life = new StagePropRestoreData();
        oldBuilding.GetDataForRestore(life);
        var roots = Presenter.Creator.Create(nextLevel, 1, oldBuilding.GetLocalPosition(), new Vector2(Unseen), clampPositionInMap: false);
        roots[0].Restore(life);
        roots[0].OnCreated += _ => ApplyFarmLevel(oldBuilding.BuildingData.BuildingLevel); // no save has the house without its ground
        return roots.WaitForFirst<StagePropBuilding>(StageToken);
    }

    /// <summary>The old building shrinks into the ground, the new one grows out of it. A farm house has a show of its own.</summary>
    async Task Exchange(StagePropBuilding oldBuilding, StagePropBuilding successor, int price)
    {
        PlayConstruction(successor.BuildingData);
        if (successor.BuildingType == EBuildingType.FarmHouse)
        {
            Effect.ShowGemConsumeTextWithGem(oldBuilding, price);
            Presenter.FSM.ShowFarmUpgrade(oldBuilding, successor);
            return;
        }
        await GameStageEffect.SinkIntoGround(oldBuilding).Finished(StageToken);
        Effect.ShowGemConsumeTextWithGem(oldBuilding, price);
        oldBuilding.Despawn();
        await Effect.RiseFromGround(successor).Finished(StageToken);
        Effect.ShowNotiBox(successor, GameLocalization.GetNpcNoti("LevelUpSuccess"));
    }

    /// <summary>What a larger farm gets beyond its house.</summary>
    void ApplyFarmLevel(int oldLevel)
    {
        if (oldLevel == 1)
            FarmFields.RefreshBuffs(forceTier: 1);
        if (GetLandWithHouse(oldLevel + 1) - GetLandWithHouse(oldLevel) is > 0 and var land)
            GroundSizeUpForFarmUpgrade(land);
    }
}
