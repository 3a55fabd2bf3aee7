namespace SlimeFarm;

/// <summary>One order: its dish fills up while it is cooked, and again for the next one.</summary>
public sealed class UIRestaurantCookingSlotItem : Card, IUpdate
{
    const int StartSounds = 11;

    readonly Well _well = new() { Size = new Vector2(94) };
    readonly Image _imageFill = new() { Anchors = Anchors.Fill, Margin = 8, FillWay = FillWay.Up };
    readonly Text _textName = new() { Style = Theme.Body with { Weight = FontWeight.ExtraBold }, Color = Theme.Ink };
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
        Height = 118;
        Children.Add(new Row
        {
            Anchors = Anchors.Fill, Padding = Theme.CardPadding, Spacing = 12, Align = Align.Center,
            Children =
            {
                _well,
                new Column
                {
                    Grow = 1,
                    Children =
                    {
                        _textName, new Row { Spacing = 12, Align = Align.Center, Children = { _textCount, _textState } }, _materials,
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
        _textName.Value = $"{food?.GetObjectName()} x {NumberUtils.ToWithComma(slot.RequestItemCount)}";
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
        _textCount.Visible = slot.IsStarted && !slot.IsWaitForMaterials();
        _textState.Value = Describe(slot);
        _buttonCancel.Visible = !slot.IsDone();
        _materials.Visible = slot.IsWaitForMaterials();
        if (_materials.Visible)
            ShowMissing(slot);
    }

    /// <summary>An ingredient is taken for the whole order or not at all.</summary>
    void ShowMissing(CookingSlot slot)
    {
        _materialCounts.ReleaseAll();
        foreach (var (type, need) in slot.NeedMaterials)
        {
            if (slot.UsedMaterials.GetValueOrDefault(type) < need)
                _materialCounts.Get().Set(type, NumberUtils.ToWithComma(need), isEnough: false);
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
