using SlimeFarm.Playtest;

namespace SlimeFarm.Game.Tests.View;

/// <summary>The farm is lifted, and things stand in its depth: effects must begin where they are seen.</summary>
[Collection("Loop")]
public sealed class EffectPlaceTests
{
    [Fact]
    public void ASoldSlimeFloatsOffFromWhereItStoodAndAsLargeAsItWas()
    {
        using var game = new WholeGame();
        var farm = game.BeginFarm();
        var slime = farm.Data.Actors.Slimes[0];
        slime.BehaviorAI.StopAI();
        slime.SetLocalPosition(new Vector2(1, -1));
        game.Player.Wait(1);

        farm.Effect.ShowSellEffect(slime, static () => { });

        var twin = farm.View.Object.GetInChildren<Farewell>()!.Object.Children.Single(static part => part.Name == "Slime").Transform;
        var body = slime.Viewer.Stand;
        Assert.All(
            [Vector2.Zero, Vector2.One], point => Assert.InRange(Vector2.Distance(twin.ToWorld(point), body.ToWorld(point)), 0, 0.01f));
    }

    [Fact]
    public void APriceRisesFromTheBuildingAndNotFromTheLane()
    {
        using var game = new WholeGame();
        var farm = game.BeginFarm();
        var house = Farms.Find("FarmHouse");

        farm.Effect.ShowGemConsumeTextWithGem(house, 1234);
        game.Player.Step();

        var price = farm.View.Object.GetAllInChildren<StageText>().Single(static text => text.Text == "-1,234");
        Assert.True(price.Transform.Position.Y > house.GetWorldPosition().Y);
    }
}
