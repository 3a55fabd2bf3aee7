namespace SlimeFarm;

/// <summary>A field as it looks on the farm: its soil, dry or wet, and each plant as far as it has grown.</summary>
public sealed class FieldPicture : Well
{
    const float PlantSize = 76, Side = 46;

    readonly Image _soil = NewLayer("Building/FarmField");
    readonly Image _wetSoil = NewLayer("Building/FarmField_Wet");
    readonly RowPool<Image> _plants;

    public FieldPicture()
    {
        Size = new Vector2(260, 102);
        Clips = true;
        var bed = new Control { Anchors = Anchors.Fill, Children = { _soil, _wetSoil } };
        Children.Insert(0, bed);
        _plants = new RowPool<Image>(bed, static () => new Image
        {
            Size = new Vector2(PlantSize), Anchors = Anchors.BottomLeft, Pivot = new Vector2(0.5f, 1), Origin = new Vector2(0.5f, 1),
        });
    }

    public void Show(Data_FarmField field, bool isInstalled)
    {
        IsLocked = !isInstalled;
        _wetSoil.Visible = isInstalled && field.IsActive() && field.IsWatered;
        _soil.Silhouette = Picture.Silhouette;
        _plants.ReleaseAll();
        if (!field.TryGetCropData(out var crop) || Assets.Category("Crops/" + crop.name) is not { Count: > 0 } stages)
            return;
        for (var i = 0; i < field.Progress.Count; i++)
        {
            var plant = _plants.Get();
            var (picture, scale) = StagePropBuilding_FarmField_Plant.GetLook(field.Progress[i], stages);
            (plant.Sprite, plant.Scale, plant.Silhouette) = (picture, new Vector2(scale), Picture.Silhouette);
            plant.Position = new Vector2(float.Lerp(Side, Width - Side, i / Math.Max(1f, field.Progress.Count - 1)), -32);
        }
    }

    static Image NewLayer(string key) => new(key) { Anchors = Anchors.Bottom, Size = new Vector2(272, 96), Position = new Vector2(0, 8) };
}
