namespace SlimeFarm;

/// <summary>Sits on the picture of a building's outline and reports clicks on it, unless they go into a crowd.</summary>
public sealed class BuildingSilhouetteClickHandler : Component, IUpdate
{
    const int MostUnderPointer = 2;

    Action? _report;
    BoxCollider? _collider;

    public void Setup(BuildingSilhouetteManager manager, EBuildingType buildingType, BuildingData buildingData) =>
        _report = () => manager.OnSilhouetteClicked(buildingType, buildingData);

    public void Update()
    {
        if (!Input.WentUp(PointerButton.Left) || Ui.IsPointerOver)
            return;
        var hits = new BoxCollider[MostUnderPointer + 1];
        var count = StageHits.At(Services.Get<ManagerCamera>().MainCamera.ScreenToWorld(Input.Pointer), hits);
        if (count <= MostUnderPointer && hits.Take(count).Contains(_collider))
            _report?.Invoke();
    }

    protected override void OnFirstFrame()
    {
        _collider = Get<BoxCollider>();
        if (_collider is not { Enabled: true })
            Log.Warning("The outline of a building has nothing that could be clicked.");
    }
}
