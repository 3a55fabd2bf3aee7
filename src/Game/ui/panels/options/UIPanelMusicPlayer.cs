namespace SlimeFarm;

/// <summary>The sheet on which the player chooses the music.</summary>
public sealed class UIPanelMusicPlayerView : UIViewBase
{
    public UIPanelMusicPlayerView()
    {
        AddDim();
        Body.Add(new CenterPanel("UI/music")
        {
            TitleKey = "Music.Title", Width = 900, Closed = HideNormal,
            Children = { new UICommonBGMPlayer { Anchors = Anchors.Fill, Margin = new Edges(38, 134, 10, 4) } },
        });
    }
}

public sealed class UIPanelMusicPlayerPresenter : UIPresenterBase<UIPanelMusicPlayerView>;
