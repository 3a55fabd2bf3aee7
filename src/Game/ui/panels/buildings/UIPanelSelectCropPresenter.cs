namespace SlimeFarm;

/// <summary>Hands the crop that the player chooses to whoever asked. Closing the panel chooses none.</summary>
public sealed class UIPanelSelectCropPresenter : UIPresenterBase<UIPanelSelectCropView>
{
    CropData[] _crops = [];
    Data_FarmField? _field;
    int _fields = 1;

    public UIPanelSelectCropPresenter() => View.Chosen = crop =>
    {
        View.Hide();
        OnSelectItem?.Invoke(crop);
    };

    /// <summary>Set by whoever asks, after showing the panel.</summary>
    public Action<CropData>? OnSelectItem { get; set; }

    protected override void OnSetupCustomParameters()
    {
        TryGetParameter(out _field);
        _fields = TryGetParameter(out int fields) ? fields : 1;
        if (Require<CropData[]>(out var crops))
            _crops = crops;
    }

    protected override void OnShow() => Managers.Sound.PlayUI("Popup", 0.5f);

    protected override void OnRefresh()
    {
        if (Ctx is not { } ctx)
            return;
        var field = _field == null ? null : ctx.Logic.FindFieldOnStage(_field)?.BuildingProp;
        if (field is { IsInstalled: false })
        {
            View.Hide(); // the player has stored it
            return;
        }
        View.Text_TodaySpecialCrops.Visible = _crops.Any(crop => FindBuff(crop) != null);
        foreach (var cell in View.Fill(_crops, _fields, ctx.Data.Player.Context.Inventory.GetItemCount(EItemType.Gem)))
        {
            if (FindBuff(cell.CropData!) is { } buff)
                cell.SetupBuff(buff, ctx.Data.MasterData.DefaultPlantData.GetTierByBuff(buff));
        }
        View.PlaceFor(field, Managers.UI.IsFarmDimmedBesides(View));
    }

    /// <summary>What the field gives for this crop today, unless it has had its gift already.</summary>
    BuffData? FindBuff(CropData crop) =>
        _field is { CurrentBuffData: null } && _field.TodayBuff.IsFor(crop)
            ? Managers.Data.BuffDataList.FirstOrDefault(buff => buff.guid == _field.TodayBuff.BuffId)
            : null;
}
