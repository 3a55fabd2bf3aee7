namespace SlimeFarm;

/// <summary>Keeps the player's hands off the whole screen, with a word of patience if there is one.</summary>
public sealed class UIPanelTouchLockView : UIViewBase
{
    readonly NoticeStrip _message = new() { Anchors = Anchors.Center };

    public UIPanelTouchLockView()
    {
        Body.Solid = true;
        Body.Add(_message);
    }

    protected override PanelMotion Motion => PanelMotion.None;

    public void SetMessage(string message)
    {
        _message.Value = message;
        _message.Visible = message.Length > 0;
    }
}

public sealed class UIPanelTouchLockPresenter : UIPresenterBase<UIPanelTouchLockView>
{
    protected override void OnSetupCustomParameters() =>
        View.SetMessage(TryGetParameter<UIPanelTouchLockParams>(out var param) ? param.Message : "");
}
