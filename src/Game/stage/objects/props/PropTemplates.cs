/*
 * Registers a recipe for each kind of record, from which food, crops, dust, gems and decorations
 * are built. The lambdas hold on to their record, and pictures are looked up only when a recipe
 * runs on a node. A recipe first has StageObjectSpriteViewer.Build hang picture, hit box and
 * listener below the node, then adds the prop component that shares this viewer. Crumbs, tufts and
 * lamps take their picture or place from the viewer's renderer, so the viewer has to exist before
 * them.
 */
namespace SlimeFarm;

/// <summary>How the small things on the ground are put together from their records.</summary>
public static class PropTemplates
{
    /// <summary>The decoration without a picture of its own, which shows where another one would stand.</summary>
    const string Preview = "_Preview";

    /// <summary>Gems lie this far down on the grass, before the slimes' feet: on the line they would hide their faces.</summary>
    internal const float GemsInFront = 0.11f;

    public static void Register()
    {
        Templates.Register<FoodData>(data => new Template(data.title, thing => BuildFood(thing, data)));
        Templates.Register<CropData>(data => new Template(data.title, thing => BuildCrop(thing, data)));
        Templates.Register<EtcData>(data => new Template(data.title, thing => BuildPile(thing, data)));
        // The preview is told apart by its title and needs nothing else from its record, while
        // other decorations find their picture by name.
        Templates.Register<DecorationData>(data => new Template(
            data.title, data.title == Preview ? BuildPreview : thing => BuildDecoration(thing, data)));
        Templates.Register<DecorationDataSteamUGC>(data => new Template(data.title, thing => BuildSharedDecoration(thing, data)));
    }

    static void BuildFood(SceneObject thing, FoodData data)
    {
        var viewer = StageObjectSpriteViewer.Build(thing, Assets.Sprite("Food/" + data.name));
        thing.Add(new StagePropFood
        {
            Viewer = viewer,
            EatFeedback = AddCrumbs(thing, viewer, "Crumbs", count: 3),
            EatCompleteFeedback = AddCrumbs(thing, viewer, "Last crumbs", count: 10),
        });
        thing.Add(new TutorialWorldId("Food"));
    }

    /// <summary>Tiny pieces of the food itself jump out of it.</summary>
    static FeedbackPlayer AddCrumbs(SceneObject thing, StageObjectSpriteViewer viewer, string name, int count)
    {
        var crumbs = new SceneObject(name, thing);
        // The crumbs take the picture that the viewer has at this moment; giving the renderer
        // another one later doesn't change them by itself.
        var emitter = crumbs.Add(new ParticleEmitter
        {
            Sprite = viewer.Renderer.Sprite,
            SortingOrder = 1,
            Burst = count,
            Duration = 0,
            Area = new Vector2(0.12f, 0.1f),
            Life = (0.35f, 0.55f),
            Angle = (40, 140),
            Speed = (0.4f, 0.9f),
            Pull = new Vector2(0, -3),
            Spin = (-400, 400),
            Size = (0.12f, 0.22f),
        });
        // A crumb lives 0.55 seconds at most, so 0.6 lasts until the whole burst is gone.
        return crumbs.Add<FeedbackPlayer>().With(new ParticlesFeedback(emitter) { Seconds = 0.6f });
    }

    static void BuildCrop(SceneObject thing, CropData data)
    {
        // The first picture of the crop's category. An empty category gives null, which the viewer
        // accepts: it then shows nothing and leaves the hit box unfitted.
        var seedling = Assets.Category("Crops/" + data.name).FirstOrDefault();
        var viewer = StageObjectSpriteViewer.Build(thing, seedling);
        thing.Add(new StagePropCrop
        {
            Viewer = viewer,
            EatFeedback = AddCrumbs(thing, viewer, "Crumbs", count: 1),
            EatCompleteFeedback = AddCrumbs(thing, viewer, "Last crumbs", count: 10),
        });
    }

    static void BuildPile(SceneObject thing, EtcData data)
    {
        // Only dust is singled out; a record of any other item type becomes a gem.
        if (data.ItemType == EItemType.ETC_Dust)
            thing.Add(new StagePropETC_Dust { Viewer = StageObjectSpriteViewer.Build(thing, Assets.Sprite("Dust/0")) });
        else
            BuildGem(thing);
    }

    static void BuildGem(SceneObject thing)
    {
        var viewer = StageObjectSpriteViewer.Build(thing, Assets.Sprite("Gem/Gem_01_2"));
        // Lowers the picture's node, and the hit box on it, by 0.11. The gem's own node stays on
        // the line, so its position on the farm is unchanged.
        viewer.Renderer.Transform.LocalPosition = new Vector2(0, -GemsInFront);
        thing.Add(new StagePropETC_Gem { Viewer = viewer });
        thing.Add(new TutorialWorldId("Gem"));
    }

    static void BuildPreview(SceneObject thing)
    {
        var viewer = StageObjectSpriteViewer.Build(thing, null);
        viewer.SetSortingGroupOnly(StageObjectSortingGroup.PreviewStageObject);
        // Blocks the pointer for the reason Always, the default, so the hit box stays off until
        // that same reason is lifted.
        viewer.EnableCollider(false);
        thing.Add(new StagePropDecoration { Viewer = viewer });
        Tufts.Plant(viewer.Renderer);
        // Joins the plain decoration on the same node; both work on one viewer.
        thing.Add(new StagePropDecoration_Preview { Viewer = viewer, Box = PlacementPreview.BuildBox(thing) });
    }

    static void BuildSharedDecoration(SceneObject thing, DecorationDataSteamUGC data)
    {
        // The record must have at least one frame. The first is the picture at the start and
        // shapes the hit box, which isn't fitted again here for the frames that follow.
        var viewer = StageObjectSpriteViewer.Build(thing, data.Frames[0]);
        var decoration = thing.Add(new StagePropDecoration { Viewer = viewer });
        thing.Add(new StagePropDecoration_SteamUGC { Decoration = decoration, Player = viewer.Renderer.Object.Add<SheetPlayer>() })
            .Setup(data.Frames, data.FrameRate);
    }

    static void BuildDecoration(SceneObject thing, DecorationData data)
    {
        var viewer = StageObjectSpriteViewer.Build(thing, Assets.Sprite("Decoration/" + data.name));
        thing.Add(new StagePropDecoration { Viewer = viewer });
        Tufts.Plant(viewer.Renderer);
        // Without a picture there are no anchors to read, so the decoration gets no lamps.
        if (viewer.Renderer.Sprite is not { } sprite)
            return;
        foreach (var (anchor, place) in sprite.Anchors)
        {
            if (!anchor.StartsWith("light"))
                continue;
            // The lamp hangs directly below the body and keeps the anchor's name, so the viewer's
            // FindAnchors finds it under "light". Being a child of the body, it takes its place in
            // the picture's own coordinates.
            var lamp = new SceneObject(anchor, viewer.Renderer.Object);
            lamp.Transform.LocalPosition = sprite.ToLocal(place.Point);
            // The anchor's radius is in pixels and the lamp's in units: 50 pixels at 100 pixels
            // per unit give 0.5.
            BuildingLight.Hang(lamp, BuildingLight.Warm, place.Radius / sprite.PixelsPerUnit);
        }
    }
}
