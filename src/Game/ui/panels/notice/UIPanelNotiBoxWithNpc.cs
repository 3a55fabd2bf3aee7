namespace SlimeFarm;

/// <summary>The guide says something in passing.</summary>
public sealed class UIPanelNotiBoxWithNpcView : UIPanelNoticeView
{
    readonly UINpcPortraitImage _npcPortraitImage;

    public UIPanelNotiBoxWithNpcView() : this(new UINpcPortraitImage(132)) { }

    UIPanelNotiBoxWithNpcView(UINpcPortraitImage portrait) : base(portrait) => _npcPortraitImage = portrait;

    public void ShowNotification(UINpcPortraitImage.EType type, string text)
    {
        ShowNotification(text);
        _npcPortraitImage.Type = type;
    }
}

/// <summary>Passes the guide's lines on to her strip, which she begins with a sound.</summary>
public sealed class UIPanelNotiBoxWithNpcPresenter : UIPresenterBase<UIPanelNotiBoxWithNpcView>
{
    public void EnqueueMessage(UINpcPortraitImage.EType type, string noti) => View.ShowNotification(type, noti);

    protected override void OnShow() => Managers.Sound.PlayUI("NpcNoti", 0.25f);
}
