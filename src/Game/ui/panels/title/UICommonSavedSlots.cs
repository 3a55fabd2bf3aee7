namespace SlimeFarm;

/// <summary>The five farms, one below the other; one of them is chosen.</summary>
public sealed class UICommonSavedSlots : UIComponentBase
{
    readonly UISavedStageSlot[] _rows;

    public UICommonSavedSlots()
    {
        _rows = [.. Enumerable.Range(0, StageSaveLoadManager.MaxSlots).Select(_ => new UISavedStageSlot())];
        Entrance = () => _rows.FirstOrDefault(static row => row.IsChosen)?.Face;
        var column = Add(new Column { Anchors = Anchors.Fill, Spacing = 14, Align = Align.Stretch });
        foreach (var row in _rows)
        {
            column.Add(row);
            row.OnSelected += TurnOffOthers;
            row.OnDoubleClicked += () => OnDoubleClick?.Invoke();
        }
    }

    public event Action? OnDoubleClick;

    public override void Refresh() => RefreshSavedSlots();

    public void RefreshSavedSlots()
    {
        var stage = Services.Get<ManagerStage>();
        foreach (var (row, properties) in _rows.Zip(stage.GetSaveFileProperties()))
            row.SetSlotProperties(properties);
        foreach (var row in _rows)
            row.SetToggle(row.SlotId == stage.GetCurrentSaveSlot());
    }

    void TurnOffOthers(UISavedStageSlot chosen)
    {
        foreach (var row in _rows.Where(row => row != chosen))
            row.SetToggle(false);
    }
}
