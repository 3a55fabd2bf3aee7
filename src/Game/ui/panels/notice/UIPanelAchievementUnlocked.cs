namespace SlimeFarm;

/// <summary>A cup for something achieved. It stays until the player has seen it.</summary>
public sealed class UIPanelAchievementUnlockedView : UIViewBase
{
    readonly Text _textTitle = new() { Style = Theme.Name, Color = Theme.Ink };
    readonly Text _textMessage1 = new() { Style = Theme.Body, Color = Theme.SoftInk };
    readonly Text _textMessage2 = new() { Style = Theme.Button, Color = Theme.Success };
    readonly JellyButton _buttonConfirm = new() { Name = "Ok", Color = JellyColor.Leaf, MinWidth = 150, OwnAlign = Align.End };

    public UIPanelAchievementUnlockedView()
    {
        var words = new Column
        {
            Grow = 1, Spacing = 6,
            Children = { new PanelText("Achievement.New", Theme.Caption, Theme.SoftInk), _textTitle, _textMessage1, _textMessage2 },
        };
        Body.Add(new DialogFrame
        {
            Anchors = Anchors.Top, Position = new Vector2(0, 150), Width = 860, Closed = HideNormal,
            Children =
            {
                new Row
                {
                    Anchors = Anchors.Fill, Padding = 32, Spacing = 26, Align = Align.Center,
                    Children = { new Image("UI/ranking") { Size = new Vector2(116) }, words, _buttonConfirm },
                },
            },
        });
        _buttonConfirm.Clicked = HideNormal;
    }

    protected override PanelMotion Motion => PanelMotion.Notice;

    /// <summary>The column keeps the lines apart, so they need no empty ones before them.</summary>
    public void Setup(AchievementUnlockedParams param) => (_textTitle.Value, _textMessage1.Value, _textMessage2.Value) =
        (param.Title, param.Message1.TrimStart(), param.Message2.TrimStart());

    protected override void OnShow() => _buttonConfirm.TakeFocus();

    protected override void OnRefresh() => _buttonConfirm.Label = GameLocalization.GetDefault("ok");
}

/// <summary>Without new words it shows the last ones again.</summary>
public sealed class UIPanelAchievementUnlockedPresenter : UIPresenterBase<UIPanelAchievementUnlockedView>
{
    protected override void OnSetupCustomParameters()
    {
        if (TryGetParameter<AchievementUnlockedParams>(out var param))
            View.Setup(param);
    }
}
