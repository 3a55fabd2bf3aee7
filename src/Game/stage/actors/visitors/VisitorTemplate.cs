namespace SlimeFarm;

/// <summary>How butterflies and fireflies are put together.</summary>
public static class VisitorTemplate
{
    /// <summary>Lights hardly more than itself.</summary>
    const float GlowReach = 0.3f;

    static readonly Color Glow = Color.Hex("#a8d040");

    public static void BuildButterfly(SceneObject thing, NpcData data) =>
        thing.Add(new StageActor_ButterflyOfFlowers { Viewer = Build(thing, data, "butterfly") });

    public static void BuildFirefly(SceneObject thing, NpcData data)
    {
        var viewer = Build(thing, data, "firefly");
        viewer.Renderer.Object.Add(new Lamp { Color = Glow, Reach = GlowReach });
        thing.Add(new StageActor_Firefly { Viewer = viewer });
    }

    static StageObjectSpriteViewer Build(SceneObject thing, NpcData data, string movements)
    {
        var viewer = StageObjectSpriteViewer.Build(thing, Assets.Sprite("Actor/" + data.title));
        viewer.Collider.Size = Vector2.Zero; // what it flies over can be clicked
        viewer.Renderer.Object.Add(new SpriteAnimator { Clips = Animations.Get(movements) });
        return viewer;
    }
}
