/*
 * Carries out what a lesson does to the screen, the input, the sound and the time. The base
 * RunAsync checks the token, calls Perform and logs what it throws, so a failed action does not
 * hold up the lesson; Perform calls Run unless it is overridden. Actions that wait override
 * Perform, short ones override Run, and a few replace RunAsync itself and so go without that
 * logging. They reach the game through the context, services and the target registry.
 */
namespace SlimeFarm;

public abstract partial class TutorialAction
{
    /// <summary>The next action begins when this one has completed, well or not.</summary>
    public virtual async Task RunAsync(TutorialContext ctx, CancellationToken token)
    {
        try
        {
            token.ThrowIfCancellationRequested();
            await Perform(ctx, token);
        }
        catch (Exception e)
        {
            // Cancellation ends here too, so the caller cannot tell it from success and has to
            // look at its token, as the controller does.
            Log.Exception(e, $"{GetType().Name} of the lesson '{ctx.CurrentStep?.ProgressKey}' failed");
        }
    }

    protected virtual Task Perform(TutorialContext ctx, CancellationToken token)
    {
        Run(ctx);
        return Task.CompletedTask;
    }

    /// <summary>For actions that are over at once.</summary>
    protected virtual void Run(TutorialContext ctx) { }
}

public sealed partial class ShowFingerAction
{
    protected override async Task Perform(TutorialContext ctx, CancellationToken token)
    {
        var step = ctx.CurrentStep ?? new TutorialStep();
        var uiId = TargetUIId.Length > 0 ? TargetUIId : step.TargetUiId;
        var worldId = TargetWorldId.Length > 0 ? TargetWorldId : step.TargetWorldId;
        var targetId = worldId.Length > 0 ? worldId : uiId;
        // With both kinds of target the finger aims at the world one and the other ends the way:
        // world "barn" and ui "ok" give target "barn" and a way ending in "ok". The list is new,
        // so the step's own does not grow.
        List<TutorialWaypoint> way = worldId.Length > 0 && uiId.Length > 0 ? [.. step.Way, new() { TargetId = uiId }] : step.Way;
        if (targetId.Length == 0 && way.Count == 0)
            return;
        var text = DescriptionLocalized.IsEmpty ? step.DescriptionLocalized : DescriptionLocalized;
        if (ShowFinger)
            ctx.Presenter.ShowFinger(targetId, text, ShowLeftClick, ShowRightClick);
        if (ShowHighlight)
            ctx.Presenter.ShowHighlight(targetId, text);
        // After the finger, because ShowFinger takes away all that was shown before, the way
        // included.
        ctx.Presenter.ShowWay(way);
        // Here the step goes before the action, the other way round than with targets and text.
        var face = step.NpcPortraitImageType;
        ctx.Presenter.ShowNpc(face != UINpcPortraitImage.EType.None ? face : NpcPortraitImageType);
        if (WaitForTarget)
            await WaitForTargetAsync([.. way.Select(static point => point.TargetId), targetId], token);
    }

    /// <summary>As soon as the player can do anything on the way, the step has to listen.</summary>
    async Task WaitForTargetAsync(string[] ids, CancellationToken token)
    {
        // MaxWaitTime is in seconds, CheckInterval in milliseconds: 100 waits 0.1 seconds between
        // looks, 0 or less waits 1 ms. One registered id is enough, and running out of time is no
        // error.
        var until = Clocks.Real.Now + MaxWaitTime;
        while (Clocks.Real.Now < until && ids.All(static id => TutorialTargetRegistry.GetTargetGameObject(id) == null))
            await Clocks.Real.Delay(Math.Max(1, CheckInterval) / 1000f, token);
    }
}

public sealed partial class HideFingerAction
{
    public override Task RunAsync(TutorialContext ctx, CancellationToken token)
    {
        ctx.Presenter.HideFinger();
        ctx.Presenter.HideHighlight();
        return Task.CompletedTask;
    }
}

public abstract partial class ShowBoxAction
{
    /// <summary>Until the box has come to rest.</summary>
    const float OpeningSeconds = 0.2f;

    protected override async Task Perform(TutorialContext ctx, CancellationToken token)
    {
        var step = ctx.CurrentStep!;
        await Wait.NextFrame(token);
        // A box that is waited for belongs to a step with an ImmediateCondition, one that is only
        // shown to a step with another condition. A mismatch is logged, and the box opens all the
        // same.
        if ((Mode == WaitMode.WaitForClose) != (step.CompleteCondition is ImmediateCondition))
            Log.Warning($"The box of the lesson '{step.ProgressKey}' is {Mode}: either the box is waited for or the step's condition.");
        // Not awaited yet, since the finger has to be set while the box is open.
        var answer = Open(
            ctx.Query, Or(MessageLocalized, "Message"), Or(OkButtonTextLocalized, "ok"), Or(CancelButtonTextLocalized, "cancel"), token);
        if (ShowFingerOnButton && step.TargetUiId.Length > 0)
        {
            if (Mode == WaitMode.WaitForClose) // otherwise the step must be listening before the box can be answered
                await Clocks.Real.Delay(OpeningSeconds, token);
            ctx.Presenter.ShowFinger(step.TargetUiId, default, showLeftClick: false, showRightClick: false);
        }
        // Leaves box and finger standing, so that the step can go on to its condition.
        if (Mode == WaitMode.ShowOnly)
            return;
        // The answer itself is dropped: OK and cancel both let the lesson go on.
        await answer;
        await Wait.NextFrame(token);
        if (ShowFingerOnButton)
            ctx.Presenter.HideFinger();
    }

    protected abstract Task<bool> Open(ITutorialQuery query, string message, string ok, string cancel, CancellationToken token);

    protected static string Or(LocalizedString text, string usualKey) =>
        text.GetLocalizedStringOrDefault(GameLocalization.GetDefault(usualKey));
}

public sealed partial class ShowDialogBoxAction
{
    /// <summary>
    /// Types other than OkOnly get both buttons. The title is passed as it is, while the message
    /// box has a default for its own.
    /// </summary>
    protected override Task<bool> Open(ITutorialQuery query, string message, string ok, string cancel, CancellationToken token) =>
        query.ShowDialogBoxAsync(
            Type == DialogBoxType.OkOnly ? EDialogBoxType.OkOnly : EDialogBoxType.OkCancel, NpcPortraitType, message,
            title, ok, cancel, token);
}

public sealed partial class ShowMessageBoxAction
{
    protected override Task<bool> Open(ITutorialQuery query, string message, string ok, string cancel, CancellationToken token) =>
        query.ShowMessageBoxAsync(
            Type == MessageBoxType.OkOnly ? EMessageBoxType.OkOnly : EMessageBoxType.OkCancel, message,
            Or(TitleLocalized, "InformationTitleInfo"), ok, cancel, token);
}

public sealed partial class ShowPanelAction
{
    protected override void Run(TutorialContext ctx)
    {
        if (PanelType == EUIPanel.None)
            Log.Warning("[ShowPanelAction] PanelType is None");
        else
            ctx.Query.ShowPanel(PanelType, [.. CustomParameters]);
    }
}

public sealed partial class HidePanelAction
{
    protected override void Run(TutorialContext ctx)
    {
        if (PanelType == EUIPanel.None)
            Log.Warning("[HidePanelAction] PanelType is None");
        else
            ctx.Query.HidePanel(PanelType);
    }
}

public sealed partial class LockInputAction
{
    public bool UseAllowedIds => Lock && Mode == TutorialInputMode.AllowOnlyIds;

    public override Task RunAsync(TutorialContext ctx, CancellationToken token)
    {
        // Emptied first, so that nothing of an earlier lock remains; with Lock off, that is the
        // whole action.
        ctx.InputGate.Clear();
        if (!Lock)
            return Task.CompletedTask;
        ctx.InputGate.SetMode(Mode);
        // Allowed a and b with the step target c give a, b, c; without a step only a and b.
        if (UseAllowedIds)
            ctx.InputGate.SetAllowedIds(IncludeStepTarget && ctx.CurrentStep is { } step ? [.. AllowedIds, .. step.TargetIds] : AllowedIds);
        ctx.InputGate.SetAllowedEventTypes(AllowEventTypes);
        return Task.CompletedTask;
    }
}

public sealed partial class SetWorldMenuTutorialModeAction
{
    public override Task RunAsync(TutorialContext ctx, CancellationToken token)
    {
        token.ThrowIfCancellationRequested();
        // An empty id means all click menus. An id without a target gives an empty list, which
        // warns and changes nothing.
        var found = TargetUIId.Length == 0 ? FindAll(StageOf(ctx).UI) : TutorialTargetRegistry.GetTargetGameObject(TargetUIId) ?? [];
        if (found.Length == 0)
            Log.Warning("[Tutorial] Target  not found: " + TargetUIId);
        foreach (var menu in found.OfType<UIWorldMenuBase>())
            menu.SetTutorialMode(EnableTutorialMode);
        return Task.CompletedTask;
    }

    static object[] FindAll(GameStageUI ui) => ui.ManagerUI.TryGetView<UIWorldHudView>(EUIPanel.WorldHUD, out var hud)
        ? [.. ui.BuildingMenus.GetClickMenus(), hud.FavoriteSlimes]
        : [.. ui.BuildingMenus.GetClickMenus()];
}

public sealed partial class PlaySoundAction
{
    protected override void Run(TutorialContext ctx)
    {
        if (_audioClip.Length > 0)
            Services.Get<ManagerSound>().PlaySFX(_audioClip, _volume, _pitch, _loop);
    }
}

public sealed partial class SetTimeScaleAction
{
    protected override Task Perform(TutorialContext ctx, CancellationToken token) =>
        Change(TimeScale, InstantChange ? 0 : LerpDuration, token);

    /// <summary>A change that is broken off stays where it is.</summary>
    internal static async Task Change(float to, float seconds, CancellationToken token)
    {
        var time = Services.Get<ManagerTime>();
        // Starts from the scale in force and counts on the real clock, so the length does not hang
        // on the scale being changed. From 1 to 0 in 2 seconds, half a second gives 0.75.
        var (from, start) = (time.GetCustomTimeScale(), Clocks.Real.Now);
        while (Clocks.Real.Now - start < seconds)
        {
            time.SetCustomTimeScale(float.Lerp(from, to, (float)(Clocks.Real.Now - start) / seconds));
            await Wait.NextFrame(token);
        }
        // The last blend falls short of the end, so the exact value is set here. With 0 seconds
        // this is the only change.
        time.SetCustomTimeScale(to);
    }
}

public sealed partial class ResetTimeScaleAction
{
    protected override Task Perform(TutorialContext ctx, CancellationToken token) =>
        SetTimeScaleAction.Change(1, InstantReset ? 0 : LerpDuration, token);
}

public sealed partial class WaitFrameAction
{
    protected override async Task Perform(TutorialContext ctx, CancellationToken token)
    {
        // Both waits add up, frames first. The seconds run on the scaled clock, unlike the other
        // timed waits here.
        if (waitFrameCount > 0)
            await Wait.Frames(waitFrameCount, token);
        if (waitSeconds > 0)
            await Clocks.Scaled.Delay(waitSeconds, token);
    }
}
