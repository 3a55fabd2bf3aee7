namespace SlimeFarm;

/// <summary>
/// Hangs a slime from the pointer as long as it is there. The picture swings and stretches as jelly does; the slime itself stays on the
/// ground below, so that its shadow tells where it will land.
/// </summary>
public sealed class SlimeInHand : Component, IUpdate
{
    /// <summary>Where the hand grips, as a part of the body's height.</summary>
    const float Grip = 0.8f;

    /// <summary>Between the slime and its shadow.</summary>
    const float Clearance = 0.1f;

    /// <summary>Degrees of swing and share of stretch for one unit a second.</summary>
    const float Trailing = 7, Pulling = 0.035f;

    const float WidestSwing = 40, LongestStretch = 0.25f;

    /// <summary>Seconds between two rushes of air.</summary>
    const float Breath = 1;

    Vector2 _hand;
    double _lastRush;
    Spring _swing;
    Spring _stretch;

    public required StageActor_Slime Slime { get; init; }

    Transform Body => Slime.Viewer.VisualRoot;

    public void Update()
    {
        var seconds = Math.Min(Clocks.Real.Delta, 0.04f);
        if (seconds <= 0)
            return;
        var way = (Slime.MainCamera.ScreenToWorld(Input.Pointer) - _hand) * (1 - MathF.Exp(-25 * seconds));
        _hand += way;
        var trail = Math.Clamp(-Trailing * way.X / seconds, -WidestSwing, WidestSwing);
        if (Math.Abs(trail) == WidestSwing)
            Rush();
        _swing.Pull(trail, seconds);
        _stretch.Pull(Math.Clamp(Pulling * way.Y / seconds, -LongestStretch, LongestStretch), seconds);
        Hang();
    }

    protected override void OnAwake()
    {
        _hand = Body.ToWorld(new Vector2(0, Grip * Slime.Viewer.BodyHeight));
        _stretch.Speed = 4; // it does not let go of the ground at once
        Slime.Viewer.SetSortingGroupOnly(StageObjectSortingGroup.ActorFront2);
        Slime.Viewer.EnableCollider(false); // what lies below the slime can be pointed at
        Slime.Animator.Play(AnimNamesHash.Catch);
    }

    protected override void OnDestroyed() => Slime.Viewer.EnableCollider(true);

    void Rush()
    {
        if (Clocks.Real.Now < _lastRush + Breath || !Services.TryGet<ManagerSound>(out var sound))
            return;
        _lastRush = Clocks.Real.Now;
        sound.PlayUI("SlimeDragMoveFast", 0.2f);
    }

    void Hang()
    {
        Slime.SetWorldPosition(Slime.NavAgent.NavMap.Clamp(_hand.OffsetY(-(Slime.Viewer.BodyHeight * Slime.Viewer.Stand.LocalScale.Y + Clearance))));
        var height = 1 + _stretch.Value;
        Body.LocalScale = new Vector2(1 / height, height);
        Body.LocalRotation = _swing.Value;
        Body.Position += _hand - Body.ToWorld(new Vector2(0, Grip * Slime.Viewer.BodyHeight));
    }

    /// <summary>A number that follows another one and swings past it.</summary>
    struct Spring
    {
        const float Stiffness = 170, Damping = 8;

        public float Value { get; private set; }

        public float Speed { get; set; }

        public void Pull(float to, float seconds)
        {
            Speed += ((to - Value) * Stiffness - Speed * Damping) * seconds;
            Value += Speed * seconds;
        }
    }
}
