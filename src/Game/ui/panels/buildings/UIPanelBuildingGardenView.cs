namespace SlimeFarm;

/// <summary>A garden's next gift: when it comes, what it may be, and who around the garden has a say in it.</summary>
public sealed class UIPanelBuildingGardenView : UIViewBase
{
    /// <summary>Chances that are nearer to each other are called the same.</summary>
    const float SmallestRange = 0.05f;

    readonly MilkPanel _panel;
    readonly Text _textExpectValueCrop = NewFact();
    readonly Text _textExpectValueFood = NewFact();
    readonly Text _textExpectValueSlime = NewFact();
    readonly Bar _progress = new() { Grow = 1 };
    readonly Text _textRemainTime = new() { Style = Theme.Name, Color = Theme.Ink };
    readonly Row _wrapInProgress;
    readonly Neighbour[] _neighbours =
    [
        .. from rule in Services.Get<MasterData>().GardenInfluenceRules
           where rule.SourceBuilding != null
           select new Neighbour(rule, rule.SourceBuilding!),
    ];

    public UIPanelBuildingGardenView()
    {
        AddDim();
        _wrapInProgress = new Row { Height = 64, Spacing = 20, Align = Align.Center, Children = { _progress, _textRemainTime } };
        var neighbours = new Grid { Columns = 3, Cell = new Vector2(252, 76), Spacing = new Vector2(Theme.CardGap) };
        foreach (var neighbour in _neighbours)
            neighbours.Add(neighbour);
        _panel = Body.Add(new MilkPanel(icon: "Building/Garden")
        {
            Anchors = Anchors.Center, Width = 860, Closed = HideNormal,
            Children =
            {
                new Column
                {
                    Anchors = Anchors.Fill, Margin = new Edges(40, 132, 40, 36), Spacing = 20, Align = Align.Stretch,
                    Children =
                    {
                        new PanelText("Garden.NextGift", Theme.Name),
                        new Row
                        {
                            Spacing = Theme.CardGap,
                            Children =
                            {
                                NewExpectation("UI/seeds", "Garden.Crops", _textExpectValueCrop),
                                NewExpectation("UI/food", "Garden.Food", _textExpectValueFood),
                                NewExpectation("UI/slimes", "Garden.Slimes", _textExpectValueSlime),
                            },
                        },
                        _wrapInProgress, Button_TakeResult, new PanelText("Garden.Neighbours", Theme.Name), neighbours,
                    },
                },
            },
        });
    }

    public JellyButton Button_TakeResult { get; } = new()
    {
        Name = "TakeGift", Color = JellyColor.Leaf, MinWidth = 280, Height = 64, OwnAlign = Align.Center,
    };

    public void ShowClaimButton(bool show) => (Button_TakeResult.Visible, _wrapInProgress.Visible) = (show, !show);

    public void ShowRemainTime(Data_BuildingGarden garden)
    {
        ShowClaimButton(garden.IsReady);
        var progress = 1 - garden.ProgressRatio;
        if (progress < _progress.Value)
            _progress.Jump(progress);
        else
            _progress.Value = progress;
        _textRemainTime.Value = TimeUtils.GetRemainTimeString((int)garden.ElapsedTime);
    }

    /// <summary>Tells in words how likely each gift is beside the others.</summary>
    public void ShowExpectedItems(GardenCategoryProbability chances)
    {
        var min = Math.Min(chances.Crop, Math.Min(chances.Food, chances.Slime));
        var range = Math.Max(chances.Crop, Math.Max(chances.Food, chances.Slime)) - min;
        _textExpectValueCrop.Value = GetRelativeProbabilityText(chances.Crop - min, range);
        _textExpectValueFood.Value = GetRelativeProbabilityText(chances.Food - min, range);
        _textExpectValueSlime.Value = GetRelativeProbabilityText(chances.Slime - min, range);
    }

    public void ShowConnectedElements(Func<EBuildingType, bool> isConnected)
    {
        foreach (var neighbour in _neighbours)
            neighbour.SetConnectionText(isConnected(neighbour.Kind));
    }

    protected override void OnRefresh()
    {
        _panel.Title = GameLocalization.GetProp_Building("Garden");
        Button_TakeResult.Label = GameLocalization.Get("Panel", "Garden.TakeIt");
    }

    static string GetRelativeProbabilityText(float aboveMin, float range) => GameLocalization.GetProp_Building(
        range < SmallestRange ? "Normal" : (aboveMin / range) switch
        {
            >= 0.8f => "VeryHigh",
            >= 0.6f => "High",
            >= 0.4f => "Normal",
            >= 0.2f => "Low",
            _ => "VeryLow",
        });

    static Text NewFact() => new() { Style = Theme.Body, Color = Theme.SoftInk };

    static Row NewExpectation(string icon, string title, Text fact) => new()
    {
        Grow = 1, Spacing = 12, Align = Align.Center,
        Children = { new Image(icon) { Size = new Vector2(64) }, new Column { Children = { new PanelText(title, Theme.Button), fact } } },
    };

    /// <summary>A kind of building that changes the gifts from nearby.</summary>
    sealed class Neighbour : TipArea
    {
        readonly GardenInfluenceRule _rule;
        readonly BuildingData _building;
        readonly Well _icon = new(room: 5) { Size = new Vector2(84, 68) };
        readonly Text _name = new() { Style = Theme.Caption, Color = Theme.Ink };
        readonly Text _state = new() { Style = Theme.Caption };

        public Neighbour(GardenInfluenceRule rule, BuildingData building)
        {
            (_rule, _building) = (rule, building);
            Add(new Row
            {
                Anchors = Anchors.Fill, Spacing = 10, Align = Align.Center,
                Children = { _icon, new Column { Grow = 1, Children = { _name, _state } } },
            });
        }

        public EBuildingType Kind => _building.eBuildingType;

        public void SetConnectionText(bool isConnected)
        {
            (_icon.Picture.Sprite, _name.Value) = (_building.icon, _building.GetObjectName());
            _state.Value = GameLocalization.GetProp_Building(isConnected ? "Connected" : "Not connected");
            _state.Color = isConnected ? Theme.Success : Theme.SoftInk;
            Tip = DescribeEffect() is { } effect ? new UIToolTipTrigger(_name.Value, effect) : null;
        }

        string? DescribeEffect() => _rule switch
        {
            { CategoryDeltas: [var delta, ..] } => GameLocalization.Get("Panel", $"Garden.More{delta.Category}"),
            { RarityDeltasByTier.Count: > 0 } => GameLocalization.Get("Panel", "Garden.Rarer"),
            _ => null,
        };
    }
}
