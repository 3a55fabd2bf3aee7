using SlimeFarm.Playtest;

namespace SlimeFarm.Game.Tests.Actors;

[Collection("Loop")]
public sealed class PassingThingsTests
{
    [Fact]
    public void TheBuffOfABuildingRunsOut()
    {
        using var game = new WholeGame();
        game.BeginFarm();
        var buffs = Farms.Find("FarmHouse").BuffController;
        buffs.ApplyBuff(new BuffData { guid = "song", Duration = 5 });

        game.Player.Wait(3);
        Assert.True(buffs.HasBuff("song"));
        game.Player.Wait(3);
        Assert.Empty(buffs.ActiveBuffs);
    }

    [Fact]
    public void ASecondIconEndsWithTheTimeOfTheFirst()
    {
        using var game = new WholeGame();
        game.BeginFarm();
        Farms.Current.Logic.CreateRobotCleaner(1).Forget("Hiring");
        game.Player.Wait(1);
        var bubble = Farms.Current.Logic.GetRobotCleaner("RobotCleaner")!.EmojiController;

        bubble.ShowGemIcon();
        game.Player.Wait(1);
        bubble.ShowGemIcon();
        game.Player.Wait(0.8f);
        Assert.True(bubble.Object.ActiveSelf);
        game.Player.Wait(0.4f);
        Assert.False(bubble.Object.ActiveSelf);
    }

    [Fact]
    public void APatThatCountsIsAnsweredAtOnce()
    {
        using var game = new WholeGame();
        var slime = game.BeginFarm().Data.Actors.Slimes[0];
        slime.Interaction.ShowEmote(EBehaviorType.Sleep);

        slime.OnMouseLeftDown();
        Assert.Equal("Emote/Pet", slime.EmojiController.Get<SpriteRenderer>()!.Sprite!.Key);

        game.Player.Wait(2.5f);
        slime.OnMouseLeftDown(); // too soon for another one
        Assert.False(slime.EmojiController.EmojiRendererEnabled);
    }
}
