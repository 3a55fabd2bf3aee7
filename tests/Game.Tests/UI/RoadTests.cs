using SlimeFarm.Playtest;
using static SlimeFarm.BM_UIPanelOpen.BM_UIPanelOpenEvent.EBM_UIPanelOpenActionType;

namespace SlimeFarm.Game.Tests.UI;

/// <summary>The ways from a button to a page, and from one page to the next.</summary>
[Collection("Loop")]
public sealed class RoadTests
{
    static ManagerUI Panels => Farms.Current.UI.ManagerUI;

    [Fact]
    public void ANumberOpensThePageOfItsBuildingUnlessThatIsStored()
    {
        using var game = new WholeGame();
        FullFarm.Begin(game.Player, slimes: 2);
        EUIPanel[] pages =
        [
            EUIPanel.StageActorSlimeMerge, EUIPanel.BuildingBungalow, EUIPanel.BuildingWindmill, EUIPanel.BuildingDecoration,
            EUIPanel.FarmHouseStaticstics, EUIPanel.BuildingCropsStand, EUIPanel.BuildingSlimeLaboratory, EUIPanel.BuildingRestaurant,
            EUIPanel.BuildingGarden, EUIPanel.BuildingGreenHouse, EUIPanel.BuildingHappyHouse, EUIPanel.BuildingRobotCleaner,
            EUIPanel.GameInfoSlimeLimit, EUIPanel.GameInfoBuildingMoveAndStore,
        ];
        foreach (var page in pages)
        {
            var shown = page == EUIPanel.BuildingHappyHouse ? EUIPanel.BuildingDogHouse : page;
            new BM_UIPanelOpen(page).Invoke();
            Assert.True(Panels.IsShow(shown), $"{page} opens");
            new BM_UIPanelOpen(page).Invoke(); // a double click
            Assert.True(Panels.IsShow(shown), $"{page} stays");
            game.Player.Wait(0.5f);
            new BM_UIPanelOpen(page).Invoke();
            Assert.False(Panels.IsShow(shown), $"{page} closes");
        }

        new BM_FacilityUninstall(EBuildingType.Garden).Invoke();
        new BM_FacilityUninstall(EBuildingType.SlimeLaboratory).Invoke();
        new BM_UIPanelOpen(EUIPanel.BuildingGarden).Invoke();
        Assert.False(Panels.IsShow(EUIPanel.BuildingGarden));
        new BM_UIPanelOpen(EUIPanel.BuildingSlimeLaboratory).Invoke();
        Assert.True(Panels.IsShow(EUIPanel.BuildingSlimeLaboratory));
        Assert.Empty(game.Player.Errors);
    }

    [Fact]
    public void APageIsOutOfSightWhileAnotherLiesOnItHoweverThatOneGoes()
    {
        using var game = new WholeGame();
        var ui = game.BeginFarm().UI;
        Press(game, "Hud.Options");
        var sheet = Ui.EnumerateVisible().OfType<CenterPanel>().Single().Parent!;
        Action[] closings =
        [
            () => game.Player.Press(Key.Escape), () => Ui.Main.Children.OfType<UIPanelMusicPlayerView>().Single().HideImmediately(),
        ];

        foreach (var close in closings)
        {
            ui.TogglePanel(EUIPanel.MusicPlayer);
            game.Player.Wait(0.5f);
            Assert.Equal(0, sheet.Alpha);
            close();
            game.Player.Wait(0.5f);
            Assert.Equal((true, 1), (sheet.IsShown, sheet.Alpha));
        }
    }

    [Fact]
    public void ASlimesCardLeadsToTheMergeMachineWithThatSlimeAndExplainsItselfWhileTheMachineIsStored()
    {
        using var game = new WholeGame();
        FullFarm.Begin(game.Player);
        game.Player.Wait(2);
        Farms.WelcomeNewSlimes();
        var slime = Farms.Current.Data.Actors.Slimes.Last(static slime => slime.SlimeData.IsMergeable);
        void PressMerge()
        {
            WorldMessageBroker.Publish(new ShowStageActorStat(slime, UseAnotherWindow: false));
            Press(game, "MergeSlime");
        }

        PressMerge();
        Assert.True(((Card)Ui.Find($"MergeLeft{slime.InstanceID}")!).IsSelected);

        Farms.Store("SlimeMerge");
        game.Player.Wait(0.5f);
        PressMerge();
        Assert.True(Panels.IsShow(EUIPanel.MessageBox));
    }

    [Fact]
    public void WhatFollowsAPanelHappensOnceAndNotAfterThePlayerHasTurnedAway()
    {
        using var game = new WholeGame();
        game.BeginFarm();
        var statisticsThenHelp = new BM_UIPanelOpen(EUIPanel.FarmHouseStaticstics)
        {
            UIPanelEvents = [new(EUIPanel.FarmHouseHelp, PanelOpen, EUIViewEventType.Hide)],
        };
        bool HelpFollows()
        {
            Panels.HideUI(EUIPanel.FarmHouseStaticstics);
            var follows = Panels.IsShow(EUIPanel.FarmHouseHelp);
            Panels.HideUI(EUIPanel.FarmHouseHelp);
            game.Player.Wait(0.5f);
            return follows;
        }

        statisticsThenHelp.Invoke();
        Assert.False(Panels.IsShow(EUIPanel.FarmHouseHelp));
        Assert.True(HelpFollows());

        new BM_UIPanelOpen(EUIPanel.FarmHouseStaticstics).Invoke();
        Assert.False(HelpFollows());

        statisticsThenHelp.Invoke();
        WorldMessageBroker.Publish(new StagePropMouseUp(Farms.Find("FarmHouse")));
        Assert.False(HelpFollows());
    }

    [Fact]
    public void ThePlacingBarLeadsToTheSeriesOfTriesAndHome()
    {
        using var game = new WholeGame();
        var farm = game.BeginFarm();
        Farms.AddGems(10_000);
        new BM_SlimeBuy(farm.Data.Actors.Slimes[0].SlimeData).Invoke();
        Press(game, "BuyOptions");
        Assert.True(Panels.IsShow(EUIPanel.SlimeBuyOption));
        Assert.False(farm.Managers.Cursor.IsWorking);

        Panels.HideUI(EUIPanel.SlimeBuyOption);
        farm.UI.ShowMobileMainSlimeFeed();
        farm.Logic.TryPurchaseFood(farm.Data.MasterData.FoodData.DataList.First(static food => food.IsPurchaseable));
        Press(game, "BackToFarm");
        Assert.False(farm.UI.IsMobilePageShown || farm.Managers.Cursor.IsWorking);
    }

    [Fact]
    public void ASlimeOutOfTheBungalowsShopStaysInTheHandAsLongAsThatIsOpen()
    {
        using var game = new WholeGame();
        FullFarm.Begin(game.Player, slimes: 1);
        var farm = Farms.Current;
        new BM_UIPanelOpen(EUIPanel.BuildingBungalow).Invoke();
        new BM_SlimeBuy(farm.Data.Actors.Slimes[0].SlimeData).Invoke();
        game.Player.Wait(2);
        Assert.True(farm.Managers.Cursor.IsWorking);

        Panels.HideUI(EUIPanel.BuildingBungalow);
        game.Player.Wait(1);
        Assert.False(farm.Managers.Cursor.IsWorking);
    }

    [Fact]
    public void TheBaitMenuStaysUntilThePointerHasLeftItAndRefusesADishThatHasRunOut()
    {
        using var game = new WholeGame();
        FullFarm.Begin(game.Player, slimes: 1);
        Farms.Find("Restaurant").Inventory.SetItemCount(EItemType.Food_Baguette, 0);
        game.Player.Click(Places.Find("SlimeTrap"));
        game.Player.Wait(3);

        Press(game, "Baguette");
        Assert.True(Farms.Find("SlimeTrap").Get<StagePropBuilding_SlimeTrap>()!.IsReadyForBait);

        game.Player.Point(new Vector2(640, 150));
        game.Player.Wait(1);
        Assert.NotNull(Ui.Find("Trap.NoBait"));
        game.Player.Wait(1);
        Assert.Null(Ui.Find("Trap.NoBait"));
    }

    [Fact]
    public void TheGiftOfTheDayWaitsForTheShowOfTheFarmHouseAndItsStory()
    {
        using var game = new WholeGame();
        var farm = game.BeginFarm();
        Farms.AddGems(100_000);
        Farms.LevelUp("FarmHouse");
        while (!farm.Presenter.FSM.Is<GameStagePresenterFSM_400_FarmUpgrade>())
            Press(game, Panels.IsShow(EUIPanel.DialogBox) ? "Ok" : "LevelUp");

        farm.UI.ShowMobileDailyGiftPanel(2).Forget("Offering a gift");
        Assert.True(game.Player.WaitUntil(() => Panels.IsShow(EUIPanel.FarmHouseLevelUpCutScene), 30));
        game.Player.Wait(8);
        Assert.False(Panels.IsShow(EUIPanel.MobileDailyGift));

        Panels.HideUI(EUIPanel.FarmHouseLevelUpCutScene);
        Assert.True(game.Player.WaitUntil(() => Panels.IsShow(EUIPanel.MobileDailyGift)));
    }

    [Fact]
    public void TheGiftOfTheDayWaitsForASweepButNotForEver()
    {
        using var game = new WholeGame();
        var farm = game.BeginFarm();
        farm.UI.ShowMobileDailyGiftPanel(2).Forget("Offering a gift");
        Sweep(20);
        Assert.False(Panels.IsShow(EUIPanel.MobileDailyGift));
        Sweep(60);
        Assert.True(Panels.IsShow(EUIPanel.MobileDailyGift));

        void Sweep(int seconds)
        {
            for (var i = 0; i < 10 * seconds; i++)
            {
                game.Player.Point(new Vector2(300 + i % 2 * 100, 300));
                game.Player.Wait(0.1f);
            }
        }
    }

    [Fact]
    public async Task ABannerWaitsForOpenPagesButNotForTheHud()
    {
        Task<bool> shown;
        using (var game = new WholeGame())
        {
            var farm = game.BeginFarm();
            farm.UI.ShowHelp();
            shown = farm.UI.ShowAchievementCompleted(farm.Data.MasterData.Database.GetDataList<AchievementData>()[0]);
            game.Player.Wait(5);
            Assert.False(Panels.IsShow(EUIPanel.AchievementUnlocked));

            Panels.HideUI(EUIPanel.FarmHouseHelp);
            Assert.True(game.Player.WaitUntil(() => shown.IsCompleted));
            Assert.True(Panels.IsShow(EUIPanel.AchievementUnlocked));
        }
        Assert.True(await shown);
    }

    [Fact]
    public void TheHiddenFrameMenuFollowsItsMessages()
    {
        using var game = new WholeGame();
        var window = game.BeginFarm().Data.Player.Context.Setting.WindowSystem;
        Assert.True(Panels.TryGetView<UIWorldHudView>(EUIPanel.WorldHUD, out var hud));
        var menu = hud.GOFrameModeMenu;
        var zoom = -1;
        using var listening = WorldMessageBroker.Receive<ChangeResolution>().Subscribe(message => zoom = message.Index);

        UIMessageBroker.Publish(new UIMsgDetectedEdgeStateChanged(true, default));
        game.Player.Wait(2);
        window.PixelPerUnit = 250;
        menu[BM_WorldHud.ECmdType.ZoomOut].Click();
        game.Player.Wait(2);
        Assert.Equal((3, true, false), (zoom, menu.Visible, menu.IsShown));
        game.Player.Wait(1.1f);
        Assert.False(menu.Visible);

        menu[BM_WorldHud.ECmdType.FrameModeOn].Click();
        Assert.Equal((true, false), (menu[BM_WorldHud.ECmdType.WidthUp].Visible, menu[BM_WorldHud.ECmdType.FrameModeOn].Visible));

        WorldMessageBroker.Publish(new ChangeWindowTransparent(0));
        Assert.Equal(0.05f, window.Transparent);
    }

    static void Press(WholeGame game, string name)
    {
        game.Player.Wait(1);
        game.Player.Click(Places.Find(name));
        game.Player.Wait(0.5f);
    }
}
