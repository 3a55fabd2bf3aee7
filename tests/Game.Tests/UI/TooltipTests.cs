using SkiaSharp;
using SlimeFarm.Playtest;

namespace SlimeFarm.Game.Tests.UI;

/// <summary>What tooltips show below their words.</summary>
[Collection("Loop")]
public sealed class TooltipTests
{
    [Fact]
    public void ACropTellsWhomItAttractsWithoutGivingStrangersAway()
    {
        using var game = new WholeGame();
        var stage = game.BeginFarm();
        var book = stage.Data.Player.Context.SlimeBook;
        var slimes = stage.Data.MasterData.ActorData.SlimeDataList;
        var known = slimes.First(slime => book.HasWithoutRarity(slime.guid));
        var finest = slimes.MaxBy(static slime => slime.StarGrade)!;
        var crop = new CropData { SlimeAppearanceWeight = new() { [known] = 5, [finest] = 1, [slimes.First(s => s != known)] = 0 } };

        var box = Hover(game, new UIToolTipCustomData(Crop: crop));
        Assert.True(box.PreferCrops.IsShown);
        Assert.Equal([null, known.icon], box.PreferCrops.Icons.Taken.Select(static icon => icon.Shown));

        Hover(game, new UIToolTipCustomData(Food: new FoodData(), Slime: known));
        Assert.Equal((false, false, true), (box.PreferCrops.IsShown, box.PreferFoods.IsShown, box.PreferSlime.IsShown));
        Assert.Empty(game.Player.Errors);
    }

    [Theory]
    [InlineData(600, 200)]
    [InlineData(20, 200)]
    [InlineData(20, 1040)]
    public void TheTipOfACardDoesNotCoverIt(float top, float height)
    {
        using var game = new WholeGame();
        game.BeginFarm();
        var card = Ui.Overlay.Add(new Card { Position = new Vector2(800, top), Size = new Vector2(150, height) });
        card.Tip = new UIToolTipTrigger("Title", "Words");
        game.Player.Step();

        game.Player.Point(card.ToScreen(card.Size * 0.8f));
        game.Player.Wait(0.6f);

        Assert.False(Ui.EnumerateVisible().OfType<Tooltip>().Single().ScreenBounds.IntersectsWith(card.ScreenBounds));
    }

    [Fact]
    public void APointerAtRestTellsNothingToWhoUsesKeys()
    {
        using var game = new WholeGame();
        game.BeginFarm();
        var button = Ui.Overlay.Add(new Pressable { Size = new Vector2(100), Clicked = static () => { } });
        var card = Ui.Overlay.Add(new Card { Position = new Vector2(800, 500), Size = new Vector2(150) });
        card.Tip = new UIToolTipTrigger("Title", "Words");
        game.Player.Step();
        game.Player.Point(card.ToScreen(card.Size / 2));
        game.Player.Wait(0.6f);
        Assert.Single(Ui.EnumerateVisible().OfType<Tooltip>());

        button.Focus();
        game.Player.Press(Key.Return);
        button.Visible = false; // as when a panel closes before another one opens
        game.Player.Wait(0.6f);
        Assert.Empty(Ui.EnumerateVisible().OfType<Tooltip>());
    }

    [Fact]
    public void ATipDoesNotMakeWayForWhatThePointerGoesThrough()
    {
        using var game = new WholeGame();
        game.BeginFarm();
        Ui.Overlay.Add(new Pressable { Solid = false, Position = new Vector2(950, 400), Size = new Vector2(600, 600) });
        var card = Ui.Overlay.Add(new Card { Position = new Vector2(800, 600), Size = new Vector2(150, 200) });
        card.Tip = new UIToolTipTrigger("Title", "Words");
        game.Player.Step();

        game.Player.Point(card.ToScreen(card.Size / 2));
        game.Player.Wait(0.6f);

        Assert.True(Ui.EnumerateVisible().OfType<Tooltip>().Single().ScreenBounds.Left > card.ScreenBounds.Right);
    }

    [Fact]
    public void ATipCoversNeitherThePagesHeadNorItsTabs()
    {
        using var game = new WholeGame();
        game.BeginFarm();
        Farms.Build(game.Player, "Decorations", -2.3f);
        Places.Press(game.Player, "Hud.Home", "OpenDecorations", "Decorations");
        var inUse = Ui.EnumerateVisible().OfType<CenterPanel>().Single().EnumerateAll()
            .Where(static control => control is { IsShown: true } and (Tab or GemCount or CloseButton)).ToArray();

        foreach (var cell in Ui.EnumerateVisible().OfType<UIShopDecoItem>().Take(6).ToArray())
        {
            game.Player.Point(cell.ToScreen(cell.Size / 2));
            game.Player.Wait(0.6f);
            var tip = Ui.EnumerateVisible().OfType<Tooltip>().Single().ScreenBounds;
            Assert.All(inUse, control => Assert.False(tip.IntersectsWith(control.ScreenBounds), $"{cell.Name} {control.Name}"));
        }
    }

    [Fact]
    public void TheTipOfADishStandsInOnePlaceWhereverThePointerIs()
    {
        using var game = new WholeGame();
        game.BeginFarm();
        Farms.Current.UI.TogglePanel(EUIPanel.BuildingRestaurant, Farms.Find("Restaurant"));
        game.Player.Wait(0.5f);
        var dish = Ui.EnumerateVisible().OfType<UIRestaurantFoodItem>().First();

        var (atPicture, atButton) = (TipAt(0.1f), TipAt(0.9f));
        Assert.Equal(atPicture, atButton);
        Assert.True(atPicture.Right < dish.ScreenBounds.Left);

        SKRect TipAt(float x)
        {
            game.Player.Point(Vector2.One);
            game.Player.Wait(0.5f);
            game.Player.Point(dish.ToScreen(dish.Size * new Vector2(x, 0.5f)));
            game.Player.Wait(0.6f);
            return Ui.EnumerateVisible().OfType<Tooltip>().Single().ScreenBounds;
        }
    }

    static UIToolTipSimple Hover(WholeGame game, UIToolTipCustomData data)
    {
        var owner = Ui.Overlay.Add(new Control { Anchors = Anchors.Fill, Tip = new UIToolTipTrigger("Title") { CustomData = data } });
        game.Player.Point(new Vector2(600, 400));
        game.Player.Wait(0.5f);
        owner.Remove();
        return Ui.EnumerateVisible().OfType<UIToolTipSimple>().Single();
    }
}
