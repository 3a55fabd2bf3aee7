namespace SlimeFarm;

/// <summary>A slime that hangs from the player's hand: it catches up with it, trails behind, and stretches as jelly does.</summary>
public sealed class DanglingSlime : Control, IUpdate
{
    const float PullPause = 0.1f, FirstFollow = 0.15f, FollowGain = 10, FlingDistance = 10, PopSeconds = 0.2f;

    /// <summary>Degrees for each pixel of a frame's way, the most of them, and how quickly they are reached.</summary>
    const float Trailing = 1.2f, WidestTilt = 20, TiltSpeed = 24;

    /// <summary>Share of stretch for a pixel a second, the most of it, and the jelly's spring.</summary>
    const float Pulling = 0.0002f, LongestStretch = 0.25f, Stiffness = 170, Damping = 8;

    /// <summary>Seconds between two rushes of air.</summary>
    const float Breath = 1;

    readonly Image _imageSlime;
    SlimeData _kind = new();
    Vector2 _pivot, _prevMousePos;
    float _age, _follow, _tilt, _stretch, _stretchSpeed, _sfxSlimeDragMoveFast;
    bool _wasFlung;

    public DanglingSlime()
    {
        (Visible, Origin) = (false, Vector2.Zero);
        _imageSlime = Add(new Image { Face = Assets.Sprite("Face/eat") });
    }

    static Vector2 Hand => Services.Get<ManagerCursor>().Hand.Pixel;

    /// <param name="slime">Who is lifted.</param>
    /// <param name="sizeFactor">1 is as large as it was on the farm.</param>
    public void Lift(StageActor_Slime slime, float sizeFactor)
    {
        _kind = slime.SlimeData;
        if (_kind.CatchSprites is not [var first, ..])
            return;
        _imageSlime.ShowSlime(slime);
        (_imageSlime.Sprite, _imageSlime.Face) = (first, Assets.Sprite("Face/eat"));
        var onFarm = slime.MainCamera.PixelsPerUnit * slime.Viewer.Stand.LocalScale.Y / first.PixelsPerUnit;
        _imageSlime.SetNativeSize(sizeFactor * onFarm / FindParent<UiCanvas>()!.Density);
        var grip = first.Pivot - new Vector2(0, SlimeInHand.Grip * slime.Viewer.BodyHeight * first.PixelsPerUnit);
        _imageSlime.Origin = grip / new Vector2(first.Size.Width, first.Size.Height);
        _imageSlime.Offset = -_imageSlime.Origin * new Vector2(_imageSlime.Width, _imageSlime.Height);
        _pivot = _prevMousePos = Hand;
        (_age, _follow, _tilt, _stretch, _wasFlung) = (0, FirstFollow, 0, 0, false);
        _stretchSpeed = 4; // it does not let go of the ground at once
        Visible = true;
        Hang();
        Tween.Delay(_imageSlime, PullPause, () => Pop(new Vector2(0.25f, 0.3f))).Real();
    }

    public void Drop()
    {
        Tween.Kill(_imageSlime);
        (Visible, _imageSlime.Scale) = (false, Vector2.One);
    }

    void IUpdate.Update()
    {
        var seconds = Math.Min(Clocks.Real.Delta, 0.04f);
        if (seconds <= 0)
            return;
        _age += seconds;
        _imageSlime.Sprite = _kind.CatchSprites[(int)(_age * _kind.CatchSpritesAnimFrameSpeed) % _kind.CatchSprites.Count];
        var way = Hand - _prevMousePos;
        _prevMousePos = Hand;
        if (_age >= PullPause)
        {
            Follow(seconds);
            Tilt(way.X, seconds);
        }
        var pull = Math.Clamp(-Pulling * way.Y / seconds, -LongestStretch, LongestStretch);
        _stretchSpeed += ((pull - _stretch) * Stiffness - _stretchSpeed * Damping) * seconds;
        _stretch += _stretchSpeed * seconds;
        Hang();
    }

    void Follow(float seconds)
    {
        _pivot = Vector2.Lerp(_pivot, Hand, _follow);
        _follow = Math.Min(1, _follow + FollowGain * seconds);
        if (_wasFlung || Vector2.Distance(_pivot, Hand) <= FlingDistance)
            return;
        _wasFlung = true;
        Pop(new Vector2(0.25f));
    }

    /// <summary>The body hangs below the hand and comes after it.</summary>
    void Tilt(float way, float seconds)
    {
        var wanted = Math.Clamp(-Trailing * way, -WidestTilt, WidestTilt);
        _tilt += (wanted - _tilt) * Math.Min(1, TiltSpeed * seconds);
        _sfxSlimeDragMoveFast -= seconds;
        if (Math.Abs(wanted) < WidestTilt || _sfxSlimeDragMoveFast > 0)
            return;
        _sfxSlimeDragMoveFast = Breath;
        Services.Get<ManagerSound>().PlayUI("SlimeDragMoveFast", 0.2f);
    }

    void Pop(Vector2 by)
    {
        Tween.Kill(_imageSlime);
        _imageSlime.Scale = Vector2.One;
        _imageSlime.PunchScale(by, PopSeconds);
    }

    /// <summary>In a hand that rests it still wriggles.</summary>
    void Hang()
    {
        Offset = _pivot / FindParent<UiCanvas>()!.Density;
        Scale = new Vector2(1 / (1 + _stretch), 1 + _stretch);
        Rotation = _tilt + 5 * MathF.Sin(4 * MathF.PI * _age);
    }
}
