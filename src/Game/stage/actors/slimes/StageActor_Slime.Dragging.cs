namespace SlimeFarm;

public sealed partial class StageActor_Slime
{
    const string DraggingLock = "Dragging";

    /// <summary>
    /// A hand that pets may stray by so many screen heights: a pull upwards lifts the slime only from there on, and none merges it before.
    /// </summary>
    const float LiftDistance = 0.035f;

    /// <summary>Units per second and second: it falls like something light.</summary>
    const float Gravity = 14;

    SlimeInHand? _inHand;

    /// <summary>Lifts the slime, unless it has greater things to do.</summary>
    public override void OnDragDirection(Vector2 direction, float distance)
    {
        var isBarelyLifted = direction.Y < -0.5f && IsPat(distance);
        if (_fsm.CurrentState != EState.SlimeStateNormal || Hold > EHold.Placed || isBarelyLifted)
            return;
        var givesGems = IsPetted && MayGiveGems();
        _fsm.ChangeState(EState.SlimeStateDragging);
        TakeOver(DraggingLock);
        StopMoving();
        Perch = null;
        EmojiController.Hide();
        Get<SlimeActor_SelectIndicator>()?.Show(false);
        _voice.PlaySFXSound_DragStart();
        _inHand = Object.Add(new SlimeInHand { Slime = this, WayBefore = distance });
        if (givesGems)
            DropGems();
        WorldMessageBroker.Publish(new SlimeDrag(true, this));
    }

    /// <summary>Lets it fall onto the farm below, wherever the hand is. Who was only petted is merged with nobody.</summary>
    public override void OnDragEnd()
    {
        if (_fsm.CurrentState != EState.SlimeStateDragging)
            return;
        if (IsPat(_inHand!.MeasureWay()))
        {
            CallOffDrag();
            return;
        }
        LetFall((FindTwinInReach() ?? this).GetLocalPosition());
        WorldMessageBroker.Publish(new SlimeDragMerge(this));
    }

    /// <summary>The player thinks better of it: it is merged with nobody.</summary>
    public void CallOffDrag()
    {
        if (_fsm.CurrentState == EState.SlimeStateDragging)
            LetFall(GetLocalPosition());
    }

    static bool IsPat(float way) => way < LiftDistance * Screen.Size.Y;

    void LetFall(Vector2 feet)
    {
        var body = Viewer.VisualRoot.Position;
        Object.Remove(_inHand!);
        _fsm.ChangeState(EState.SlimeStateNormal);
        _voice.PlaySFXSound_Dropped();
        WorldMessageBroker.Publish(new SlimeDrag(false, this));
        CommandRunner.Clear();
        StopMoving(); // who gave its seat back may have begun to lead it away
        SetLocalPosition(feet);
        Viewer.VisualRoot.Position = body;
        Fall();
    }

    /// <summary>It must not stay on the pointer when it goes.</summary>
    public override void OnDespawn()
    {
        base.OnDespawn();
        if (_fsm.CurrentState == EState.SlimeStateDragging)
            WorldMessageBroker.Publish(new SlimeDrag(false, this));
        if (_fsm.CurrentState != EState.SlimeStateNone) // it may go before it has settled
            _fsm.ChangeState(EState.SlimeStateNone);
    }

    /// <summary>Undoes what a show that was broken off has left on its picture.</summary>
    internal void ResetPicture()
    {
        var picture = Viewer.Renderer;
        (picture.Transform.LocalPosition, picture.Transform.LocalRotation, picture.Transform.LocalScale) = (Vector2.Zero, 0, Vector2.One);
        picture.Tint = Color.White;
        Viewer.UpdateShader_Glow(Color.White, 0);
        Viewer.UpdateShader_Ghost(0, 0, 0);
    }

    /// <summary>
    /// Its feet hang well below the hand, but who lets go over the body of a grown-up's twin means to lay it on that one.
    /// </summary>
    StageActor_Slime? FindTwinInReach()
    {
        var hits = new BoxCollider[StageHits.Most];
        var hand = Services.Get<ManagerCursor>().Hand.Place;
        var count = StageHits.At(hand, hits);
        return hits.Take(count).Where(hit => hit.Contains(hand)).Select(static hit => hit.Object.GetInParent<StageActor_Slime>())
            .LastOrDefault(other => other != this && other?.Data == Data && SlimeData.EvolveData == null && other.Hold <= EHold.Expected);
    }

    void StopMoving()
    {
        foreach (var moved in (ReadOnlySpan<object>)[this, Object, Transform, Viewer.VisualRoot, Viewer.Renderer.Transform])
            Tween.Kill(moved);
        Transform.LocalScale = Vector2.One;
        ResetPicture();
    }

    /// <summary>Down to its feet, flat, up once more, and trembling to rest.</summary>
    void Fall()
    {
        var body = Viewer.VisualRoot;
        var height = Math.Max(0, body.LocalPosition.Y);
        var seconds = Math.Max(0.1f, MathF.Sqrt(2 * height / Gravity));
        var rebound = Math.Min(0.1f, 0.02f + 0.1f * height);
        Sequence.For(this)
            .Append(Tween.Move(body, Vector2.Zero, seconds).Ease(Ease.InQuad))
            .Join(Tween.Rotate(body, 0, seconds))
            .Join(Tween.Scale(body, new Vector2(0.93f, 1.08f), seconds))
            .Call(() => Animator.Play(AnimNamesHash.Idle))
            .Append(Tween.Scale(body, new Vector2(1.28f, 0.7f), 0.08f))
            .Append(Tween.Jump(body, Vector2.Zero, rebound, 0.24f))
            .Join(Tween.Scale(body, new Vector2(0.92f, 1.1f), 0.12f))
            .Join(Tween.Scale(body, new Vector2(1.1f, 0.9f), 0.12f).After(0.12f).Ease(Ease.InQuad))
            .Append(Tween.Scale(body, 1, 0.3f).Ease(Ease.OutElastic))
            .Real() // like the hand that has let go
            .OnEnd(RestoreSlimeState);
    }

    /// <summary>Takes up its life again, unless somebody has lifted, sold or merged it in the air.</summary>
    void RestoreSlimeState()
    {
        if (!this.IsAlive() || _fsm.CurrentState == EState.SlimeStateDragging)
            return;
        Viewer.SetSortingGroupOnly(StageObjectSortingGroup.Actor);
        LetGo(DraggingLock);
    }
}
