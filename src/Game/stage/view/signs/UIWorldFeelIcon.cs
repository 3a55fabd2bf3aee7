namespace SlimeFarm;

/// <summary>
/// A sign over a building that asks for attention or tells what has just happened: one picture at a time. A click on it is a click on the
/// building.
/// </summary>
public sealed class UIWorldFeelIcon : Component
{
    const float Low = -0.05f, FadeSeconds = 0.5f;

    /// <summary>A new building has no sign before its price has been read.</summary>
    const float PriceSeconds = 1;

    readonly SpriteRenderer _sign = new();
    readonly BoxCollider _box = new() { Size = Vector2.Zero, Priority = 1 }; // nothing lies before a sign
    readonly double _made = Clocks.Scaled.Now;
    EFeelIconType _shown;
    StageObjectSpriteViewer? _building;
    float _lift;

    [Flags]
    public enum EFeelIconType { Love = 1, Food = 2, Heal = 4, Melody = 8, Question = 16, Sleep = 32, Bang = 64 }

    /// <summary>Hangs a hidden sign over a building, for templates.</summary>
    /// <param name="thing">The building.</param>
    /// <param name="lift">Room between roof and sign, for what else shows itself there.</param>
    public static UIWorldFeelIcon Build(SceneObject thing, float lift = 0)
    {
        var place = ScreenSized.Hang(thing, "FeelIcon", lift, share: 0.4f);
        var icon = new UIWorldFeelIcon { _lift = lift };
        var sign = new SceneObject("Sign", place);
        sign.Add(icon._sign);
        sign.Add(icon._box);
        return place.Add(icon);
    }

    public void ShowLove(float duration) => ShowOnly(EFeelIconType.Love, duration);

    public void ShowFood(float duration) => ShowOnly(EFeelIconType.Food, duration);

    public void ShowHeal(float duration) => ShowOnly(EFeelIconType.Heal, duration);

    public void ShowMelody(float duration) => ShowOnly(EFeelIconType.Melody, duration);

    public void ShowQuestion(float duration) => ShowOnly(EFeelIconType.Question, duration);

    public void ShowSleep(float duration) => ShowOnly(EFeelIconType.Sleep, duration);

    public void ShowBang(float duration) => ShowOnly(EFeelIconType.Bang, duration);

    /// <summary>Takes the sign away, unless it is one of those that are named.</summary>
    public void HideAll(EFeelIconType except = 0)
    {
        if ((_shown & except) != 0)
            return;
        Tween.Kill(_sign);
        Tween.Kill(_sign.Transform);
        (_sign.Sprite, _box.Size) = (null, Vector2.Zero);
    }

    /// <summary>Replaces what is up. A duration of 0 keeps the sign until something else hides it.</summary>
    public void ShowOnly(EFeelIconType sign, float duration)
    {
        HideAll();
        _shown = sign;
        _sign.Sprite = Assets.Sprite("Sign/" + sign.ToString().ToLowerInvariant());
        if (_sign.Sprite != null)
            _box.Fit(_sign.Sprite);
        Transform.LocalPosition = new Vector2(0, (_building?.Renderer.Sprite?.OpaqueBounds.Max.Y ?? 0) + _lift);
        _sign.Alpha = 0;
        _sign.Transform.LocalPosition = new Vector2(0, Low);
        _sign.Transform.LocalScale = Vector2.One;
        var wait = Math.Max(0, (float)(_made + PriceSeconds - Clocks.Scaled.Now));
        Fade(1).After(wait);
        Tween.MoveY(_sign.Transform, 0, FadeSeconds).Ease(Ease.OutBounce).After(wait);
        Tween.Scale(_sign.Transform, new Vector2(1.2f, 1.1f), 1).Ease(Ease.OutBack).After(wait + 1).BackAndForth();
        if (duration > 0)
            Fade(0).After(wait + duration).OnComplete(() => HideAll());
    }

    protected override void OnAwake()
    {
        _building = Object.GetInParent<StageObjectBase>()?.Viewer;
        _box.Whole = _building?.Collider;
    }

    Tween Fade(float to) =>
        Tween.To(_sign, static sign => sign.Alpha, to, FadeSeconds, static (sign, alpha) => sign.Alpha = alpha);
}
