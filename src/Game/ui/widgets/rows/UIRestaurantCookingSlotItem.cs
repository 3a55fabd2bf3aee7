namespace SlimeFarm;

/// <summary>One order: its dish wobbles, steams and fills up while it is cooked, and again for the next one.</summary>
public sealed class UIRestaurantCookingSlotItem : Card, IUpdate
{
    public enum EState { Init, CookingReady, CookingWaitForMaterials, CookingProgress, CookingDone }

    const int StartSounds = 11;
    const float MostTilt = 3, SteamSeconds = 1.4f;

    readonly Well _well = new() { Size = new Vector2(94) };
    readonly Image _imageFill = new() { Anchors = Anchors.Fill, FillWay = FillWay.Up };
    readonly Image _steam = new("UI/steam") { Size = new Vector2(36), Anchors = Anchors.Top, Visible = false };
    readonly Text _textName = new() { Style = Theme.Body with { Weight = FontWeight.ExtraBold }, Color = Theme.Ink };
    readonly Pill _textCount = new();
    readonly Text _textState = new() { Style = Theme.Caption, Color = Theme.SoftInk };
    readonly Row _materials = new() { Spacing = 10 };
    readonly RowPool<IngredientCount> _materialCounts;
    readonly IconButton _buttonCancel = new("UI/glyph-close", 44, 0.5f) { Anchors = Anchors.TopRight, Position = new Vector2(-12, 10) };
    Glide _cooked = new(0);

    public UIRestaurantCookingSlotItem()
    {
        _materialCounts = new RowPool<IngredientCount>(_materials, static () => new IngredientCount());
        _well.IsPale = true;
        _well.Picture.Add(_imageFill);
        _well.Add(_steam);
        Height = 142;
        Children.Add(new Row
        {
            Anchors = Anchors.Fill, Padding = new Edges(16, 12), Spacing = 12, Align = Align.Center,
            Children =
            {
                _well,
                new Column
                {
                    Grow = 1, Spacing = 4,
                    Children =
                    {
                        _textName, new Row { Spacing = 8, Align = Align.Center, Children = { _textCount, _textState } }, _materials,
                    },
                },
            },
        });
        Add(_buttonCancel).Clicked = () => new BM_RestaurantCancelCooking(CookingItemData!.CookingSlot).Invoke();
    }

    public ItemData? CookingItemData { get; private set; }

    public EState State { get; private set; }

    /// <summary>The order has given some pieces; tells where it is shown, what it is, and how many.</summary>
    public Action<Control, EItemType, int>? Completed { get; init; }

    public void Setup(ItemData data)
    {
        var slot = data.CookingSlot;
        if (slot != CookingItemData?.CookingSlot)
        {
            Forget();
            ListenWhileShown(
                () =>
                {
                    slot.OnProgress += OnProgress;
                    slot.OnItemCompleted += OnItemCompleted;
                },
                () =>
                {
                    slot.OnProgress -= OnProgress;
                    slot.OnItemCompleted -= OnItemCompleted;
                });
            _cooked.Jump(slot.Progress * slot.RequestItemCount);
        }
        CookingItemData = data;
        _well.Picture.Sprite = _imageFill.Sprite = data.FoodData?.icon;
        _textName.Value = data.FoodData?.GetObjectName() ?? "";
        _buttonCancel.Name = $"Cancel{data.FoodData?.name}";
        ChangeState(slot);
    }

    public void Update()
    {
        var cooked = _cooked.Value;
        _imageFill.Filled = cooked > 0 && cooked == CookingItemData?.Count ? 1 : cooked % 1;
    }

    protected override void OnHidden() => Forget();

    void Forget()
    {
        CookingItemData = null;
        Enter(EState.Init);
    }

    void OnItemCompleted(CookingSlot slot, int count) => Completed?.Invoke(this, slot.ItemType, count);

    void OnProgress(CookingSlot slot)
    {
        _cooked.To(slot.Progress * slot.RequestItemCount, slot.IsDone() ? 0.5f : 1, Ease.Linear);
        ChangeState(slot);
    }

    void ChangeState(CookingSlot slot)
    {
        Enter(!slot.IsStarted ? EState.CookingReady
            : slot.IsWaitForMaterials() ? EState.CookingWaitForMaterials
            : slot.IsDone() ? EState.CookingDone : EState.CookingProgress);
        var ordered = NumberUtils.ToWithComma(slot.RequestItemCount);
        _textCount.Value =
            State >= EState.CookingProgress ? $"{NumberUtils.ToWithComma(slot.CompleteItemCount)} / {ordered}" : $"x {ordered}";
        _textState.Value = State switch
        {
            EState.CookingReady => GameLocalization.GetProp_Building("WaitForNewCook"),
            EState.CookingWaitForMaterials when CookingItemData!.Kitchen.IsHeldUpBy(slot) =>
                GameLocalization.GetProp_Building("EverythingWaitsFor", new TextArgs { ["food"] = NameFirstMissing(slot) }),
            EState.CookingWaitForMaterials => GameLocalization.GetProp_Building("WaitForNewCookIngredient"),
            EState.CookingDone => GameLocalization.GetProp_Building("Complete"),
            _ => TimeUtils.GetRemainTimeString(slot.RemainTime),
        };
        ShowMaterials(slot);
    }

    void Enter(EState state)
    {
        if (state == State)
            return;
        if (state == EState.CookingProgress && State is EState.CookingReady or EState.CookingWaitForMaterials)
            Services.Get<ManagerSound>().PlayUI($"Cooking/CookingStart{Rng.Shared.Range(0, StartSounds)}", 0.1f);
        State = state;
        IsSelected = state >= EState.CookingWaitForMaterials;
        _buttonCancel.Visible = _materials.Visible = state != EState.CookingDone;
        _steam.Visible = state == EState.CookingProgress;
        Tween.Kill(_steam);
        Tween.Kill(_well.Picture);
        (_well.Picture.Scale, _well.Picture.Rotation) = (Vector2.One, 0);
        if (state == EState.CookingProgress)
            Simmer(_well.Picture);
    }

    /// <summary>Every pot has a rhythm of its own.</summary>
    void Simmer(Image dish)
    {
        Sequence.For(dish)
            .Append(Swell(1.05f, 0.4f, 0.7f)).Append(Swell(0.967f, 0.3f, 0.6f))
            .Append(Swell(1.033f, 0.5f, 0.8f)).Append(Swell(1, 0.4f, 0.7f))
            .Repeat().Real();
        Sequence.For(dish).Append(Tilt(MostTilt, 0.6f, 1.2f)).Append(Tilt(MostTilt, 0.6f, 1.2f)).Append(Tilt(0, 0.5f, 1)).Repeat().Real();
        Tween.Value(
            _steam, 0, 1, SteamSeconds, static (steam, x) => (steam.Offset, steam.Alpha) = (new Vector2(0, 8 - 16 * x), 4 * x * (1 - x)))
            .Ease(Ease.Linear).Repeat().Real();

        Tween Swell(float scale, float shortest, float longest) =>
            dish.ScaleTo(new Vector2(scale), Rng.Shared.Range(shortest, longest)).Ease(Ease.InOutSine);

        Tween Tilt(float most, float shortest, float longest) =>
            dish.TurnTo(Rng.Shared.Range(-most, most), Rng.Shared.Range(shortest, longest)).Ease(Ease.InOutSine);
    }

    void ShowMaterials(CookingSlot slot)
    {
        _materialCounts.ReleaseAll();
        foreach (var (type, need) in slot.NeedMaterials)
        {
            var used = slot.UsedMaterials.GetValueOrDefault(type);
            if (used >= need)
                _materialCounts.Get().Set(type, $"{used}", isEnough: true);
            else
                _materialCounts.Get().Set(type, $"{used}/{need}", isEnough: IsInStock(type, need - used) ? null : false);
        }
    }

    /// <summary>The kitchen fetches it as soon as it is the order's turn.</summary>
    bool IsInStock(EItemType type, int count) => CookingItemData!.Materials?.HasItem(type, count) == true;

    /// <summary>There is room for one; the others are red in the row below.</summary>
    static string NameFirstMissing(CookingSlot slot) => GameLocalization.GetItemName(
        slot.NeedMaterials.First(need => slot.UsedMaterials.GetValueOrDefault(need.Key) < need.Value).Key);

    /// <summary>An order and its dish; none when the game does not know the dish any more.</summary>
    /// <param name="Kitchen">Where it is cooked.</param>
    /// <param name="CookingSlot">The order.</param>
    /// <param name="FoodData">The dish.</param>
    /// <param name="Materials">Where the ingredients lie; none without a windmill.</param>
    public sealed record ItemData(
        Data_BuildingRestaurant Kitchen, CookingSlot CookingSlot, FoodData? FoodData, GameItemInventory? Materials)
    {
        public int Count => CookingSlot.RequestItemCount;
    }
}
