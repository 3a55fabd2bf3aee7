namespace SlimeFarm;

/// <summary>
/// The bubble over an actor's head that tells what moves it: one picture at a time, for two seconds. A click on it is a click on the actor.
/// </summary>
public sealed class EmojiController : Component
{
    public enum ETalkStatus { Nice, Normal, Bad }

    const float ShownSeconds = 2, PopSeconds = 0.2f, ShrinkSeconds = 0.12f;
    const int FacesOfATalk = 3;

    /// <summary>Between the head and the tip of the bubble, in units.</summary>
    const float OverTheHead = 0.1f;

    /// <summary>Holds the place of an icon in an empty bubble.</summary>
    const string IconAnchor = "icon";

    readonly SpriteRenderer _bubble = new();
    readonly SpriteRenderer _icon = new();
    readonly BoxCollider _box = new() { NeedsToBeSeen = true };
    bool _isShowingBehavior;
    bool _isShowingIcon;
    EBehaviorType? _lastShowType;
    Action? _hide, _close;

    /// <summary>A behaviour's emoji or a talking face is up, not a mere icon.</summary>
    public bool EmojiRendererEnabled { get; private set; }

    /// <summary>The room that a bubble takes over the head, in units; none as soon as it closes.</summary>
    public float Height => EmojiRendererEnabled || _isShowingIcon ? _bubble.Sprite?.BodySize.Y ?? 0 : 0;

    /// <summary>Hangs a hidden bubble over the head of an actor's template.</summary>
    public static EmojiController Build(StageObjectSpriteViewer viewer)
    {
        var bubble = new SceneObject("Emoji", viewer.Stand.Object);
        bubble.Transform.LocalPosition = new Vector2(0, viewer.BodyHeight + OverTheHead);
        bubble.SetActive(false);
        var controller = new EmojiController();
        bubble.Add(controller._bubble);
        bubble.Add(controller._box).Whole = viewer.Collider;
        new SceneObject("Icon", bubble).Add(controller._icon);
        return bubble.Add(controller);
    }

    public void SetLocalPosition(Vector2 position) => Transform.LocalPosition = position;

    /// <summary>It is gone at once.</summary>
    public void Hide()
    {
        Forget();
        Object.SetActive(false);
    }

    /// <summary>It shrinks away, and makes room for something else at once.</summary>
    public void Close()
    {
        Forget();
        if (Object.ActiveSelf)
            Resize(0, ShrinkSeconds).Ease(Ease.InQuad).OnComplete(_hide ??= Hide);
    }

    /// <summary>Shows what a behaviour feels like, unless one is up. Without a picture for it, it only hides what was there.</summary>
    public void ShowEmoji(EBehaviorType type)
    {
        if (_isShowingBehavior || (EmojiRendererEnabled && type == _lastShowType))
            return;
        Hide();
        if (!Assets.TryGetSprite($"Emote/{type}", out var emoji))
            return;
        EmojiRendererEnabled = _isShowingBehavior = true;
        _lastShowType = type;
        Pop(emoji);
        HideLater();
    }

    /// <summary>The face of somebody who talks; it stays until somebody hides it.</summary>
    public void ShowTalkEmoji(ETalkStatus status)
    {
        Hide();
        EmojiRendererEnabled = true;
        Pop(Assets.Sprite($"Emote/Talk{status}{Rng.Shared.Range(0, FacesOfATalk)}"));
    }

    /// <summary>Shows any picture in an empty bubble, unless a behaviour is up.</summary>
    public void ShowCustomIcon(Sprite? sprite) => ShowIcon("Emote/Empty", sprite);

    /// <summary>The actor is full of gems.</summary>
    public void ShowGemIcon() => ShowIcon("Emote/Gem", null);

    void ShowIcon(string bubble, Sprite? icon)
    {
        if (_isShowingBehavior)
            return;
        if (!_isShowingIcon) // a second icon gets what is left of the first one's time
        {
            Hide();
            HideLater();
        }
        _isShowingIcon = true;
        Pop(Assets.Sprite(bubble));
        if (icon != null)
            LayIn(icon);
    }

    void Pop(Sprite? bubble)
    {
        (_bubble.Sprite, _icon.Sprite) = (bubble, null);
        if (bubble != null)
            _box.Fit(bubble);
        Object.SetActive(true);
        Transform.LocalScale = Vector2.Zero;
        Resize(1, PopSeconds).Ease(Ease.OutBack);
    }

    Tween Resize(float to, float seconds) => Tween.To(
        this, static emoji => emoji.Transform.LocalScale.X, to, seconds,
        static (emoji, size) => emoji.Transform.LocalScale = new Vector2(size));

    void Forget()
    {
        Tween.Kill(this);
        EmojiRendererEnabled = _isShowingBehavior = _isShowingIcon = false;
    }

    /// <summary>Puts the middle of what can be seen of the icon into the middle of the bubble, as large as fits.</summary>
    void LayIn(Sprite icon)
    {
        if (_bubble.Sprite is not { } bubble || !bubble.Anchors.TryGetValue(IconAnchor, out var place))
            return;
        var seen = icon.Opaque;
        var scale = 2 * place.Radius / bubble.PixelsPerUnit * icon.PixelsPerUnit / Math.Max(seen.Width, seen.Height);
        _icon.Sprite = icon;
        _icon.Transform.LocalScale = new Vector2(scale);
        _icon.Transform.LocalPosition = bubble.ToLocal(place.Point) - scale * icon.ToLocal(new Vector2(seen.MidX, seen.MidY));
    }

    void HideLater() => Tween.Delay(this, ShownSeconds - ShrinkSeconds, _close ??= Close);
}
