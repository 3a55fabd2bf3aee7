using SlimeFarm.Game.Tests.Rules;

namespace SlimeFarm.Game.Tests.UI;

/// <summary>The list of everybody who lives on the farm.</summary>
[Collection("Loop")]
public sealed class SlimeListTests
{
    readonly PlayedFarm _farm = new();

    [Fact]
    public void TheRichestComesFirstUntilTheOrderIsTurnedAndWhoWasSoldIsGone()
    {
        var (poor, rich, middling) = (_farm.AddSlime(), _farm.AddSlime(), _farm.AddSlime());
        poor.Inventory.SetItemCount(EItemType.Gem, 1);
        rich.Inventory.SetItemCount(EItemType.Gem, 100);
        middling.Inventory.SetItemCount(EItemType.Gem, 10);

        using var loop = FrameLoop.Enter();
        PlayedFarm.Pass(2);
        Services.Get<ManagerUI>().HideUI(EUIPanel.StageActorSlimeNew);
        _farm.Stage.Data.UISetting.UpdateSlimeSort(ESlimeSortingType.StoredGemAmount, ESlimeSortingOrder.Descending);
        _farm.Stage.UI.Show(EUIPanel.MobileMainSlime);
        Assert.Equal([rich, middling, poor], Shown(rich, middling, poor));

        PlayedFarm.Click("SortSlimes", "SlimeList.Rising", "Cancel");
        Assert.Equal([rich, middling, poor], Shown(rich, middling, poor));

        PlayedFarm.Click("SortSlimes", "SlimeList.Rising", "Ok");
        Assert.Equal([poor, middling, rich], Shown(rich, middling, poor));

        new BM_SlimeSell(middling).Invoke();
        Assert.Equal([poor, rich], Shown(rich, middling, poor));

        new BM_SlimeSell(middling).Invoke(); // it is still waving
        Assert.Equal(1, _farm.Stage.Data.Player.Context.Statistics.Get(EStatisticsType.SlimesSell));
    }

    /// <summary>Those of the slimes that are in the list, from its upper left.</summary>
    static StageActor_Slime[] Shown(params StageActor_Slime[] slimes)
    {
        PlayedFarm.Pass(1);
        return
        [
            .. slimes.Select(static slime => (Slime: slime, Ui.Find($"Slime{slime.InstanceID}")?.ScreenBounds))
                .Where(static cell => cell.ScreenBounds != null)
                .OrderBy(static cell => cell.ScreenBounds!.Value.Top).ThenBy(static cell => cell.ScreenBounds!.Value.Left)
                .Select(static cell => cell.Slime),
        ];
    }
}
