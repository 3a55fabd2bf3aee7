namespace SlimeFarm;

/// <summary>What the player has got bursts out of one place and flies to another, where it belongs.</summary>
public sealed class UIPanelRewardEffectView : UIViewBase
{
    const float LeastBurst = 0.05f, WidestBurst = 0.1f;
    const float BurstSeconds = 0.4f, NextIcon = 0.05f, FlightSeconds = 0.8f, LandingSeconds = 0.3f;

    public UIPanelRewardEffectView() => Body.Touchable = false;

    protected override PanelMotion Motion => PanelMotion.None;

    /// <summary>Both places are pixels of the window. What still flies goes on, and the panel goes with its last icon.</summary>
    public void Setup(Vector2 initPos, Vector2 targetPos, IReadOnlyDictionary<Sprite, int> items)
    {
        foreach (var (sprite, count) in items)
        {
            for (var i = 0; i < count; i++)
                Fly(sprite, initPos, targetPos, i * NextIcon);
        }
        HideWhenEmpty();
    }

    protected override void OnHide() => Body.Children.Clear();

    void Fly(Sprite sprite, Vector2 from, Vector2 to, float pause)
    {
        var icon = Body.Add(new UIRewardEffectItem { Scale = Vector2.Zero });
        icon.Setup(sprite, setNativeSize: false);
        icon.MoveToScreen(from);
        var (sin, cos) = MathF.SinCos(Rng.Shared.Range(0, MathF.Tau));
        var burst = new Vector2(cos, sin) * (Screen.Size.Y * Rng.Shared.Range(LeastBurst, WidestBurst));
        Sequence.For(icon)
            .Append(icon.ShiftTo(WayTo(from + burst), BurstSeconds).Ease(Ease.OutBack))
            .Join(icon.ScaleTo(Vector2.One, BurstSeconds).Ease(Ease.OutBack))
            .Wait(pause)
            .Append(icon.ShiftTo(WayTo(to), FlightSeconds).Ease(Ease.InOutBack))
            .Append(icon.ScaleTo(Vector2.Zero, LandingSeconds).Ease(Ease.InBack))
            .Join(icon.FadeTo(0, LandingSeconds))
            .Real().OnComplete(() =>
            {
                icon.Remove();
                HideWhenEmpty();
            });

        Vector2 WayTo(Vector2 place) => Body.FromScreen(place) - Body.FromScreen(from);
    }

    void HideWhenEmpty()
    {
        if (Body.Children.Count == 0)
            Hide();
    }
}

/// <summary>Finds the pictures of what is to fly.</summary>
public sealed class UIPanelRewardEffectPresenter : UIPresenterBase<UIPanelRewardEffectView>
{
    bool _isNew;

    protected override void OnSetupCustomParameters() => _isNew = true;

    /// <summary>Here and not when it shows: a reward may come while the last one still flies. None flies twice.</summary>
    protected override void OnRefresh()
    {
        if (!_isNew)
            return;
        _isNew = false;
        if (!Require<IReadOnlyDictionary<EItemType, int>>(out var items)
            || !Require<IReadOnlyList<Vector2>>(out var places) || places.Count != 2)
        {
            View.Hide();
            return;
        }
        var icons = new Dictionary<Sprite, int>();
        foreach (var (type, count) in items)
        {
            if (Services.Get<MasterData>().PropData.TryGetItemData(type, out var item) && item.icon is { } icon)
                icons[icon] = icons.GetValueOrDefault(icon) + count;
        }
        View.Setup(places[0], places[1], icons);
    }
}
