namespace SlimeFarm;

/// <summary>Hands the crop that the player chooses to whoever asked. Closing the panel chooses none.</summary>
public sealed class UIPanelSelectCropPresenter : UIPresenterBase<UIPanelSelectCropView>
{
    CropData[] _crops = [];
    Func<CropData, CropYield> _getYield = null!;
    Data_FarmField? _field;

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
        if (Require<CropData[]>(out var crops) && Require<Func<CropData, CropYield>>(out var getYield))
            (_crops, _getYield) = (crops, getYield);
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
        View.Text_TodaySpecialCrops.Visible = _crops.Any(crop => _field?.GetOffer(crop) != null);
        foreach (var cell in View.Fill(_crops, _getYield, ctx.Data.Player.Context.Inventory.GetItemCount(EItemType.Gem)))
        {
            if (_field?.GetOffer(cell.CropData!) is { } buff)
                cell.SetupBuff(buff, ctx.Data.MasterData.DefaultPlantData.GetTierByBuff(buff));
        }
        View.PlaceFor(field, Managers.UI.IsFarmDimmedBesides(View));
    }
}
