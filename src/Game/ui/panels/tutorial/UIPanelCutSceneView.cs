using SkiaSharp;

namespace SlimeFarm;

/// <summary>The opening: three pages, which the player turns as soon as he likes.</summary>
public sealed class UIPanelCutSceneView : UIViewBase
{
    static readonly StoryLine[][] CutScenes =
    [
        [new("Page/Story0", "Opening1_1"), new("Page/StoryCake", "Opening1_2")],
        [new("Page/Story1", "Opening2_1"), new("Page/Story1", "Opening2_2"), new("Page/Story1", "Opening2_3")],
        [new("Page/Story2", "Opening3_1"), new("Page/Story2", "Opening3_2"), new("Page/Story2", "Opening3_3")],
    ];

    readonly StoryBook _book = new();
    readonly JellyButton _buttonNext = new() { Name = "StoryNext", Color = JellyColor.Leaf, MinWidth = 200, Height = 64 };
    CancellationTokenSource _telling = new();
    int _page;

    public UIPanelCutSceneView()
    {
        Body.Add(new Backdrop());
        Body.Add(_book);
        _book.Foot.Add(_buttonNext);
        _buttonNext.Clicked = () => ShowScene(_page + 1);
    }

    protected override PanelMotion Motion => PanelMotion.Fade;

    /// <summary>After the last page the story is over.</summary>
    public void ShowScene(int cutsceneIdx)
    {
        _telling.Cancel();
        if (cutsceneIdx >= CutScenes.Length)
        {
            Hide();
            return;
        }
        _page = cutsceneIdx;
        _telling = CancellationTokenSource.CreateLinkedTokenSource(UntilHidden);
        OnRefresh();
        _book.Tell(CutScenes[cutsceneIdx], _telling.Token).Forget("Telling the opening");
    }

    protected override void OnShow()
    {
        ShowScene(0);
        _buttonNext.TakeFocus();
    }

    protected override void OnRefresh() =>
        _buttonNext.Label = GameLocalization.Get("Panel", _page < CutScenes.Length - 1 ? "Story.Next" : "Story.Begin");

    /// <summary>Sky and meadow, and no farm behind them yet.</summary>
    sealed class Backdrop : Control
    {
        public Backdrop()
        {
            Anchors = Anchors.Fill;
            Solid = true;
        }

        protected override void Draw(SKCanvas canvas)
        {
            var box = new SKRect(0, 0, Size.X, Size.Y);
            CachedDrawing.Draw(canvas, Size, box, static (canvas, size) =>
            {
                var box = new SKRect(0, 0, size.X, size.Y);
                Brush.Box(canvas, box, 0, Theme.Well.Over(box));
            });
        }
    }
}

/// <summary>Tells the opening as often as it is shown.</summary>
public sealed class UIPanelCutScenePresenter : UIPresenterBase<UIPanelCutSceneView>;
