using SkiaSharp;

namespace SlimeFarm;

/// <summary>The opening: three pages, which the player turns when he likes.</summary>
public sealed class UIPanelCutSceneView : UIViewBase
{
    const float FirstLook = 1;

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
        _buttonNext.Clicked = TurnPage;
        _book.Closed = HideNormal;
    }

    public enum ETimeScaleMode { Scaled, Unscaled }

    protected override PanelMotion Motion => PanelMotion.Fade;

    public ETimeScaleMode TimeScaleMode { get; set; } = ETimeScaleMode.Unscaled;

    public void ShowScene(int cutsceneIdx)
    {
        _telling.Cancel();
        if (cutsceneIdx < 0 || cutsceneIdx >= CutScenes.Length)
        {
            HideAllScene();
            Log.Warning($"Invalid cut scene index: {cutsceneIdx}. No scene shown.");
            return;
        }
        _page = cutsceneIdx;
        _telling = CancellationTokenSource.CreateLinkedTokenSource(UntilHidden);
        OnRefresh();
        Tell(CutScenes[cutsceneIdx], _telling.Token).Forget("Telling the opening");
    }

    public void HideAllScene()
    {
        _book.Open(null);
        _book.Enabled = true;
    }

    protected override void OnShow() => ShowScene(0);

    protected override void OnRefresh() =>
        _buttonNext.Label = GameLocalization.Get("Panel", _page < CutScenes.Length - 1 ? "Story.Next" : "Story.Begin");

    /// <summary>The picture comes first, and a double click turns only one page.</summary>
    async Task Tell(StoryLine[] page, CancellationToken token)
    {
        _book.Clock = TimeScaleMode == ETimeScaleMode.Scaled ? Clocks.Scaled : Clocks.Real;
        _book.Open(page[0].Picture);
        _book.Enabled = false;
        await _book.Clock.Delay(FirstLook, token);
        _book.Enabled = true;
        _buttonNext.TakeFocus();
        await _book.Tell(page, token);
    }

    /// <summary>After the last page the story is over.</summary>
    void TurnPage()
    {
        if (_page < CutScenes.Length - 1)
            ShowScene(_page + 1);
        else
            Hide();
    }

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
