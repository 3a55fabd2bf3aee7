namespace SlimeFarm;

/// <summary>A greenhouse from inside: what grows, how fast, and what is ripe.</summary>
public sealed class UIPanelBuildingGreenHouseView : UIViewBase
{
    readonly MilkPanel _panel;
    readonly Well _cropIcon = new() { Size = new Vector2(190, 160) };
    readonly Text _textItemName = new() { Style = Theme.Name, Color = Theme.Ink };
    readonly Text _textItemCount = new() { Style = Theme.Body, Color = Theme.SoftInk };
    readonly Text _textProducePerHour = new() { Style = Theme.Body, Color = Theme.SoftInk };
    readonly Bar _progress = new() { Grow = 1 };
    readonly Text _textProgress = new() { Style = Theme.Body, Color = Theme.SoftInk, Width = 70, Align = Align.End };
    readonly Text _textMaxCount = new() { Style = Theme.Name, Color = Theme.Ink };
    readonly PanelText _inventoryFullNoti = new("GreenHouse.Full", Theme.Name, Theme.Needs);
    readonly ShareBar _savedItems = new();

    public UIPanelBuildingGreenHouseView()
    {
        AddDim();
        _panel = Body.Add(new MilkPanel(icon: "UI/greenhouse")
        {
            Anchors = Anchors.Center, Width = 800, Closed = HideNormal,
            Children =
            {
                new Column
                {
                    Anchors = Anchors.Fill, Margin = new Edges(40, 132, 40, 36), Spacing = 18, Align = Align.Stretch,
                    Children =
                    {
                        new Row
                        {
                            Spacing = 24, Align = Align.Center,
                            Children =
                            {
                                _cropIcon,
                                new Column { Grow = 1, Spacing = 2, Children = { _textItemName, _textItemCount, _textProducePerHour } },
                            },
                        },
                        new Row { Align = Align.Center, Children = { _progress, _textProgress } },
                        new Row
                        {
                            Spacing = 18, Align = Align.Center,
                            Children = { new PanelText("GreenHouse.Crate", Theme.Name) { Grow = 1 }, _inventoryFullNoti, _textMaxCount },
                        },
                        _savedItems,
                        new Row
                        {
                            Spacing = Theme.ButtonGap, Children = { Button_ChangeCrop, new Control { Grow = 1 }, Button_Takeout },
                        },
                    },
                },
            },
        });
    }

    public JellyButton Button_ChangeCrop { get; } = new() { Name = "ChangeCrop", MinWidth = 230, Height = 64 };

    public JellyButton Button_Takeout { get; } = new() { Name = "TakeOut", Color = JellyColor.Leaf, MinWidth = 230, Height = 64 };

    public void SetInventoryCount(GameItemInventory inventory, int capacity)
    {
        var stored = inventory.GetTotalCount();
        _textMaxCount.Value = $"{NumberUtils.ToWithComma(stored)} / {NumberUtils.ToWithComma(capacity)}";
        _inventoryFullNoti.Visible = stored >= capacity;
        Button_Takeout.Enabled = stored > 0;
    }

    public void SetSavedItemFillPool(GameItemInventory inventory, int capacity, DataFood foods) =>
        _savedItems.Show(inventory, capacity, foods);

    /// <param name="crop">None when nothing grows.</param>
    /// <param name="controller">Knows what research has found out.</param>
    /// <param name="inventory">What is ripe.</param>
    public void SetGrowingItem(CropData? crop, Data_BuildingGreenHouseController controller, GameItemInventory inventory)
    {
        _cropIcon.Picture.Sprite = crop?.icon ?? Assets.Sprite("UI/form-basic");
        _cropIcon.Picture.Silhouette = crop == null ? Theme.Line : null;
        Button_ChangeCrop.Color = crop == null && inventory.GetTotalCount() == 0 ? JellyColor.Leaf : JellyColor.Milk;
        _textItemName.Value = crop?.GetObjectName() ?? Word("No crops are currently being cultivated.");
        _textItemCount.Value = crop == null
            ? Word("Stored Amount: N/A")
            : $"{Word("Stored Amount")}: {NumberUtils.ToWithComma(inventory.GetItemCount(crop.GrowResult))}";
        _textProducePerHour.Value = crop == null ? Word("Production per Hour: N/A") : DescribeSpeed(crop, controller);
    }

    public void SetGrowth(float growth)
    {
        if (growth < _progress.Value)
            _progress.Jump(growth);
        else
            _progress.Value = growth;
        _textProgress.Value = NumberUtils.ToPercent(growth);
    }

    /// <summary>A piece is ripe; the next one starts from nothing.</summary>
    public void SetGrown()
    {
        _progress.Jump(0);
        _textProgress.Value = NumberUtils.ToPercent(1);
    }

    protected override void OnRefresh()
    {
        _panel.Title = GameLocalization.GetProp_Building("GreenHouse");
        Button_ChangeCrop.Label = GameLocalization.Get("Panel", "GreenHouse.ChangeCrop");
        Button_Takeout.Label = GameLocalization.Get("Panel", "GreenHouse.TakeOut");
    }

    static string DescribeSpeed(CropData crop, Data_BuildingGreenHouseController controller)
    {
        var perHour = (int)MathF.Floor(crop.GrowRatePerSecondInGreenHouse * 3600 * (1 + controller.GetLabSpeedupRatio()));
        var text = $"{Word("Production per Hour")}: {perHour}";
        return controller.GetLabDoubleProduceRatio() is > 0 and var luck
            ? $"{text}\n{Word("Bonus Harvest Chance")}: {NumberUtils.ToPercent(luck)}"
            : text;
    }

    static string Word(string key) => GameLocalization.GetProp_Building(key);
}
