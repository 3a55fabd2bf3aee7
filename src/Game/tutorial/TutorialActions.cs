namespace SlimeFarm;

public abstract partial class TutorialAction
{
    /// <summary>The next action begins when this one has completed.</summary>
    public virtual Task RunAsync(TutorialContext ctx, CancellationToken token)
    {
        Run(ctx);
        return Task.CompletedTask;
    }

    /// <summary>For actions that are over at once.</summary>
    protected virtual void Run(TutorialContext ctx) { }
}

public sealed partial class ShowFingerAction
{
    protected override void Run(TutorialContext ctx)
    {
        var step = ctx.CurrentStep;
        var text = DescriptionLocalized.IsEmpty ? step.DescriptionLocalized : DescriptionLocalized;
        var way = step.Way.ConvertAll(point =>
            PointTo(point.TargetId, point.DescriptionLocalized.IsEmpty ? text : point.DescriptionLocalized, point.IsForPlacing));
        way.Add(PointTo(TargetUIId.Length > 0 ? TargetUIId : step.TargetUiId, text));
        way.Add(PointTo(TargetWorldId.Length > 0 ? TargetWorldId : step.TargetWorldId, text));
        ctx.Stage.UI.ShowFinger(way.FindAll(static hint => hint.TargetId.Length > 0));

        TutorialHint PointTo(string id, LocalizedString words, bool isForPlacing = false) => new(id, words, isForPlacing)
        {
            Face = step.NpcPortraitImageType != UINpcPortraitImage.EType.None ? step.NpcPortraitImageType : NpcPortraitImageType,
            ShowFinger = ShowFinger,
            ShowHighlight = ShowHighlight,
            ShowLeftClick = ShowLeftClick,
            ShowRightClick = ShowRightClick,
        };
    }
}

public sealed partial class HideFingerAction
{
    protected override void Run(TutorialContext ctx) => ctx.Stage.UI.HideFinger();
}

public sealed partial class ShowDialogBoxAction
{
    public override Task RunAsync(TutorialContext ctx, CancellationToken token)
    {
        var isOpen = ctx.Stage.UI.ShowDialogBox(
            Type == DialogBoxType.OkOnly ? EDialogBoxType.OkOnly : EDialogBoxType.OkCancel, NpcPortraitType, MessageLocalized.Get());
        return Mode == WaitMode.WaitForClose ? isOpen.WaitAsync(token) : Task.CompletedTask;
    }
}

public sealed partial class ShowMessageBoxAction
{
    public override Task RunAsync(TutorialContext ctx, CancellationToken token)
    {
        var isOpen = ctx.Stage.UI.ManagerUI.Interactions.ShowMessageBox(
            Type == MessageBoxType.OkOnly ? EMessageBoxType.OkOnly : EMessageBoxType.OkCancel, MessageLocalized.Get(),
            TitleLocalized.IsEmpty ? null : TitleLocalized.Get());
        return Mode == WaitMode.WaitForClose ? isOpen.WaitAsync(token) : Task.CompletedTask;
    }
}

public sealed partial class ShowPanelAction
{
    protected override void Run(TutorialContext ctx) => ctx.Stage.UI.Show(PanelType, [.. CustomParameters]);
}

public sealed partial class HidePanelAction
{
    protected override void Run(TutorialContext ctx) => ctx.Stage.UI.ManagerUI.HideUI(PanelType);
}

public sealed partial class LockInputAction
{
    protected override void Run(TutorialContext ctx)
    {
        if (Lock)
            ctx.InputGate.Lock(Mode, IncludeStepTarget ? [.. AllowedIds, .. ctx.CurrentStep.TargetIds] : AllowedIds, AllowEventTypes);
        else
            ctx.InputGate.Clear();
    }
}

public sealed partial class SetWorldMenuTutorialModeAction
{
    protected override void Run(TutorialContext ctx)
    {
        foreach (var menu in Ui.World.Children.OfType<UIWorldMenuBase>())
        {
            if (TargetUIId.Length == 0 || menu.Name == TargetUIId)
                menu.SetTutorialMode(EnableTutorialMode);
        }
    }
}

public sealed partial class PlaySoundAction
{
    protected override void Run(TutorialContext ctx) => ctx.Stage.Managers.Sound.PlaySFX(AudioClip, Volume, Pitch, Loop);
}

public sealed partial class SetTimeScaleAction
{
    public override Task RunAsync(TutorialContext ctx, CancellationToken token) =>
        Change(ctx.Stage.Managers.Time, TimeScale, InstantChange ? 0 : LerpDuration, token);

    internal static Task Change(ManagerTime time, float to, float seconds, CancellationToken token) =>
        Tween.Value(time, time.GetCustomTimeScale(), to, seconds, static (time, scale) => time.SetCustomTimeScale(scale))
            .Ease(Ease.Linear).Real().Finished(token);
}

public sealed partial class ResetTimeScaleAction
{
    public override Task RunAsync(TutorialContext ctx, CancellationToken token) =>
        SetTimeScaleAction.Change(ctx.Stage.Managers.Time, 1, InstantReset ? 0 : LerpDuration, token);
}

public sealed partial class WaitFrameAction
{
    public override async Task RunAsync(TutorialContext ctx, CancellationToken token)
    {
        if (waitFrameCount > 0)
            await Wait.Frames(waitFrameCount, token);
        if (waitSeconds > 0)
            await Clocks.Scaled.Delay(waitSeconds, token);
    }
}
