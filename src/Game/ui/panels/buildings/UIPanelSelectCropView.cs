namespace SlimeFarm;

/// <summary>Every crop that the farm is ready for, at the right edge, so that the field stays in view.</summary>
public sealed class UIPanelSelectCropView : UIViewBase
{
    readonly Grid _grid = PictureCell.NewGrid();
    readonly RowPool<UIFarmFieldSelectCropItem> _cells;

    public UIPanelSelectCropView()
    {
        _cells = new RowPool<UIFarmFieldSelectCropItem>(_grid, () => new UIFarmFieldSelectCropItem { OnClickItem = crop => Chosen(crop) });
        Body.Add(new SidePanel("UI/seeds")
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

    public IReadOnlyList<UIFarmFieldSelectCropItem> Fill(IReadOnlyList<CropData> crops, int ownedGems)
    {
        _cells.ReleaseAll();
        foreach (var crop in crops)
            _cells.Get().Setup(crop, ownedGems);
        return _cells.Taken;
    }
}
