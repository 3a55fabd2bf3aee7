using static SlimeFarm.GameStageDataPlayer_GameInfo;

namespace SlimeFarm;

/// <summary>One thing about the farm, explained with a picture.</summary>
public sealed class UIPanelGameInfoView : UIViewBase
{
    readonly StoryPicture _picture = new() { OwnAlign = Align.Center };
    readonly Text _title = new() { Style = Theme.PanelTitle, Color = Theme.Ink };
    readonly Text _words = new() { Style = Theme.Body, Color = Theme.SoftInk };

    public UIPanelGameInfoView()
    {
        AddDim();
        Body.Add(new DialogFrame
        {
            Anchors = Anchors.Center, Closed = HideNormal,
            Children =
            {
                new Column
                {
                    Anchors = Anchors.Fill, Padding = new Edges(36, 36, 36, 32), Spacing = 22, Align = Align.Stretch,
                    Children =
                    {
                        _picture,
                        new Row
                        {
                            Spacing = 24, Align = Align.End,
                            Children = { new Column { Grow = 1, Spacing = 6, Children = { _title, _words } }, Button_OK },
                        },
                    },
                },
            },
        });
    }

    public JellyButton Button_OK { get; } = new() { Name = "Ok", Color = JellyColor.Leaf, MinWidth = 170, Height = 64 };

    public static Sprite? FindPicture(EGameInfo page) => Assets.Sprite($"Page/Lesson{(int)page - 1}");

    public static string FindTitle(EGameInfo page) => GameLocalization.Get("Lesson", KeyOf(page));

    public void Show(EGameInfo page)
    {
        _picture.Sprite = FindPicture(page);
        _title.Value = FindTitle(page);
        _words.Value = GameLocalization.Get("Lesson", KeyOf(page) + ".Desc");
        Button_OK.Label = GameLocalization.GetDefault("ok");
    }

    static string KeyOf(EGameInfo page) => page.ToString().Replace("Info", "");
}

public sealed class UIPanelGameInfoPresenter : UIPresenterBase<UIPanelGameInfoView>
{
    public UIPanelGameInfoPresenter() => View.Button_OK.Clicked = View.HideNormal;

    protected override void OnShow() => View.Button_OK.TakeFocus();

    /// <summary>The pages have panels of their own, in the same order.</summary>
    public static EUIPanel PanelOf(EGameInfo page) => EUIPanel.GameInfoSlimeLimit + (page - EGameInfo.SlimeLimitInfo);

    protected override void OnRefresh() => View.Show(EGameInfo.SlimeLimitInfo + (View.PanelType - EUIPanel.GameInfoSlimeLimit));
}
