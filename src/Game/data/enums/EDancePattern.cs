namespace SlimeFarm;

/// <summary>The dances: the later, the wilder, and the more stars a slime needs.</summary>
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

/// <summary>Parts of the repertoire from which a dance is drawn.</summary>
public enum EDanceStyle
{
    Jumps,
    Slides,
    Turns,
    Arts,
    Wild,

    /// <summary>Anything wilder than jumps.</summary>
    BeyondJumps,

    BeyondSlides,
    BeyondTurns,
}
