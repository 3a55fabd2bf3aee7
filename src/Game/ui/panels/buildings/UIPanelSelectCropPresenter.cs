namespace SlimeFarm;

/// <summary>Hands the crop that the player chooses to whoever asked. Closing the panel chooses none.</summary>
public sealed class UIPanelSelectCropPresenter : UIPresenterBase<UIPanelSelectCropView>
{
    CropData[] _crops = [];
    Data_FarmField? _field;
    Action<CropData>? _onSelectItem;

    public UIPanelSelectCropPresenter() => View.Chosen = crop =>
    {
        View.Hide();
        _onSelectItem?.Invoke(crop);
    };

    protected override void OnSetupCustomParameters()
    {
        TryGetParameter(out _field);
        if (TryGetParameter<CropData[]>(out var crops))
            _crops = crops;
        TryGetParameter(out _onSelectItem);
    }

    protected override void OnShow() => Managers.Sound.PlayUI("Popup", 0.5f);

    protected override void OnRefresh()
    {
        if (Ctx is not { } ctx)
            return;
        foreach (var cell in View.Fill(_crops, ctx.Data.Player.Context.Inventory.GetItemCount(EItemType.Gem)))
        {
            if (FindBuff(cell.CropData!) is { } buff)
                cell.SetupBuff(buff, ctx.Data.MasterData.DefaultPlantData.GetTierByBuff(buff));
        }
    }

    /// <summary>What the field gives for this crop today, unless it has had its gift already.</summary>
    BuffData? FindBuff(CropData crop) =>
        _field is { CurrentBuffData: null } && _field.TodayBuff.IsFor(crop)
            ? Managers.Data.BuffDataList.FirstOrDefault(buff => buff.guid == _field.TodayBuff.BuffId)
            : null;
}
