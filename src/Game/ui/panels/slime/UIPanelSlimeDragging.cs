using R3;

namespace SlimeFarm;

/// <summary>Lies over the farm all the time, and is empty until the player lifts a slime.</summary>
public sealed class UIPanelSlimeDraggingView : UIViewBase
{
    public UIPanelSlimeDraggingView() => Body.Add(ImageSlime);

    public DanglingSlime ImageSlime { get; } = new();

    protected override PanelMotion Motion => PanelMotion.None;
}

/// <summary>Hangs the picture of a lifted slime from the pointer.</summary>
public sealed class UIPanelSlimeDraggingPresenter : UIPresenterBase<UIPanelSlimeDraggingView>
{
    /// <summary>By the size of a pixel that the player has chosen; the first is as large as on the farm.</summary>
    static readonly float[] SizeFactors = [3, 3, 4, 4, 6];

    IDisposable? _drags;

    protected override void OnShow() => _drags = WorldMessageBroker.Receive<SlimeDrag>().Subscribe(OnSlimeDrag);

    protected override void OnHide()
    {
        _drags?.Dispose();
        View.ImageSlime.Drop();
    }

    void OnSlimeDrag(SlimeDrag message)
    {
        View.ImageSlime.Drop();
        if (message is not { IsDragging: true, Slime: { } slime } || Ctx is not { } ctx)
            return;
        var size = OptionWindowSystem.GetIndexByPPU(ctx.Data.Player.Context.Setting.WindowSystem.PixelPerUnit);
        View.ImageSlime.Lift(slime, SizeFactors[size] / SizeFactors[0]);
    }
}
