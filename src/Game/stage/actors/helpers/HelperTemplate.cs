/*
 * Each build first gives the scene object its viewer, with sprite, clips and furnishing, and only
 * then adds the actor, since both the actor and its emoji bubble are made from that viewer.
 */
namespace SlimeFarm;

/// <summary>How dogs and robots are put together.</summary>
public static class HelperTemplate
{
    public static void BuildDog(SceneObject thing, NpcData data)
    {
        var viewer = Build(thing, data, "dog");
        thing.Add(new StageActor_NpcHappy { Viewer = viewer, EmojiController = EmojiController.Build(viewer) });
    }

    public static void BuildRobotCleaner(SceneObject thing, NpcData data)
    {
        var viewer = Build(thing, data, "cleaner");
        thing.Add(new StageActor_RobotCleaner { Viewer = viewer, EmojiController = EmojiController.Build(viewer) });
    }

    /// <summary>
    /// The picture follows the title in the data, the clips follow the caller: two dogs with
    /// different titles look different but both move by the "dog" set.
    /// </summary>
    static StageObjectSpriteViewer Build(SceneObject thing, NpcData data, string movements)
    {
        var viewer = StageObjectSpriteViewer.Build(thing, Assets.Sprite("Actor/" + data.title), looksRight: true);
        viewer.Renderer.Object.Add(new SpriteAnimator { Clips = Animations.Get(movements) });
        SlimeTemplate.Furnish(viewer);
        return viewer;
    }
}
