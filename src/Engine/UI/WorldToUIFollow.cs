namespace SlimeFarm.Engine;

/// <summary>Keeps controls at places on the stage, wherever these move.</summary>
public static class WorldToUIFollow
{
    static readonly List<Follower> All = [];

    /// <summary>Looks at the stage; the game sets it.</summary>
    public static Camera? Camera { get; set; }

    /// <summary>From now on the control's pivot stays at the object's place plus an offset in world units.</summary>
    public static void Follow(this Control control, Transform target, Vector2 offset = default)
    {
        control.StopFollowing();
        All.Add(new Follower(control, target, offset));
        Place(All[^1]);
    }

    public static void StopFollowing(this Control control)
    {
        for (var i = All.Count - 1; i >= 0; i--)
        {
            if (All[i].Control == control)
                All.RemoveAt(i);
        }
    }

    /// <summary>Happens every frame; whoever has just moved the view need not wait for it.</summary>
    public static void Update()
    {
        for (var i = All.Count - 1; i >= 0; i--)
        {
            Place(All[i]);
            if (All[i].Target.Object.IsDestroyed)
                All.RemoveAt(i);
        }
    }

    internal static void Reset()
    {
        All.Clear();
        Camera = null;
    }

    static void Place(in Follower follower)
    {
        var (control, target) = (follower.Control, follower.Target);
        control.Visible = Camera != null && target.Object.Active;
        if (control.Visible)
            control.MoveToScreen(Camera!.WorldToScreen(target.Position + follower.Offset));
    }

    readonly record struct Follower(Control Control, Transform Target, Vector2 Offset);
}
