namespace SlimeFarm.Game.Tests.UI;

/// <summary>A panel without its line would only be missed by the player who asks for it.</summary>
[Collection("Loop")]
public sealed class PanelListTests
{
    [Fact]
    public void EveryPresenterHasALineAndCanBeMade()
    {
        using var game = new WholeGame();
        var written = typeof(PanelList).Assembly.GetTypes().Where(type => !type.IsAbstract && type.IsSubclassOf(typeof(UIPresenterBase)));

        var listed = PanelList.All.Values.Select(entry => entry.Create().GetType());

        Assert.Empty(written.Except(listed).Select(type => type.Name));
    }
}
