/*
 * Lists the fields of the farm and offers planting, watering and harvesting in bulk. Refresh
 * passes the controller to Setup, which listens to it while the page is shown and builds the list.
 * A new field rebuilds the rows, whereas a change within a field only brings the bulk buttons up
 * to date. ShowCounts gathers their numbers in one pass, and a BulkButton decides from its number
 * and its research whether it can be pressed.
 */
namespace SlimeFarm;

/// <summary>All fields of the farm and, once the laboratory knows how, buttons that care for all of them at once.</summary>
public sealed class UICommonFarmField : UIComponentBase
{
    readonly RowPool<UIFamFieldPlotItem> _rows;
    readonly Row _bulkManage = new() { Spacing = Theme.ButtonGap, Pack = Align.Center, Padding = new Edges(0, 0, 28, 24) };
    readonly BulkButton _plant =
        new("PlantAll", ESlimeLabEffectType.FarmField_BulkManagement_Ploting, new BM_FarmField_Planting(IsBulk: true));
    readonly BulkButton _water =
        new("WaterAll", ESlimeLabEffectType.FarmField_BulkManagement_Watering, new BM_FarmField_Watering(IsBulk: true));
    readonly BulkButton _harvest =
        new("HarvestAll", ESlimeLabEffectType.FarmField_BulkManagement_Havesting, new BM_FarmField_Harvesting(IsBulk: true));
    readonly EmptyPage _empty = new("UI/seeds", "Fields.NoFields");
    readonly JellyButton _buttonAddPlot = new() { Name = "BuyField", Color = JellyColor.Leaf, Height = 64 };

    Data_BuildingFarmFieldController? _controller;

    public UICommonFarmField()
    {
        var list = new Column { Spacing = Theme.CardGap, Align = Align.Stretch, Padding = new Edges(2, 6, 2, 30) };
        _rows = new RowPool<UIFamFieldPlotItem>(list, static () => new UIFamFieldPlotItem());
        _bulkManage.Children.Add(_plant);
        _bulkManage.Children.Add(_water);
        _bulkManage.Children.Add(_harvest);
        Children.Add(new Column
        {
            Anchors = Anchors.Fill, Spacing = 12, Align = Align.Stretch, Children = { new ScrollPane(list) { Grow = 1 }, _bulkManage },
        });
        // The button sits inside the empty page and so comes and goes with it: it is seen only
        // while the list has no rows.
        Add(_empty).Add(_buttonAddPlot).Clicked = new BM_FarmField_BuyPlot().Invoke;
    }

    public override void Refresh(GameStage currentStage) => Setup(currentStage.Data.Contents.Context.FarmFieldController);

    public void Setup(Data_BuildingFarmFieldController controller)
    {
        _controller = controller;
        // The handlers use the parameter and not _controller, so they are taken off the same
        // controller they were put on, even if another Setup has replaced the field by then.
        ListenWhileShown(
            () =>
            {
                controller.OnAddNewField += OnAddNewField;
                controller.OnFarmFieldUpdate += OnFarmFieldUpdate;
            },
            () =>
            {
                controller.OnAddNewField -= OnAddNewField;
                controller.OnFarmFieldUpdate -= OnFarmFieldUpdate;
            });
        RefreshListView();
    }

    public void RefreshListView()
    {
        // Rows need both the controller from Setup and a current stage; until then the list is
        // left as it is.
        if (_controller == null || CurrentStage is not { } stage)
            return;
        _rows.ReleaseAll();
        // Sorted by id, so that fields keep their places from one rebuild to the next. A field
        // whose building is not found still gets a row, with null for the building.
        foreach (var (id, field) in _controller.DataInstanceDic.OrderBy(static field => field.Key))
            _rows.Get().Setup(field, stage.Data.Props.TryGet(id, out var building) ? building : null);
        _empty.Visible = _rows.Taken.Count == 0;
        _buttonAddPlot.Label = GameLocalization.Get("Panel", "Fields.BuyField");
        ShowCounts(stage);
    }

    void OnAddNewField(Data_FarmField field) => RefreshListView();

    void OnFarmFieldUpdate(Data_FarmField field)
    {
        if (CurrentStage is { } stage)
            ShowCounts(stage);
    }

    /// <summary>Fields in the store wait for nothing.</summary>
    void ShowCounts(GameStage stage)
    {
        var (empty, dry, ripe, waterPrice) = (0, 0, 0, 0);
        // The controller cannot be null here: RefreshListView checks it, and the update handler is
        // attached only after Setup has stored it.
        foreach (var (id, field) in _controller!.DataInstanceDic)
        {
            if (!stage.Data.Props.IsStanding(id))
                continue;
            empty += field.IsEmpty() ? 1 : 0;
            dry += field.IsThirsty ? 1 : 0;
            ripe += field.IsDone ? 1 : 0;
            // A thirsty field without crop data is counted as dry but adds nothing to the price.
            // Two thirsty crops at 3 and 5 gems make 8.
            if (field.IsThirsty && field.TryGetCropData(out var crop))
                waterPrice += crop.GetWateringGemPrice(stage.GetLevel());
        }
        _plant.Show(stage, empty);
        _water.Show(stage, dry, waterPrice);
        _harvest.Show(stage, ripe);
        // Has to follow the three calls above, because Show is what brings IsResearched up to
        // date. One researched button is enough to show the row.
        _bulkManage.Visible = _plant.IsResearched || _water.IsResearched || _harvest.IsResearched;
    }

    /// <summary>Does one thing to all fields that need it, and tells how many those are and what it costs.</summary>
    sealed class BulkButton : JellyButton
    {
        readonly ESlimeLabEffectType _research;
        readonly Price _price = new(Theme.Button.Size);

        public BulkButton(string name, ESlimeLabEffectType research, BM_Base command)
        {
            (Name, _research, Clicked) = (name, research, command.Invoke);
            (MinWidth, Height) = (270, 64);
            Content.Add(_price);
        }

        public bool IsResearched { get; private set; }

        public void Show(GameStage stage, int count, int price = 0)
        {
            // An effect of 0 means that the laboratory does not know it yet.
            IsResearched = stage.Logic.GetSlimeLaboratoryEffectValue(_research) > 0;
            Enabled = IsResearched && count > 0;
            // The name is also part of the text key: WaterAll looks up Fields.WaterAll, so
            // renaming a button changes its label.
            var text = GameLocalization.Get("Panel", $"Fields.{Name}");
            // The number is shown even while research is missing: three fields give "(3)" on a
            // button that cannot be pressed.
            Label = count > 0 ? $"{text} ({count})" : text;
            // Planting and harvesting pass no price, so theirs stays hidden.
            _price.Visible = Enabled && price > 0;
            _price.Set(price, stage.Data.Player.Context.Inventory.GetItemCount(EItemType.Gem));
            // The hint about research goes away with null once the research is done.
            Tip = IsResearched ? null : new UIToolTipTrigger(text, GameLocalization.GetProp_Building("NeedToResearch"));
        }
    }
}
