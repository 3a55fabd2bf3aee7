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

    /// <summary>From which dance to which one is drawn.</summary>
    static readonly RarityOdds<(EDancePattern First, EDancePattern Last)> Repertoire = new()
    {
        [ERarity.Common] = [(0.7f, Jumps), (1, (EDancePattern.TripleJump, EDancePattern.WildJumping))],
        [ERarity.Uncommon] = [(0.4f, Jumps), (0.8f, Slides), (1, (EDancePattern.ZigZagDance, EDancePattern.WildJumping))],
        [ERarity.Rare] = [(0.2f, Jumps), (0.5f, Slides), (0.8f, Turns), (1, (EDancePattern.HappyBounce, EDancePattern.WildJumping))],
        [ERarity.Epic] = [(0.1f, Jumps), (0.3f, Slides), (0.6f, Turns), (0.9f, Arts), (1, Wild)],
        [ERarity.Legend] = [(0.05f, Jumps), (0.15f, Slides), (0.35f, Turns), (0.65f, Arts), (1, Wild)],
        [ERarity.Mythic] = [(0.05f, Jumps), (0.1f, Slides), (0.2f, Turns), (0.5f, Arts), (1, Wild)],
    };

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

    /// <summary>The wilder, the later.</summary>
    public enum EDancePattern
    {
        SimpleJump,
        DoubleJump,
        TripleJump,
        LeftRightJump,
        SmoothSlide,
        ZigZagDance,
        BackForthDance,
        HappyBounce,
        SlowGraceful,
        WildJumping,
    }

    static (EDancePattern, EDancePattern) Jumps => (EDancePattern.SimpleJump, EDancePattern.DoubleJump);

    static (EDancePattern, EDancePattern) Slides => (EDancePattern.TripleJump, EDancePattern.SmoothSlide);

    static (EDancePattern, EDancePattern) Turns => (EDancePattern.ZigZagDance, EDancePattern.BackForthDance);

    static (EDancePattern, EDancePattern) Arts => (EDancePattern.HappyBounce, EDancePattern.SlowGraceful);

    static (EDancePattern, EDancePattern) Wild => (EDancePattern.WildJumping, EDancePattern.WildJumping);

    protected override void Begin()
    {
        var clip = Actor.Animator.GetAnimationClipLength(AnimNamesHash.Play);
        _jumpSeconds = clip > 0 ? clip : 1;
        Actor.BehaviorAI.LockBehavior(nameof(PlayDanceCommand));
        Actor.FSMBehavior.ChangeTo(EBehaviorType.Play);
        var pattern = DetermineDancePattern();
        if (pattern == EDancePattern.SmoothSlide)
            EnqueueSmoothSlide();
        else
            EnqueueJumps(Jumping.GetValueOrDefault(pattern) ?? DrawWildJumps());
    }

    protected override void OnEnd(bool hasSucceeded)
    {
        _slide?.Kill();
        Actor.BehaviorAI.UnlockBehavior();
    }

    static EDancePattern FindLastKnown(int starGrade) => starGrade switch
    {
        2 => EDancePattern.SmoothSlide,
        3 => EDancePattern.BackForthDance,
        4 => EDancePattern.SlowGraceful,
        5 => EDancePattern.WildJumping,
        _ => EDancePattern.DoubleJump,
    };

    static float[] DrawWildJumps()
    {
        var jumps = new float[Rng.Shared.Range(7, 10)];
        for (var i = 0; i < jumps.Length - 1; i++)
            jumps[i] = Rng.Shared.Range(-0.6f, 0.6f);
        return jumps;
    }

    EDancePattern DetermineDancePattern()
    {
        if (Actor is not StageActor_Slime slime)
            return EDancePattern.SimpleJump;
        var isArtist = slime.SlimeData.StarGrade >= Artist;
        if (isArtist && slime.Status.GetStatWithBuffs(EStatusType.Fatigue) > Weary)
            return EDancePattern.SlowGraceful;
        if (slime.Status.GetStatWithBuffs(EStatusType.Energy) < Tired)
            return EDancePattern.SimpleJump;
        if (isArtist && slime.Status.Mood.Get(EMoodType.Happy) > Overjoyed)
            return EDancePattern.HappyBounce;
        var (first, last) = Repertoire.Draw(slime.Context.Rarity);
        var lastKnown = FindLastKnown(slime.SlimeData.StarGrade);
        return first > lastKnown
            ? EDancePattern.SimpleJump
            : (EDancePattern)Rng.Shared.Range((int)first, Math.Min((int)last, (int)lastKnown) + 1);
    }

    void EnqueueJumps(float[] places)
    {
        var home = Actor.GetLocalPosition();
        var isOnTheSpot = Array.TrueForAll(places, static place => place == 0);
        foreach (var place in places)
        {
            if (!isOnTheSpot)
                Steps.Enqueue(new MoveToPositionCommand(home.OffsetX(place)));
            Steps.Enqueue(new CallbackCommand(Jump));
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
            Steps.Enqueue(new CallbackCommand(() => Slide(x)));
            Steps.Enqueue(new IntervalCommand(_jumpSeconds));
        }
    }

    void Slide(float x)
    {
        _slide?.Kill(); // the last one runs in another rhythm than the steps
        _slide = Tween.MoveX(Actor.Transform, x, _jumpSeconds).Ease(Ease.InOutSine);
        Actor.Animator.Play(AnimNamesHash.Play);
    }

    void Jump()
    {
        Actor.Animator.Play(AnimNamesHash.Play);
        if (Actor.Data.ObjectName == Frightening)
            FrightenNeighbors();
    }

    void FrightenNeighbors()
    {
        foreach (var slime in Actor.Actors.GetActorsOfType<StageActor_Slime>())
        {
            var isClose = Vector2.Distance(slime.GetLocalPosition(), Actor.GetLocalPosition()) < FrighteningDistance;
            if (slime != Actor && isClose && !slime.Context.IsInBungalow)
                slime.Interaction.TrySurprise(Actor);
        }
    }
}
