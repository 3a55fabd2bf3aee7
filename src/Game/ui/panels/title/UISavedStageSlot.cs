namespace SlimeFarm;

/// <summary>One of the five farms on the title: click to choose, click twice to start.</summary>
public sealed class UISavedStageSlot : UIComponentBase
{
    const int LargestHouse = 5;

    readonly Well _house = new() { Size = new Vector2(92) };
    readonly Card _card = new() { Anchors = Anchors.Fill };
    readonly EmptySlot _goEmptySlot = new() { Anchors = Anchors.Fill };
    readonly Row _goSaveSlotWrap;
    readonly GivenName _slotNameText = new();
    readonly Text _slotFarmLevel = new() { Style = Theme.Body, Color = Theme.Ink };
    readonly Text _slotPlayTime = new() { Style = Theme.Body, Color = Theme.SoftInk };
    readonly Text _slotLastTimeToPlay = new() { Style = Theme.Caption, Color = Theme.SoftInk, Align = Align.End };
    readonly IconButton _buttonChangeName = new("UI/glyph-edit", 48, 0.56f);
    readonly IconButton _buttonDelete = new("UI/glyph-delete", 48, 0.56f);

    SaveFileProperies? _saveFileProperies;

    public UISavedStageSlot()
    {
        Height = 126;
        _goSaveSlotWrap = new Row
        {
            Anchors = Anchors.Fill, Padding = new Edges(18, 14), Spacing = 22, Align = Align.Center,
            Children =
            {
                _house,
                new Column
                {
                    Grow = 1, Spacing = 6,
                    Children =
                    {
                        _slotNameText,
                        new Row
                        {
                            Spacing = 8, Align = Align.Center,
                            Children =
                            {
                                _slotFarmLevel, new Control { Width = 14 },
                                new Image("UI/glyph-clock") { Size = new Vector2(24), Silhouette = Theme.SoftInk }, _slotPlayTime,
                            },
                        },
                    },
                },
                new Column
                {
                    Spacing = 8, Align = Align.End,
                    Children = { new Row { Spacing = 12, Children = { _buttonChangeName, _buttonDelete } }, _slotLastTimeToPlay },
                },
            },
        };
        _card.Add(_goSaveSlotWrap);
        Add(_goEmptySlot);
        Add(_card);
        _card.Clicked = _goEmptySlot.Clicked = () => SetToggle(true);
        foreach (var face in (Control[])[_card, _goEmptySlot])
            face.With(new UIDoubleClickHelper()).OnDoubleClick += () =>
        {
            SetToggle(true);
            OnDoubleClicked?.Invoke();
        };
        _buttonChangeName.Clicked = ChangeName;
        _buttonDelete.Clicked = () => Delete().Forget("Deleting a farm");
    }

    public int SlotId { get; set; }

    /// <summary>Its farm is the one that starts.</summary>
    public bool IsChosen => _card.IsSelected;

    /// <summary>What a click chooses it by.</summary>
    public Pressable Face => _card.Visible ? _card : _goEmptySlot;

    public event Action<UISavedStageSlot>? OnSelected;

    public event Action? OnDoubleClicked;

    /// <summary>The row that is turned on is the farm that starts.</summary>
    public void SetToggle(bool isOn)
    {
        _card.IsSelected = _goEmptySlot.IsSelected = isOn;
        if (!isOn || _saveFileProperies == null)
            return;
        Services.Get<ManagerStage>().SetSaveSlot(_saveFileProperies.SlotId);
        OnSelected?.Invoke(this);
    }

    public void SetSlotProperties(SaveFileProperies properties)
    {
        _saveFileProperies = properties;
        SlotId = properties.SlotId;
        Name = $"Slot{SlotId}";
        _buttonChangeName.Name = $"Rename{SlotId}";
        _buttonDelete.Name = $"Delete{SlotId}";
        var isSaved = properties.FarmLevel > 0;
        (_card.Visible, _goEmptySlot.Visible) = (isSaved, !isSaved);
        if (!isSaved)
            return;
        _house.Picture.Sprite = Assets.Sprite($"Building/FarmHouse0{Math.Min(properties.FarmLevel, LargestHouse)}");
        _slotNameText.Value = properties.GetShownName();
        _slotFarmLevel.Value = NumberUtils.ToLevel(properties.FarmLevel);
        _slotPlayTime.Value = TimeUtils.GetRemainTimeString((int)properties.PlayTime);
        UpdateLastPlayTime();
    }

    public override void Refresh() => UpdateLastPlayTime();

    public void UpdateLastPlayTime()
    {
        if (_saveFileProperies is { } properties)
            _slotLastTimeToPlay.Value = TimeUtils.GetPassedTime(properties.SaveDateTime);
    }

    void ChangeName()
    {
        if (_saveFileProperies is not { } properties)
            return;
        Services.Get<ManagerUI>().ShowUI(EUIPanel.SaveSlotNameChanger, properties.GetShownName(), (Action<string>)(name =>
        {
            if (!Services.Get<ManagerStage>().RenameSaveSlot(SlotId, name))
                Tell("RenameSlotFailed").Forget("Telling that a name was not saved");
            SetSlotProperties(properties);
        }));
    }

    async Task Delete()
    {
        if (_saveFileProperies is not { } properties)
            return;
        var managers = new GameManagers();
        var question = GameLocalization.GetDefault("DeleteSavedGameSlot", new TextArgs { ["farm"] = properties.GetShownName() });
        if (!await managers.UI.Interactions.ShowMessageBox(EMessageBoxType.Final, question))
            return;
        try
        {
            managers.Stage.DeleteSaveSlot(SlotId);
            SetSlotProperties(managers.Stage.GetSaveFileProperties().Single(p => p.SlotId == SlotId));
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            Log.Exception(e, "Deleting a farm");
            await Tell("DeleteSlotFailed");
        }
    }

    static Task Tell(string key) =>
        Services.Get<ManagerUI>().Interactions.ShowMessageBox(EMessageBoxType.OkOnly, GameLocalization.GetDefault(key));
}
