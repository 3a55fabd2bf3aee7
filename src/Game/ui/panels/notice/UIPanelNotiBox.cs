namespace SlimeFarm;

/// <summary>A short notice at the top of the screen that goes by itself.</summary>
public sealed class UIPanelNotiBoxView : UIViewBase
{
    const float Stay = 3;

    readonly Text _text = new() { Style = Theme.Notice, Color = Theme.White, MaxWidth = 600, Anchors = Anchors.Center, Align = Align.Center };

    public UIPanelNotiBoxView()
    {
        Body.Add(new InkGlass { Anchors = Anchors.Top, Position = new Vector2(0, 28), Padding = new Edges(36, 20), Children = { _text } });
    }

    protected override PanelMotion Motion => PanelMotion.Notice;

    /// <summary>A new text replaces the old one and stays its full time.</summary>
    public void ShowNotification(string text)
    {
        _text.Value = text;
        Show();
        Tween.Kill(_text);
        Tween.Delay(_text, Stay, HideNormal).Real();
    }
}

/// <summary>Passes notices on to their strip.</summary>
public sealed class UIPanelNotiBoxPresenter : UIPresenterBase<UIPanelNotiBoxView>
{
    public void EnqueueMessage(string noti) => View.ShowNotification(noti);
}
