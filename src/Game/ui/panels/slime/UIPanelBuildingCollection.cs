/*
 * Puts the slime collection into a center panel, with two arrows and the page text between them in
 * its head. The view builds the controls and sets the title; the presenter only joins each arrow
 * to the collection. Neither keeps a page number, so turning pages is wholly the collection's
 * work.
 */
namespace SlimeFarm;

/// <summary>The library's book with the arrows that turn its pages.</summary>
public sealed class UIPanelBuildingCollectionView : UIViewBase
{
    readonly CenterPanel _panel;

    public UIPanelBuildingCollectionView()
    {
        AddDim();
        UI_Panel_Collection.Head.Add(new Row
        {
            Spacing = 16, Align = Align.Center, Children = { Button_ArrowLeft, UI_Panel_Collection.Text_Page, Button_ArrowRight },
        });
        _panel = Body.Add(new CenterPanel("UI/collection") { Closed = HideNormal, Children = { UI_Panel_Collection } });
    }

    public UICommonSlimeCollectionContainer UI_Panel_Collection { get; } =
        new() { Anchors = Anchors.Fill, Margin = new Edges(40, 148, 10, 4) };

    /// <summary>
    /// Both arrows use the same image; this one is turned by 180 degrees to point the other way.
    /// </summary>
    public IconButton Button_ArrowLeft { get; } = new("UI/glyph-arrow", 56, 0.5f) { Name = "PreviousPage", IconTurn = 180 };

    public IconButton Button_ArrowRight { get; } = new("UI/glyph-arrow", 56, 0.5f) { Name = "NextPage", FocusRank = 1 };

    protected override void OnRefresh() => _panel.Title = GameLocalization.GetProp_Building("Library");
}

/// <summary>Turns the pages.</summary>
public sealed class UIPanelBuildingCollectionPresenter : UIPresenterBase<UIPanelBuildingCollectionView>
{
    public UIPanelBuildingCollectionPresenter()
    {
        // Bound once for good: the view's collection has no setter, so the handlers keep pointing
        // at the one on show.
        View.Button_ArrowLeft.Clicked = View.UI_Panel_Collection.OnClickPreviousPage;
        View.Button_ArrowRight.Clicked = View.UI_Panel_Collection.OnClickNextPage;
    }
}
