namespace SlimeFarm;

/// <summary>How a slime is put together: body and face, the glow of rare ones, a bubble, and the way its kind moves.</summary>
public static class SlimeTemplate
{
    const string Light = "light-0";

    /// <summary>The record without a body of its own, which shows where a slime would be put.</summary>
    const string Preview = "_Preview";

    public static void Register() => Templates.Register<SlimeData>(data => new Template(
        data.title, data.title == Preview ? BuildPreview : thing => Build(thing, data)));

    /// <summary>Hangs into the body's picture what it marks: the place of a hat or a load, and a lamp.</summary>
    public static void Furnish(StageObjectSpriteViewer viewer)
    {
        var body = viewer.Renderer.Object;
        if (viewer.Renderer.Sprite is not { } sprite)
            return;
        viewer.WorkingHandle = AddPlace(body, sprite, "hat").Transform;
        if (sprite.Anchors.TryGetValue(Light, out var light))
            BuildingLight.Hang(AddPlace(body, sprite, Light), BuildingLight.Warm, light.Radius / sprite.PixelsPerUnit);
    }

    static void Build(SceneObject thing, SlimeData data)
    {
        var viewer = StageObjectSpriteViewer.Build(thing, Assets.Sprite("Slime/" + data.title), hasBack: true);
        var slime = thing.Add(new StageActor_Slime { Viewer = viewer, EmojiController = EmojiController.Build(viewer) });
        thing.Add(new SlimeActor_SelectIndicator { Slime = slime });
        thing.Add(new TutorialWorldId("Slime"));
        viewer.Renderer.Object.Add(new SpriteAnimator { Clips = Animations.Get(data.Movements) });
        Furnish(viewer);
    }

    static void BuildPreview(SceneObject thing)
    {
        var box = PlacementPreview.BuildBox(thing);
        var viewer = StageObjectSpriteViewer.Build(thing, null);
        viewer.SetSortingGroupOnly(StageObjectSortingGroup.PreviewStageObject);
        viewer.Renderer.Object.Add(new SpriteAnimator { Clips = Animations.Get("slime") });
        thing.Add(new StageActor_Preview { Viewer = viewer, Box = box });
    }

    static SceneObject AddPlace(SceneObject body, Sprite sprite, string anchor)
    {
        var place = new SceneObject(anchor, body);
        place.Transform.LocalPosition = sprite.AnchorAt(anchor);
        return place;
    }
}
