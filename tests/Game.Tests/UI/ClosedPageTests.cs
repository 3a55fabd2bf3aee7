using System.Reflection;
using SlimeFarm.Playtest;

namespace SlimeFarm.Game.Tests.UI;

/// <summary>A part on a tab that is not chosen is refreshed too, but never hidden: what it follows, it would follow for hours.</summary>
[Collection("Loop")]
public sealed class ClosedPageTests
{
    [Theory]
    [InlineData(EUIPanel.BuildingWindmill, "Fields.Shop")]
    [InlineData(EUIPanel.MobileMainShop, null)]
    public void NoPartOfAClosedPageFollowsTheFarm(EUIPanel page, string? tab)
    {
        using var game = new WholeGame();
        FullFarm.Begin(game.Player, slimes: 1);
        var (farm, contents) = (Farms.Current, Farms.Current.Data.Contents.Context);
        using (FrameLoop.Enter())
        {
            farm.UI.Show(page, Farms.Find("Windmill"));
            if (tab != null)
                ((Pressable)Ui.Find(tab)!).Click();
            farm.UI.ManagerUI.Refresh();
            farm.UI.ManagerUI.HideUI(page);
        }
        game.Player.Wait(1);

        object[] followed =
        [
            contents.FarmFieldController, .. contents.FarmFieldController.DataInstanceDic.Values,
            .. contents.MarketBuildingController.DataInstanceDic.Values, Farms.Find("Windmill").Inventory,
        ];
        Assert.Empty(followed.SelectMany(Listeners).OfType<Control>().Where(part => !part.IsShown).Select(part => part.GetType().Name));
    }

    static IEnumerable<object?> Listeners(object source) => source.GetType().GetFields(BindingFlags.Instance | BindingFlags.NonPublic)
        .SelectMany(field => (field.GetValue(source) as Delegate)?.GetInvocationList() ?? [])
        .Select(handler => handler.Target);
}
