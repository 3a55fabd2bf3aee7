namespace SlimeFarm;

/// <summary>The lantern arch's page is only a frame: the arch asks its one question on the farm.</summary>
public sealed class UIPanelBuildingLuminarieView : UIViewBase
{
    readonly MilkPanel _panel;

    public UIPanelBuildingLuminarieView() => _panel = Body.Add(new MilkPanel(icon: "UI/night")
    {
        Anchors = Anchors.Center, Size = new Vector2(520, 340), Closed = HideNormal,
        Children = { new Well("Building/Luminarie") { Anchors = Anchors.Fill, Margin = new Edges(48, 134, 48, 40) } },
    });

    protected override void OnRefresh() => _panel.Title = GameLocalization.GetProp_Building("Luminarie");
}

public sealed class UIPanelBuildingLuminariePresenter : UIPresenterBase<UIPanelBuildingLuminarieView>;
