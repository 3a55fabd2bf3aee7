namespace SlimeFarm;

/// <summary>Every crop that the farm is ready for, at the right edge, so that the field stays in view.</summary>
public sealed class UIPanelSelectCropView : UIViewBase
{
    readonly Grid _grid = PictureCell.NewGrid();
    readonly RowPool<UIFarmFieldSelectCropItem> _cells;
    readonly SidePanel _panel;

    public UIPanelSelectCropView()
    {
        _cells = new RowPool<UIFarmFieldSelectCropItem>(_grid, () => new UIFarmFieldSelectCropItem { OnClickItem = crop => Chosen(crop) });
        AddDim();
        DimsFarm = false;
        _panel = Body.Add(new SidePanel("UI/seeds")
        {
            TitleKey = "Choose.Crop", Closed = HideNormal,
            Children =
            {
                new ScrollPane(new Column { Spacing = 8, Children = { Text_TodaySpecialCrops, _grid } })
                {
                    Anchors = Anchors.Fill, Margin = new Edges(40, 124, 8, 28),
                },
            },
        });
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
        DimsFarm = _panel.ShowsGems = isOverPage;
        _panel.StayClearOf(isOverPage ? null : field);
        if (isOverPage)
            _panel.Offset = new Vector2((_panel.Width - Parent!.Size.X) / 2 + Theme.ScreenMargin, 0);
    }

    public IReadOnlyList<UIFarmFieldSelectCropItem> Fill(IReadOnlyList<CropData> crops, Func<CropData, CropYield> getYield, int ownedGems)
    {
        _cells.ReleaseAll();
        foreach (var crop in crops)
            _cells.Get().Setup(crop, getYield(crop), ownedGems);
        return _cells.Taken;
    }
}
