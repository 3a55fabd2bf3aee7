namespace SlimeFarm;

/// <summary>All that is left while the player only looks at his farm: the way back, where the way out was.</summary>
public sealed class UIPanelCameraOffHudView : UIViewBase, IUpdate
{
    public UIPanelCameraOffHudView()
    {
        Body.Add(Button_CameraOn);
        Button_CameraOn.Clicked = ComeBack;
    }

    HudButton Button_CameraOn { get; } = UIWorldHudView.NewCameraButton("UI/eye", "Hud.ShowInterface");

    protected override PanelMotion Motion => PanelMotion.None;

    /// <summary>A question must not wait where nobody sees it: it comes when the window is closed and saving fails.</summary>
    public void Update()
    {
        if (Input.Take(Key.Escape) || Services.Get<ManagerUI>().IsShow(EUIPanel.MessageBox))
            ComeBack();
    }

    protected override void OnShow() => Button_CameraOn.TakeFocus();

    void ComeBack()
    {
        UIMessageBroker.Publish(new UIMsgGameCameraStateChanged());
        Hide();
    }
}

public sealed class UIPanelCameraOffHudPresenter : UIPresenterBase<UIPanelCameraOffHudView>;
