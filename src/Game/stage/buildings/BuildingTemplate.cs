namespace SlimeFarm;

/// <summary>
/// How a building is put together: its picture, and at the picture's anchors what moves by itself and what glows. Each part is an object
/// named like its anchor, so that the building's component finds it.
/// </summary>
public static class BuildingTemplate
{
    static readonly Color Fire = Color.Hex("#ffc800");
    static readonly Color Cold = Color.Hex("#7fd8ff");

    public static void Register() => Templates.Register<BuildingData>(data => new Template(data.title, thing => Build(thing, data)));

    /// <summary>The building's usual look, a label in the category "Building".</summary>
    public static string GetLabel(BuildingData data) => data.eBuildingType switch
    {
        EBuildingType.FarmHouse => $"FarmHouse{data.BuildingLevel:00}",
        EBuildingType.SlimeTrap => "SlimeTrap0",
        var kind => kind.ToString(),
    };

    static bool IsPreview(BuildingData data) => data.eBuildingType is EBuildingType.Preview or EBuildingType.PreviewForInstall;

    static void Build(SceneObject thing, BuildingData data)
    {
        var viewer = StageObjectSpriteViewer.Build(thing, IsPreview(data) ? null : Assets.Sprite("Building/" + GetLabel(data)));
        thing.Add(new StagePropBuilding { Viewer = viewer });
        Tufts.Plant(viewer.Renderer);
        thing.Add(new TutorialWorldId(data.eBuildingType.ToString()));
        BuildingKinds.Of(data.eBuildingType).Component?.Invoke(thing, viewer);
        if (data.eBuildingType is EBuildingType.Scarecrow or EBuildingType.FloweryPath)
            viewer.UpdateShader_Wind(amount: 0.2f, speed: 1.5f);
        if (viewer.Renderer.Sprite is not { } sprite)
            return;
        foreach (var (anchor, place) in sprite.Anchors)
        {
            var part = new SceneObject(anchor, viewer.Renderer.Object);
            part.Transform.LocalPosition = sprite.ToLocal(place.Point);
            Furnish(part, anchor.Split('-')[0], place.Radius / sprite.PixelsPerUnit, data);
        }
        if (sprite.Anchors.Keys.Any(static anchor => anchor.StartsWith(StagePropBuilding_Roof.Anchor, StringComparison.Ordinal)))
            thing.Add<StagePropBuilding_Roof>();
    }

    static void Furnish(SceneObject part, string anchor, float radius, BuildingData data)
    {
        switch (anchor)
        {
            case "light":
                AddLamp(part, radius, data.eBuildingType);
                break;
            case "sails" or "wheel" or "flame": // "Windmill_Sails"
                AddMoving(part, $"Building/{GetLabel(data)}_{char.ToUpperInvariant(anchor[0])}{anchor[1..]}", anchor);
                break;
            case "smoke":
                AddMoving(part, "Effect/Smoke", "smoke");
                break;
        }
    }

    static void AddMoving(SceneObject part, string picture, string movement)
    {
        part.Add(new SpriteRenderer { Sprite = Assets.Sprite(picture) });
        part.Add(new SpriteAnimator { Clips = Animations.Get(movement) });
    }

    static void AddLamp(SceneObject part, float reach, EBuildingType kind)
    {
        var (color, flicker) = kind switch
        {
            EBuildingType.Campfire => (Fire, BuildingLightFlickerSettings.Candle),
            EBuildingType.SlimeLaboratory => (Cold, BuildingLightFlickerSettings.Fluorescent),
            EBuildingType.RobotCleaner => (BuildingLight.Warm, BuildingLightFlickerSettings.UnstableBulb),
            _ => (BuildingLight.Warm, BuildingLightFlickerSettings.Default),
        };
        BuildingLight.Hang(part, color, reach, flicker, followsDay: kind is not (EBuildingType.Campfire or EBuildingType.Restaurant));
    }
}
