namespace SlimeFarm.Engine;

/// <summary>One thing that a <see cref="FeedbackPlayer"/> does.</summary>
public abstract class Feedback
{
    public float Delay { get; set; }

    /// <summary>How long it takes; infinite for what goes on until it is stopped.</summary>
    public float Seconds { get; set; }

    protected internal abstract void Start(FeedbackPlayer player);

    /// <summary>Called when the player is stopped, also before the feedback has started.</summary>
    protected internal virtual void Stop(FeedbackPlayer player) { }
}

/// <summary>Hangs the effect below another object: at its origin, or where it is.</summary>
public sealed class SetParentFeedback : Feedback
{
    public Transform? Parent { get; set; }

    public bool KeepsWorldPose { get; set; }

    protected internal override void Start(FeedbackPlayer player)
    {
        if (Parent == null)
            return;
        if (KeepsWorldPose)
            player.Object.SetParent(Parent.Object);
        else
            player.Transform.ResetUnder(Parent.Object);
    }
}

/// <summary>Moves the effect from one place to another, each a point below its parent or another object.</summary>
public sealed class MoveFeedback : Feedback
{
    public Vector2? From { get; set; }

    public Transform? FromObject { get; set; }

    public Vector2? To { get; set; }

    public Transform? ToObject { get; set; }

    public Ease Ease { get; set; } = Ease.OutQuad;

    protected internal override void Start(FeedbackPlayer player)
    {
        var transform = player.Transform;
        var end = Find(transform, To, ToObject) ?? transform.LocalPosition;
        if (Seconds <= 0)
        {
            transform.LocalPosition = end;
            return;
        }
        transform.LocalPosition = Find(transform, From, FromObject) ?? transform.LocalPosition;
        Tween.Move(transform, end, Seconds).Ease(Ease);
    }

    protected internal override void Stop(FeedbackPlayer player) => Tween.Kill(player.Transform);

    static Vector2? Find(Transform transform, Vector2? point, Transform? thing) =>
        thing == null ? point : transform.Object.Parent?.Transform.ToLocal(thing.Position) ?? thing.Position;
}

/// <summary>Changes the size of the effect.</summary>
public sealed class ScaleFeedback : Feedback
{
    public Vector2? From { get; set; }

    public Vector2 To { get; set; } = Vector2.One;

    public Ease Ease { get; set; } = Ease.OutQuad;

    protected internal override void Start(FeedbackPlayer player)
    {
        player.Transform.LocalScale = Seconds > 0 ? From ?? player.Transform.LocalScale : To;
        if (Seconds > 0)
            Tween.Scale(player.Transform, To, Seconds).Ease(Ease);
    }

    protected internal override void Stop(FeedbackPlayer player) => Tween.Kill(player.Transform);
}

/// <summary>Writes a text.</summary>
public sealed class TextFeedback(StageText target) : Feedback
{
    public StageText Target => target;

    public string Text { get; set; } = "";

    protected internal override void Start(FeedbackPlayer player) => target.Text = Text;
}

/// <summary>Plays particles with everything below them.</summary>
public sealed class ParticlesFeedback(ParticleEmitter emitter) : Feedback
{
    public ParticleEmitter Emitter => emitter;

    protected internal override void Start(FeedbackPlayer player) => emitter.Play();

    protected internal override void Stop(FeedbackPlayer player) => emitter.Stop();
}

/// <summary>Does anything else: a sound, a shake, a fade. What it undoes when stopped is up to it.</summary>
public sealed class ActionFeedback(Action start, Action? stop = null) : Feedback
{
    protected internal override void Start(FeedbackPlayer player) => start();

    protected internal override void Stop(FeedbackPlayer player) => stop?.Invoke();
}
