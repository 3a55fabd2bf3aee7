namespace SlimeFarm;

/// <summary>The entrances of all parts of a panel; it looks for them when they are first played.</summary>
public sealed class UIComAnimationManager(Control panel)
{
    List<UIComAnimation>? _animations;

    public void ClearAnimations() => _animations = [];

    public void RegisterAnimations(UIComAnimation anim)
    {
        if (!(_animations ??= []).Contains(anim))
            _animations.Add(anim);
    }

    public void Play()
    {
        _animations ??= [.. panel.EnumerateAll().SelectMany(static part => part.Behaviours).OfType<UIComAnimation>()];
        foreach (var animation in _animations)
            animation.Play();
    }
}
