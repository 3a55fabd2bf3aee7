/*
 * Chooses a dance and queues it as jumps or slides, each followed by a wait as long as the play
 * clip. Begin measures the clip first, because the steps need _jumpSeconds, then takes the AI lock
 * if nobody holds one, and picks the pattern. Fixed dances come from the Jumping table,
 * SmoothSlide has its own path, and wild jumps are drawn anew each time. The numeric order of
 * EDancePattern carries meaning: dances are drawn from a range of its values and capped by star
 * grade.
 */
namespace SlimeFarm;

/// <summary>A dance of jumps. Higher stars know more dances, rarer slimes like the wilder ones.</summary>
public sealed class PlayDanceCommand : CompositeCommand
{
    const float Weary = 70, Tired = 30, Overjoyed = 0.9f;

    /// <summary>From this star on a slime can dance slowly when weary, and bounce for joy.</summary>
    const int Artist = 4;

    /// <summary>Every jump of these frightens their neighbours away.</summary>
    const string Frightening = "Posion";

    const float FrighteningDistance = 0.6f;

    /// <summary>How far beside its place the actor jumps, one jump after another.</summary>
    static readonly Dictionary<EDancePattern, float[]> Jumping = new()
    {
        [EDancePattern.SimpleJump] = [0],
        [EDancePattern.DoubleJump] = [0, 0],
        [EDancePattern.TripleJump] = [0, 0, 0],
        [EDancePattern.LeftRightJump] = [-0.4f, 0.4f, 0],
        [EDancePattern.ZigZagDance] = [-0.35f, 0.35f, -0.35f, 0.35f, 0],
        [EDancePattern.BackForthDance] = [0.4f, -0.4f, 0.2f, 0],
        [EDancePattern.HappyBounce] = [-0.2f, 0.2f, -0.2f, 0.2f, -0.2f, 0],
        [EDancePattern.SlowGraceful] = [-0.3f, 0.3f, 0],
    };

    float _jumpSeconds;
    Tween? _slide;

    protected override void Begin()
    {
        var clip = Actor.Animator.GetAnimationClipLength(AnimNamesHash.Play);
        // A clip without length would leave no time between the jumps, so a second stands in for
        // it.
        _jumpSeconds = clip > 0 ? clip : 1;
        if (!Actor.BehaviorAI.IsBehaviorLocked) // a company, an illness or a merge goes on holding it afterwards
            Actor.BehaviorAI.LockBehavior(nameof(PlayDanceCommand));
        Actor.FSMBehavior.ChangeTo(EBehaviorType.Play);
        var pattern = DetermineDancePattern();
        Manner = pattern;
        if (pattern == EDancePattern.SmoothSlide)
            EnqueueSmoothSlide();
        else
            EnqueueJumps(Jumping.GetValueOrDefault(pattern) ?? DrawWildJumps());
    }

    protected override void OnEnd(bool hasSucceeded)
    {
        // The slide is a tween of its own and would go on moving the actor after the steps have
        // ended.
        _slide?.Kill();
        Actor.BehaviorAI.UnlockBehavior(nameof(PlayDanceCommand));
    }

    /// <summary>
    /// The highest dance a star grade allows; grades outside 2 to 5 stop at DoubleJump.
    /// </summary>
    static EDancePattern FindLastKnown(int starGrade) => starGrade switch
    {
        2 => EDancePattern.SmoothSlide,
        3 => EDancePattern.BackForthDance,
        4 => EDancePattern.SlowGraceful,
        5 => EDancePattern.WildJumping,
        _ => EDancePattern.DoubleJump,
    };

    /// <summary>
    /// Both ends belong to the range. The last may lie beyond what the slime knows, which
    /// DetermineDancePattern cuts off.
    /// </summary>
    static (EDancePattern First, EDancePattern Last) FindDances(EDanceStyle style) => style switch
    {
        EDanceStyle.Slides => (EDancePattern.TripleJump, EDancePattern.SmoothSlide),
        EDanceStyle.Turns => (EDancePattern.ZigZagDance, EDancePattern.BackForthDance),
        EDanceStyle.Arts => (EDancePattern.HappyBounce, EDancePattern.SlowGraceful),
        EDanceStyle.Wild => (EDancePattern.WildJumping, EDancePattern.WildJumping),
        EDanceStyle.BeyondJumps => (EDancePattern.TripleJump, EDancePattern.WildJumping),
        EDanceStyle.BeyondSlides => (EDancePattern.ZigZagDance, EDancePattern.WildJumping),
        EDanceStyle.BeyondTurns => (EDancePattern.HappyBounce, EDancePattern.WildJumping),
        _ => (EDancePattern.SimpleJump, EDancePattern.DoubleJump),
    };

    static float[] DrawWildJumps()
    {
        var jumps = new float[Rng.Shared.Range(7, 10)];
        // The loop leaves out the last place, which stays 0, so the dance ends at home.
        for (var i = 0; i < jumps.Length - 1; i++)
            jumps[i] = Rng.Shared.Range(-0.6f, 0.6f);
        return jumps;
    }

    EDancePattern DetermineDancePattern()
    {
        if (Actor is not StageActor_Slime slime)
            return EDancePattern.SimpleJump;
        // Weariness is asked before low energy and low energy before joy, so a weary artist dances
        // slowly even when its energy is low, and a tired one does not bounce.
        var isArtist = slime.SlimeData.StarGrade >= Artist;
        if (isArtist && slime.Status.GetStatWithBuffs(EStatusType.Fatigue) > Weary)
            return EDancePattern.SlowGraceful;
        if (slime.Status.GetStatWithBuffs(EStatusType.Energy) < Tired)
            return EDancePattern.SimpleJump;
        if (isArtist && slime.Status.Mood.Get(EMoodType.Happy) > Overjoyed)
            return EDancePattern.HappyBounce;
        var (first, last) = FindDances(SlimeManners.Draw(Manners.Dancing, slime.Context.Rarity));
        var lastKnown = FindLastKnown(slime.SlimeData.StarGrade);
        // A style that begins beyond the slime's grade falls back to SimpleJump. Otherwise the
        // range is cut at the grade: with 3 stars, BeyondSlides runs from ZigZagDance to
        // BackForthDance instead of WildJumping. The + 1 lets the last dance be drawn as well.
        return first > lastKnown
            ? EDancePattern.SimpleJump
            : (EDancePattern)Rng.Shared.Range((int)first, Math.Min((int)last, (int)lastKnown) + 1);
    }

    void EnqueueJumps(float[] places)
    {
        // Places are offsets from this one spot and do not add up: from X = 2, LeftRightJump goes
        // to 1.6, 2.4 and back to 2.
        var home = Actor.GetLocalPosition();
        var isOnTheSpot = Array.TrueForAll(places, static place => place == 0);
        var jump = Jump;
        foreach (var place in places)
        {
            // Dances made up of zeros need no walking; in the others a 0 is a walk back home.
            if (!isOnTheSpot)
                Steps.Enqueue(new MoveToPositionCommand(home.OffsetX(place)));
            Steps.Enqueue(new CallbackCommand(jump));
            Steps.Enqueue(new IntervalCommand(_jumpSeconds));
        }
    }

    /// <summary>To the left, over to the right and home, without a step.</summary>
    void EnqueueSmoothSlide()
    {
        var home = Actor.GetLocalPosition().X;
        var distance = Rng.Shared.Range(0.1f, 0.2f);
        foreach (var x in (float[])[home - distance, home + distance, home])
        {
            // Each callback keeps its own x, so from 2 with a distance of 0.15 they slide to 1.85,
            // 2.15 and 2.
            Steps.Enqueue(new CallbackCommand(() => Slide(x)));
            Steps.Enqueue(new IntervalCommand(_jumpSeconds));
        }
    }

    void Slide(float x)
    {
        // The nav map and the tween work in world space, so the local X is converted first, then
        // clamped to stay on the map.
        var place = Actor.ConvertLocalToWorld(Actor.GetLocalPosition() with { X = x });
        _slide?.Kill(); // the last one runs in another rhythm than the steps
        _slide = Tween.MoveX(Actor.Transform, Actor.NavAgent.NavMap.Clamp(place).X, _jumpSeconds, world: true).Ease(Ease.InOutSine);
        Actor.Animator.Play(AnimNamesHash.Play);
    }

    void Jump()
    {
        Actor.Animator.Play(AnimNamesHash.Play);
        // Asked at every jump; slides do not come through here and frighten nobody.
        if (Actor.Data.ObjectName == Frightening)
            FrightenNeighbors();
    }

    void FrightenNeighbors()
    {
        foreach (var slime in Actor.Actors.Slimes)
        {
            var isClose = Vector2.Distance(slime.GetLocalPosition(), Actor.GetLocalPosition()) < FrighteningDistance;
            // The dancer is in the list too and must be left out, as are slimes whose Hold ranks
            // above Absorbed.
            if (slime != Actor && isClose && slime.Hold <= EHold.Absorbed)
                slime.Interaction.TrySurprise(Actor);
        }
    }
}
