namespace SlimeFarm;

/// <summary>The farm's clock: its hand goes round once a day, from morning to morning.</summary>
public sealed class DayDial : Control
{
    readonly Image _hand = new("UI/dial-hand") { Anchors = Anchors.Fill };

    public DayDial()
    {
        Size = new Vector2(140);
        Children.Add(new Image("UI/dial") { Anchors = Anchors.Fill });
        Children.Add(_hand);
    }

    /// <summary>From 0 to 1.</summary>
    public void SetDay(float progress) => _hand.Rotation = -360 * progress;
}
