namespace SlimeFarm;

/// <summary>One order: its dish fills up while it is cooked, and again for the next one.</summary>
public sealed class UIRestaurantCookingSlotItem : Card, IUpdate
{
    const int StartSounds = 11;

    readonly Well _well = new() { Size = new Vector2(106, 90) };
    readonly Image _imageFill = new() { Anchors = Anchors.Fill, Margin = 8, FillWay = FillWay.Up };
    readonly Text _textName = new() { Style = Theme.Button, Color = Theme.Ink };
    readonly Pill _textCount = new();
    readonly Text _textState = new() { Style = Theme.Caption, Color = Theme.SoftInk };
    readonly Row _materials = new() { Spacing = 14 };
    readonly RowPool<IngredientCount> _materialCounts;
    readonly IconButton _buttonCancel = new("UI/glyph-close", 48, 0.5f);

    Glide _cooked = new(0);

    public UIRestaurantCookingSlotItem()
    {
        _materialCounts = new RowPool<IngredientCount>(_materials, static () => new IngredientCount());
        _well.Picture.Silhouette = Theme.Line;
        _well.Children.Add(_imageFill);
        Height = 114;
        Children.Add(new Row
        {
            Anchors = Anchors.Fill, Padding = new Edges(Theme.CardPadding, Theme.CardPadding, 16, Theme.CardPadding), Spacing = 16, Align = Align.Center,
            Children =
            {
                _well,
                new Column
                {
                    Grow = 1, Spacing = 4,
                    Children =
                    {
                        new Row { Spacing = 12, Align = Align.Center, Children = { _textName, _textCount } }, _textState, _materials,
                    },
                },
                _buttonCancel,
            },
        });
        _buttonCancel.Clicked = () => new BM_RestaurantCancelCooking(CookingSlot!).Invoke();
    }

    public CookingSlot? CookingSlot { get; private set; }

    public void Setup(CookingSlot slot)
    {
        if (slot != CookingSlot)
        {
            Forget();
            CookingSlot = slot;
            slot.OnProgress += OnProgress;
            _cooked.Jump(slot.Progress * slot.RequestItemCount);
        }
        Services.Get<MasterData>().FoodData.TryGetData(slot.FoodGuid, out var food);
        _well.Picture.Sprite = _imageFill.Sprite = food?.icon;
        _textName.Value = food?.GetObjectName() ?? "";
        _buttonCancel.Name = $"Cancel{food?.name}";
        Show(slot);
    }

    public void Update()
    {
        var cooked = _cooked.Value;
        _imageFill.Filled = cooked > 0 && cooked == CookingSlot?.RequestItemCount ? 1 : cooked % 1;
    }

    protected override void OnHidden() => Forget();

    void Forget()
    {
        if (CookingSlot != null)
            CookingSlot.OnProgress -= OnProgress;
        CookingSlot = null;
    }

    void OnProgress(CookingSlot slot)
    {
        if (slot.Progress > 0 && _cooked.Goal == 0)
            Services.Get<ManagerSound>().PlayUI($"Cooking/CookingStart{Rng.Shared.Range(0, StartSounds)}", 0.1f);
        _cooked.To(slot.Progress * slot.RequestItemCount, 1, Ease.Linear);
        Show(slot);
    }

    void Show(CookingSlot slot)
    {
        _textCount.Value = $"{NumberUtils.ToWithComma(slot.CompleteItemCount)} / {NumberUtils.ToWithComma(slot.RequestItemCount)}";
        _textState.Value = Describe(slot);
        _buttonCancel.Visible = !slot.IsDone();
        _materials.Visible = slot.IsWaitForMaterials();
        if (!_materials.Visible)
            return;
        _materialCounts.ReleaseAll();
        foreach (var (type, need) in slot.NeedMaterials)
        {
            var used = slot.UsedMaterials.GetValueOrDefault(type);
            _materialCounts.Get().Set(type, used < need ? $"{NumberUtils.ToWithComma(used)}/{NumberUtils.ToWithComma(need)}" : NumberUtils.ToWithComma(used), used >= need);
        }
    }

    static string Describe(CookingSlot slot)
    {
        if (slot.IsDone())
            return GameLocalization.GetProp_Building("Complete");
        if (!slot.IsStarted)
            return GameLocalization.GetProp_Building("WaitForNewCook");
        return slot.IsWaitForMaterials()
            ? GameLocalization.GetProp_Building("WaitForNewCookIngredient")
            : TimeUtils.GetRemainTimeString(slot.RemainTime);
    }
}
