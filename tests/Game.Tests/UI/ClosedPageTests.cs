using System.Collections;
using System.Reflection;
using SlimeFarm.Playtest;

namespace SlimeFarm.Game.Tests.UI;

/// <summary>A part on a tab that is not chosen is refreshed too, but never hidden: what it follows, it would follow for hours.</summary>
[Collection("Loop")]
public sealed class ClosedPageTests
{
    const BindingFlags Own = BindingFlags.Instance | BindingFlags.NonPublic | BindingFlags.Public | BindingFlags.DeclaredOnly;

    [Fact]
    public void NoPartOfAClosedPageFollowsTheFarm()
    {
        using var game = new WholeGame();
        FullFarm.Begin(game.Player, slimes: 1);
        Farms.WelcomeNewSlimes(game.Player);
        foreach (var (page, open) in Measure.Panels)
        {
            using (FrameLoop.Enter())
            {
                open(Farms.Current.UI);
                OpenAllTabs(page);
                Farms.Current.UI.ManagerUI.Refresh();
                Farms.Current.UI.ManagerUI.HideUI(page);
            }
            game.Player.Wait(0.5f);
        }

        var followers = FindListeners(Farms.Current).ToArray();
        Assert.NotEmpty(followers);
        Assert.Empty(followers.Where(static part => !part.IsShown).Select(static part => part.GetType().Name).Distinct());
    }

    [Fact]
    public void EveryPageOfTheFarmIsOpenedHere()
    {
        using var game = new WholeGame();
        FullFarm.Begin(game.Player, slimes: 1);
        EUIPanel[] elsewhere = [EUIPanel.TitleSetting, EUIPanel.BuildingLuminarie, EUIPanel.SteamUGCReview]; // or nowhere in this edition
        var opened = Measure.Panels.Select(static page => page.Panel).Concat(elsewhere)
            .Select(static page => PanelList.All[page].Create().GetType()).ToHashSet();

        Faults.AssertNone(
            from page in PanelList.All
            where page.Value.ClosesWithEscape && page.Value.Canvas == Ui.Main && !opened.Contains(page.Value.Create().GetType())
            select $"{page.Key} has no line in Measure.Panels");
    }

    static void OpenAllTabs(EUIPanel page)
    {
        Farms.Current.UI.ManagerUI.TryGetView<UIViewBase>(page, out var view);
        foreach (var tabs in view!.EnumerateAll().OfType<TabBar>().ToArray())
            tabs.Tabs[^1].Click();
    }

    /// <summary>Every control that hears an event of something that belongs to the farm.</summary>
    static IEnumerable<Control> FindListeners(object farm)
    {
        var (seen, open) = (new HashSet<object>(ReferenceEqualityComparer.Instance) { farm }, new Stack<object>([farm]));
        while (open.TryPop(out var thing))
        {
            if (thing is Delegate handlers)
            {
                foreach (var listener in handlers.GetInvocationList().Select(static handler => handler.Target).OfType<Control>())
                    yield return listener;
                continue;
            }
            foreach (var next in Look(thing))
            {
                if (next is not (null or string or Control or Record or Type or Assembly) && seen.Add(next))
                    open.Push(next);
            }
        }
    }

    static IEnumerable<object?> Look(object thing)
    {
        foreach (var item in (thing as IDictionary)?.Values ?? thing as IEnumerable ?? Array.Empty<object>())
            yield return item;
        for (var type = thing.GetType(); type?.Namespace?.StartsWith(nameof(SlimeFarm)) == true; type = type.BaseType)
        {
            foreach (var field in type.GetFields(Own).Where(static field => !field.FieldType.IsPrimitive && !field.FieldType.IsPointer))
                yield return field.GetValue(thing);
        }
    }
}
