namespace SlimeFarm;

/// <summary>Every crop that the farm is ready for, beside the field that gets one of them.</summary>
public sealed class UIPanelSelectCropView : UIViewBase, IUpdate
{
    /// <summary>The names of crops need one line only.</summary>
    readonly Grid _grid = PictureCell.NewGrid().With(static grid => grid.Cell -= new Vector2(0, Theme.CellName.Line));

    readonly RowPool<UIFarmFieldSelectCropItem> _cells;
    readonly SidePanel _panel;
    readonly ScrollPane _page;

    public UIPanelSelectCropView()
    {
        _cells = new RowPool<UIFarmFieldSelectCropItem>(_grid, () => new UIFarmFieldSelectCropItem { OnClickItem = crop => Chosen(crop) });
        AddDim();
        DimsFarm = false;
        _panel = Body.Add(new SidePanel("UI/seeds")
        {
            TitleKey = "Choose.Crop", Closed = HideNormal, Anchors = Anchors.Top, Position = new Vector2(0, SidePanel.Top),
        });
        var crops = new Column { Spacing = 8, Children = { Text_TodaySpecialCrops, _grid } };
        _page = _panel.Add(new ScrollPane(crops) { Anchors = Anchors.Fill });
    }

    /// <summary>Says what the ribbon on a cell means.</summary>
    public Row Text_TodaySpecialCrops { get; } = new()
    {
        Spacing = 10, Align = Align.Center,
        Children = { new Image("UI/ribbon") { Size = new Vector2(40) }, new PanelText("Choose.CropOfTheDay", Theme.Body, Theme.SoftInk) },
    };

    public Action<CropData> Chosen { get; set; } = _ => { };

    protected override PanelMotion Motion => PanelMotion.Side;

    /// <summary>Beside the field; or in the middle of the page that has asked, which steps back meanwhile.</summary>
    public void PlaceFor(StageObjectBase? field, bool isOverPage)
    {
        DimsFarm = _panel.ShowsGems = _panel.Cap.Visible = isOverPage;
        _page.Margin = new Edges(40, isOverPage ? 124 : 24, 8, 24);
        _panel.StayClearOf(isOverPage ? null : field, isNear: true);
    }

    /// <summary>A click on the farm closes it, and does there what it always does.</summary>
    void IUpdate.Update()
    {
        if (!IsNew && Input.WentDown(PointerButton.Left) && !Ui.IsPointerOver)
            HideNormal();
    }

    public IReadOnlyList<UIFarmFieldSelectCropItem> Fill(IReadOnlyList<CropData> crops, Func<CropData, CropYield> getYield, int ownedGems)
    {
        _cells.ReleaseAll();
        foreach (var crop in crops)
            _cells.Get().Setup(crop, getYield(crop), ownedGems);
        return _cells.Taken;
    }
}
