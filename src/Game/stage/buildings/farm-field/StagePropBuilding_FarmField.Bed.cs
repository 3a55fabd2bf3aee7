namespace SlimeFarm;

/// <summary>The bed: its plants, and the water on it.</summary>
public sealed partial class StagePropBuilding_FarmField
{
    /// <summary>No two rows look the same.</summary>
    const float Unevenness = 0.01f;

    const float WateringSeconds = 1.1f;

    readonly List<StagePropBuilding_FarmField_Plant> _plants = [];

    /// <summary>A plant has left the bed at the harvest; whoever listens is forgotten after one harvest.</summary>
    public event Action<StagePropBuilding_FarmField_Plant>? OnInstantHarvested;

    /// <summary>After a harvest, a new crop comes up only when the last plant has left the bed.</summary>
    public bool HasPlants => _plants.Count > 0;

    /// <summary>Its picture knows the places of the first and the last plant.</summary>
    public required SpriteRenderer Soil { get; init; }

    public required SpriteRenderer WetSoil { get; init; }

    public required FeedbackPlayer WateringCan { get; init; }

    /// <summary>For templates.</summary>
    public static void Build(SceneObject thing, StageObjectSpriteViewer viewer)
    {
        var soil = viewer.Renderer;
        thing.Add(new StagePropBuilding_FarmField
        {
            Soil = soil,
            WetSoil = new SceneObject("WetSoil", soil.Object).Add(new SpriteRenderer
            {
                Sprite = Assets.Sprite("Building/FarmField_Wet"), Enabled = false,
            }),
            WateringCan = BuildWateringCan(thing),
            FeelIcon = UIWorldFeelIcon.Build(thing, lift: 0.25f),
            ProgressNote = UIWorldNote.Build(thing, height: 0.45f),
            BuffNote = UIWorldNote.Build(thing, height: 0.68f),
            GreatSuccess = BuildGreatSuccess(thing),
        });
    }

    /// <summary>It passes over the bed from left to right.</summary>
    static FeedbackPlayer BuildWateringCan(SceneObject thing)
    {
        var can = new SceneObject("WateringCan", thing);
        return can.Add<FeedbackPlayer>()
            .With(new ActionFeedback(() =>
            {
                can.Transform.LocalPosition = new Vector2(-0.35f, 0.3f);
                Tween.MoveX(can.Transform, 0.05f, WateringSeconds).Ease(Ease.InOutSine);
            }))
            .Show(Assets.Sprite("Building/WateringCan"), WateringSeconds, static picture =>
            {
                picture.Alpha = 1;
                picture.Transform.LocalRotation = 0;
                Tween.Rotate(picture.Transform, -25, 0.2f);
                picture.Fade(0.2f, delay: WateringSeconds - 0.2f);
            })
            .Throw(new ParticleEmitter
            {
                Sprite = EffectParts.Picture("Drop"), Rate = 36, Duration = WateringSeconds - 0.4f, Area = new Vector2(0.03f, 0.02f),
                Life = 0.3f, Angle = (-60, -20), Speed = (0.3f, 0.5f), Pull = new Vector2(0, -2.5f), Size = (0.4f, 0.6f),
            }, delay: 0.2f, at: new Vector2(0.2f, 0.06f));
    }

    /// <summary>One plant for each plot, side by side.</summary>
    void PlantRow(Data_FarmField farmField)
    {
        if (!farmField.TryGetCropData(out var crop) || Soil.Sprite is not { } bed)
            return;
        var (first, last) = (bed.AnchorAt("crop-0"), bed.AnchorAt("crop-3"));
        var steps = Math.Max(1, farmField.Progress.Count - 1);
        for (var i = 0; i < farmField.Progress.Count; i++)
        {
            var place = Vector2.Lerp(first, last, i / (float)steps).OffsetY(-Unevenness, Unevenness);
            _plants.Add(StagePropBuilding_FarmField_Plant.Plant(crop, Soil.Object, place));
        }
    }

    void UpdatePlantsVisual(Data_FarmField farmField)
    {
        for (var i = 0; i < _plants.Count && i < farmField.Progress.Count; i++)
            _plants[i].GrowUp(farmField.Progress[i]);
        UpdateNotes(farmField);
        if (farmField is { IsWatered: true, IsDone: false } && !WetSoil.Enabled)
            WateringCan.Play();
        WetSoil.Enabled = farmField.IsWatered;
    }

    /// <summary>One plant after another leaves the bed, also while the field is moved. A failure keeps no other one in.</summary>
    async Task HarvestingProcess()
    {
        var (harvested, listeners) = (_plants.ToArray(), OnInstantHarvested);
        _plants.Clear();
        OnInstantHarvested = null;
        foreach (var plant in harvested)
        {
            await plant.Harvested();
            if (!this.IsAlive())
                return;
            try
            {
                listeners?.Invoke(plant);
            }
            catch (Exception e)
            {
                Log.Exception(e, "Harvesting a plant failed");
            }
            plant.Object.Destroy();
        }
        if (_fsm.CurrentState == EState.Harvesting)
            _fsm.ChangeState(EState.Init); // some fields are planted again at once
    }

    void ClearBed()
    {
        WateringCan.Stop();
        WetSoil.Enabled = false;
        foreach (var plant in _plants)
            plant.Object.Destroy();
        _plants.Clear();
    }
}
