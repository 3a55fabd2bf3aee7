namespace SlimeFarm;

/// <summary>Follows one greenhouse while the player looks at it.</summary>
public sealed class UIPanelBuildingGreenHousePresenter : UIPresenterBase<UIPanelBuildingGreenHouseView>
{
    StagePropBuilding? _building;
    Data_BuildingGreenHouseController? _controller;
    Data_BuildingGreenHouse? _greenHouse;

    public UIPanelBuildingGreenHousePresenter()
    {
        View.Button_ChangeCrop.Clicked = () => new BM_GreenHouseChangeCrop(_building!.InstanceID).Invoke();
        View.Button_Takeout.Clicked = () =>
        {
            View.Hide();
            new BM_GreenHouseTakeoutCrop(_building!.InstanceID).Invoke();
        };
    }

    protected override void OnSetupCustomParameters()
    {
        Forget();
        if (Ctx is not { } ctx || !Require(out _building))
            return;
        _controller = ctx.Data.Contents.Context.GreenHouseController;
        _greenHouse = _controller.GetOrAddInstanceData(_building.InstanceID);
        _controller.OnBuffed += OnBuffed;
        _controller.OnBuffUpdated += OnBuffUpdated;
    }

    protected override void OnHide() => Forget();

    protected override void OnRefresh()
    {
        if (_greenHouse == null)
            return;
        View.SetInventoryCount(_building!.Inventory, _controller!.MaxCount);
        Services.Get<MasterData>().CropData.TryGetData(_greenHouse.Guid, out var crop);
        View.SetGrowingItem(crop, _controller, _building.Inventory);
        View.SetGrowth(_greenHouse.Growth);
        View.SetSavedItemFillPool(_building.Inventory, _controller.MaxCount, Managers.Data.FoodData);
    }

    void Forget()
    {
        if (_controller != null)
        {
            _controller.OnBuffed -= OnBuffed;
            _controller.OnBuffUpdated -= OnBuffUpdated;
        }
        _greenHouse = null;
    }

    void OnBuffed(Data_BuildingGreenHouse greenHouse)
    {
        if (greenHouse == _greenHouse)
            View.SetGrown();
    }

    void OnBuffUpdated(Data_BuildingGreenHouse greenHouse)
    {
        if (greenHouse == _greenHouse)
            OnRefresh();
    }
}
