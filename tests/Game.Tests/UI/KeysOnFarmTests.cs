using SlimeFarm.Game.Tests.Rules;

namespace SlimeFarm.Game.Tests.UI;

/// <summary>The farm in the hands of somebody who leaves the pointer alone.</summary>
[Collection("Loop")]
public sealed class KeysOnFarmTests
{
    readonly PlayedFarm _farm = new();
    readonly FarmFocus _focus;

    public KeysOnFarmTests()
    {
        PlayedFarm.PutCardAway();
        _focus = Ui.Find<FarmFocus>()!;
        _focus.Focus();
    }

    static ManagerUI Panels => Services.Get<ManagerUI>();

    [Fact]
    public void EnterOpensABuildingEvenWhileThePointerRestsOnAButton()
    {
        var button = Ui.Find("Hud.Shop")!;
        Input.FeedPointer(button.ToScreen(button.Size / 2));
        _focus.Choose(_farm.Find(EBuildingType.Windmill));

        PlayedFarm.Press(Key.Return);
        Assert.True(Panels.IsShow(EUIPanel.BuildingWindmill));
    }

    [Fact]
    public void AMenuWaitsForTheKeysAndEscapeGoesBackStepByStep()
    {
        _focus.Choose(_farm.Find(EBuildingType.Windmill));
        PlayedFarm.Press(Key.Space);
        PlayedFarm.Pass(3);
        Assert.Equal("FarmHouse.Move", Ui.Focused?.Name);
        Assert.False(Panels.IsShow(EUIPanel.BuildingWindmill));

        PlayedFarm.Press(Key.Escape);
        Assert.Null(Ui.Find("FarmHouse.Move"));
        Assert.True(_focus.ShowsFocus);

        PlayedFarm.Press(Key.Escape);
        Assert.Null(Ui.Focused);
    }

    [Fact]
    public void FoodThatIsGatheredHandsTheFocusToItsNeighbour()
    {
        var (first, second) = (_farm.AddFood(1.6f), _farm.AddFood(1.9f));
        _focus.Choose(first);

        PlayedFarm.Press(Key.Return);
        PlayedFarm.Pass(1);
        Assert.Equal(1, _farm.Find(EBuildingType.Windmill).Inventory.GetItemCount(EItemType.Food_Carrot));
        Assert.Same(second, _focus.Thing);
    }

    [Fact]
    public void WhatIsGatheredHandsTheFocusToNothingThatIsForSale()
    {
        _focus.Choose(_farm.AddFood(_farm.Find(EBuildingType.Fence).GetLocalPosition().X));

        PlayedFarm.Press(Key.Return);
        PlayedFarm.Pass(1);
        Assert.NotEqual(EBuildingType.Fence, (_focus.Thing as StagePropBuilding)?.BuildingType);
    }

    [Theory]
    [InlineData(0.5f)]
    [InlineData(0)] // who goes on for so long means it
    public void WhoGathersWithEnterAfterEnterOpensNoBuilding(float pause)
    {
        var windmill = _farm.Find(EBuildingType.Windmill);
        _focus.Choose(_farm.AddFood(windmill.GetLocalPosition().X));
        for (var presses = 0; presses < 5; presses++)
            PlayedFarm.Press(Key.Return);
        Assert.Equal((windmill, false), (_focus.Thing, Panels.IsShow(EUIPanel.BuildingWindmill)));

        PlayedFarm.Pass(pause);
        PlayedFarm.Press(Key.Return);
        Assert.True(Panels.IsShow(EUIPanel.BuildingWindmill));
    }

    [Fact]
    public void UpAndDownPassByEverythingButBuildingsAndTheLandSaysWhatItCosts()
    {
        var (food, windmill) = (_farm.AddFood(-0.5f), _farm.Find(EBuildingType.Windmill));
        _focus.Choose(windmill);
        PlayedFarm.Press(Key.RightArrow);
        Assert.Same(food, _focus.Thing);

        PlayedFarm.Press(Key.DownArrow);
        Assert.Same(_farm.Find(EBuildingType.FarmHouse), _focus.Thing);
        PlayedFarm.Press(Key.UpArrow);
        Assert.Same(windmill, _focus.Thing);

        PlayedFarm.Press(Key.UpArrow);
        Assert.Equal(EBuildingType.Fence, (_focus.Thing as StagePropBuilding)?.BuildingType);
        Assert.Contains(_focus.EnumerateAll().OfType<Text>(), static text => text.Value.Contains("30"));
    }

    [Theory]
    [InlineData(Key.Escape)]
    [InlineData(Key.Return)]
    public void TheHiddenInterfaceComesBack(Key key)
    {
        ((Pressable)Ui.Find("Hud.HideInterface")!).Focus();
        PlayedFarm.Press(Key.Return);
        Assert.Null(Ui.Find("Hud.Shop"));

        PlayedFarm.Press(key);
        PlayedFarm.Pass(1);
        Assert.True(((Pressable)Ui.Find("Hud.Shop")!).IsInReach);
        Assert.True(_focus.IsInReach);
    }
}
