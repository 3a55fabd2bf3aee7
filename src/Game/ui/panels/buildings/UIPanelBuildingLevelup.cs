namespace SlimeFarm;

/// <summary>A building as it is and as it would be, what that costs, and what becomes possible with it.</summary>
public sealed class UIPanelBuildingLevelupView : UIViewBase
{
    readonly LevelCard _now = new();
    readonly LevelCard _next = new();
    readonly Price _textGemPrice = new(34);
    readonly PanelText _unlockTitle = new("LevelUp.NewlyPossible", Theme.Name);
    readonly Grid _unlockContents = new() { Cell = new Vector2(150, 136), Spacing = new Vector2(Theme.CardGap), Columns = 6 };

    public UIPanelBuildingLevelupView()
    {
        AddDim();
        Body.Add(new MilkPanel(icon: "UI/level-up")
        {
            TitleKey = "LevelUp.LevelUp", Anchors = Anchors.Center, Width = 1060, Closed = HideNormal,
            Children =
            {
                new Column
                {
                    Anchors = Anchors.Fill, Margin = new Edges(48, 136, 48, 36), Spacing = 20, Align = Align.Stretch,
                    Children =
                    {
                        new Row
                        {
                            Spacing = 24, Align = Align.Center, OwnAlign = Align.Center,
                            Children = { _now, new Image("UI/glyph-arrow") { Size = new Vector2(56), Silhouette = Theme.SoftInk }, _next },
                        },
                        _unlockTitle, _unlockContents,
                        new Row
                        {
                            Spacing = Theme.ButtonGap, Align = Align.Center,
                            Children = { _textGemPrice, new Control { Grow = 1 }, Button_Cancel, Button_OK },
                        },
                    },
                },
            },
        });
    }

    public JellyButton Button_OK { get; } = new() { Name = "LevelUp", Color = JellyColor.Leaf, MinWidth = 200, Height = 64 };

    public JellyButton Button_Cancel { get; } = new() { Name = "Cancel", MinWidth = 170, Height = 64 };

    public void Setup(BuildingData now, BuildingData next, int ownedGems)
    {
        _now.Show(now);
        _next.Show(next);
        _textGemPrice.Set(now.BuildingLevelUpCost, ownedGems);
        Button_OK.Color = ownedGems >= now.BuildingLevelUpCost ? JellyColor.Leaf : JellyColor.Milk;
    }

    public void SetupUnlockContent(IEnumerable<StagePropData> contents)
    {
        _unlockContents.Children.Clear();
        foreach (var content in contents)
            _unlockContents.Add(new UIUnlockContentItem(content));
        _unlockTitle.Visible = _unlockContents.Visible = _unlockContents.Children.Count > 0;
    }

    protected override void OnRefresh()
    {
        Button_OK.Label = GameLocalization.Get("Panel", "FarmHouse.LevelUp");
        Button_Cancel.Label = GameLocalization.GetDefault("cancel");
    }

    /// <summary>One level of the building.</summary>
    sealed class LevelCard : Column
    {
        readonly Well _picture = new() { Size = new Vector2(220, 176) };
        readonly Text _name = new() { Style = Theme.Button, Color = Theme.Ink };

        public LevelCard()
        {
            Spacing = 8;
            Align = Align.Center;
            Children.Add(_picture);
            Children.Add(_name);
        }

        public void Show(BuildingData data)
        {
            _picture.Picture.Sprite = data.icon;
            _name.Value = $"{data.GetObjectName()} {NumberUtils.ToLevel(data.BuildingLevel)}";
        }
    }
}

/// <summary>Asks whether the building shall grow. However the panel goes away without a yes, the answer is no.</summary>
public sealed class UIPanelBuildingLevelupPresenter : UIPresenterBase<UIPanelBuildingLevelupView>
{
    Action<bool>? _onLevelUp;

    public UIPanelBuildingLevelupPresenter()
    {
        View.Button_OK.Clicked = () =>
        {
            Answer(true);
            View.Hide();
        };
        View.Button_Cancel.Clicked = View.HideNormal;
    }

    protected override void OnSetupCustomParameters()
    {
        Answer(false);
        TryGetParameter(out _onLevelUp);
        if (Ctx is not { } ctx || !Require<StagePropBuilding>(out var building)
            || building.BuildingData is not { BuildingDataOfNextLevel: { } next } now)
            return;
        View.Setup(now, next, ctx.Data.Player.Context.Inventory.GetItemCount(EItemType.Gem));
        View.SetupUnlockContent(FindUnlocked(next));
    }

    protected override void OnShow() => View.Button_OK.TakeFocus();

    protected override void OnHide() => Answer(false);

    /// <summary>Buildings that wait for exactly this level, then crops that need nothing else.</summary>
    static IEnumerable<StagePropData> FindUnlocked(BuildingData next)
    {
        var buildings = Managers.Data.GetAllContentLockConfigs()
            .Where(config => Opens(config.UnlockCondition, next))
            .Select(static config => config.UnlockContentDataObject)
            .OfType<BuildingData>();
        var crops = Managers.Data.CropData.DataList.Where(crop =>
            crop.RequiredBuildingLevel.Count == 1
                && crop.RequiredBuildingLevel.GetValueOrDefault(next.eBuildingType) == next.BuildingLevel);
        return [.. buildings, .. crops];
    }

    static bool Opens(UnlockCondition? condition, BuildingData next) => condition switch
    {
        BuildingLevelUnlockCondition level => level.RequiredBuildingType == next.eBuildingType && level.RequiredLevel == next.BuildingLevel,
        MultipleUnlockCondition several => several.Conditions.Exists(part => Opens(part, next)),
        _ => false,
    };

    /// <summary>The first answer counts.</summary>
    void Answer(bool isWanted)
    {
        var onLevelUp = _onLevelUp;
        _onLevelUp = null;
        onLevelUp?.Invoke(isWanted);
    }
}
