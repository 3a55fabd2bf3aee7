namespace SlimeFarm;

/// <summary>
/// Keeps a slime below the player's hand as long as it is there. The interface draws it meanwhile; the slime itself stays on the ground, so
/// that its shadow tells where it will land, and its unseen body in the hand, from where it will fall.
/// </summary>
public sealed class SlimeInHand : Component, IUpdate
{
    /// <summary>Where the hand grips, as a part of the body's height.</summary>
    public const float Grip = 0.8f;

    /// <summary>Between the slime and its shadow.</summary>
    const float Clearance = 0.1f;

    Vector2 _start;
    float _farthest;

    public required StageActor_Slime Slime { get; init; }

    /// <summary>How far the hand had moved before it lifted the slime, in pixels.</summary>
    public required float WayBefore { get; init; }

    static PlayerHand Hand => Services.Get<ManagerCursor>().Hand;

    /// <summary>How high over its shadow the hand is that carries a slime.</summary>
    public static float HeightOf(StageActor_Slime slime) => slime.Viewer.BodyHeight * slime.Viewer.Stand.LocalScale.Y + Clearance;

    /// <summary>How far the hand has been from where it took hold of the slime, in pixels, also if it has come back.</summary>
    public float MeasureWay() => _farthest = Math.Max(_farthest, WayBefore + Vector2.Distance(Hand.Pixel, _start));

    public void Update()
    {
        MeasureWay();
        var (hand, viewer) = (Hand.Place, Slime.Viewer);
        Slime.SetWorldPosition(Slime.NavAgent.NavMap.Clamp(hand.OffsetY(-HeightOf(Slime))));
        viewer.VisualRoot.Position += hand - viewer.VisualRoot.ToWorld(new Vector2(0, Grip * viewer.BodyHeight));
    }

    protected override void OnAwake()
    {
        _start = Hand.Pixel;
        Slime.Viewer.SetSortingGroupOnly(StageObjectSortingGroup.ActorFront2);
        SetHeld(true);
        Slime.Animator.Play(AnimNamesHash.Catch);
        Update(); // who lets go in the next frame leaves no slime up on its roof
    }

    protected override void OnDestroyed() => SetHeld(false);

    void SetHeld(bool isHeld)
    {
        Slime.Viewer.EnableCollider(!isHeld, EUntouched.InHand); // what lies below the slime can be pointed at
        Slime.Viewer.EnableRenderer(!isHeld);
        Slime.Viewer.Stand.Object.Get<ContactShadow>()?.IsOwnerDrawnElsewhere = isHeld;
    }
}
