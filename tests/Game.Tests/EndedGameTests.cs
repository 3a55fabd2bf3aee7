using System.Runtime.CompilerServices;
using SlimeFarm.Playtest;

namespace SlimeFarm.Game.Tests;

/// <summary>Hundreds of games follow each other in the tests and in the playtest tool.</summary>
[Collection("Loop")]
public sealed class EndedGameTests
{
    [Fact]
    public void AGameThatIsOverIsForgottenWithItsPictures()
    {
        var (farm, picture) = Play();
        using var next = new WholeGame();
        GC.Collect();
        Assert.False(farm.IsAlive || picture.IsAlive);
    }

    [MethodImpl(MethodImplOptions.NoInlining)] // or the test itself would hold them
    static (WeakReference Farm, WeakReference Picture) Play()
    {
        using var game = new WholeGame();
        var farm = game.BeginFarm();
        game.Player.Point(Farms.ThingAt(0));
        game.Player.Draw();
        return (new WeakReference(farm), new WeakReference(Assets.Category("Slime")[0]));
    }
}
