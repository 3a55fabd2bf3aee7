namespace SlimeFarm;

/// <summary>Kept for a closer look at one pack. Nothing opens it yet.</summary>
public sealed class UIPanelSteamUGCReviewView : UIViewBase
{
    public UIPanelSteamUGCReviewView() =>
        Body.Add(new Column { Anchors = Anchors.Center, Align = Align.Center, Children = { new Image(), new Text() } });
}

public sealed class UIPanelSteamUGCReviewPresenter : UIPresenterBase<UIPanelSteamUGCReviewView>;
