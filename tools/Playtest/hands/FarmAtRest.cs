using static SlimeFarm.Data_BuildingSlimeMerge;

namespace SlimeFarm.Playtest;

/// <summary>Leads the farm out of whatever the player was doing, as he would himself, and says what does not end.</summary>
public sealed class FarmAtRest(Player player, Random random)
{
    /// <summary>A slow machine's: there are fewer of them, and nothing is skipped.</summary>
    const float Frame = 0.1f;

    /// <summary>Seconds that everything together may take: a merge is the longest.</summary>
    const float Patience = 90;

    /// <summary>Seconds of peace in which everybody must take up his life again.</summary>
    const float Calm = 8;

    /// <summary>Seconds after which a pressed key has done what it does.</summary>
    const float Pause = 0.6f;

    /// <summary>They are always there, or come and go by themselves.</summary>
    static readonly EUIPanel[] Harmless =
    [
        EUIPanel.WorldHUD, EUIPanel.GlobalHUD, EUIPanel.TooltipSimple, EUIPanel.SlimeDragging, EUIPanel.RewardEffect, EUIPanel.NotiBox,
        EUIPanel.NotiBoxWithNpc,
    ];

    static GameManagers Managers { get; } = new();

    static GameStage Farm => Farms.Current;

    static bool IsAsked => Managers.UI.IsShow(EUIPanel.DialogBox) || Managers.UI.IsShow(EUIPanel.MessageBox);

    /// <summary>What still goes on when a patient player has given up; nothing when the farm has come to rest.</summary>
    public string? Await()
    {
        for (var left = Patience; left > 0;)
        {
            if (FindUnrest() == null)
            {
                left -= Pass(Calm);
                if (FindUnrest() == null)
                    return null;
            }
            EndSomething();
            left -= Pass(Pause);
        }
        return FindUnrest();
    }

    /// <summary>A panel that is open, and that somebody has to close.</summary>
    public static string? FindPanel(EUIPanel except = EUIPanel.None)
    {
        foreach (var panel in PanelList.All.Keys)
        {
            if (panel != except && !Harmless.Contains(panel) && Managers.UI.IsShow(panel))
                return $"the panel {panel} stays";
        }
        return null;
    }

    /// <summary>Answers questions, however late, takes the gift of the day, and calls off all else.</summary>
    void EndSomething()
    {
        var answer = IsAsked && random.Next(3) > 0 ? "Ok" : $"Gift{random.Next(3)}";
        if (Ui.Find(answer) is { IsTouchable: true } button)
            player.Click(button.ToScreen(button.Size / 2));
        else
            player.Press(Key.Escape);
        Input.FeedPointer(Input.Pointer, inside: false);
    }

    float Pass(float seconds)
    {
        for (var time = 0f; time < seconds; time += Frame)
            player.Step(Frame);
        return seconds;
    }

    static string? FindUnrest() => FindPanel() ?? FindMode() ?? FindShow();

    static string? FindMode()
    {
        var (cursor, time, mode) = (Managers.Cursor, Managers.Time, Farm.Presenter.FSM);
        if (Ui.Find<UIWorldMenuBase>() is { } menu)
            return $"the menu {menu.GetType().Name} stays";
        if (!mode.Is<GameStagePresenterFSM_100_Play>())
            return $"the farm stays in the mode {mode.Current?.GetType().Name}";
        if (cursor.IsWorking)
            return $"the pointer goes on with {cursor.CursorInteraction.Type}";
        if (cursor.IsGlobalClickBlocked)
            return "the farm hears no clicks";
        if (Array.Exists([Ui.World, Ui.Main, Ui.Overlay], static canvas => !canvas.Touchable))
            return "the interface is locked";
        if (Array.Exists([Ui.World, Ui.Main, Ui.Overlay], static canvas => !canvas.Visible || canvas.Alpha < 1))
            return "the interface is hidden";
        return time.IsPaused || time.GetCustomTimeScale() != 1 || Clocks.Scaled.Scale != 1 ? "time stands still" : null;
    }

    /// <summary>Something that was paid or earned is not there yet.</summary>
    static string? FindShow()
    {
        var way = Farm.Logic.OnTheWay;
        if (way.Items.Count + way.Slimes.Count + way.Visits.Count > 0)
            return $"{string.Join(", ", [.. way.Items, .. way.Slimes, .. way.Visits])} never arrives";
        if (way.Evolving.Count > 0)
            return $"the evolution of #{way.Evolving.First()} does not end";
        var machines = Farm.Data.Contents.Context.SlimeMergeController.DataInstanceDic.Values;
        return machines.Any(static machine => machine.State is ESlimeMergeState.Ready or ESlimeMergeState.InMergeProgress)
            ? "a merge does not end"
            : null;
    }
}
