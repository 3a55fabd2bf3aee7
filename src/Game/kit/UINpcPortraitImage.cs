namespace SlimeFarm;

/// <summary>Shows the guide in a green frame; without a face there is no frame.</summary>
public sealed class UINpcPortraitImage : Portrait
{
    const float Startle = 0.08f;

    EType _type;

    public UINpcPortraitImage(float size = 176) : base("UI/portrait-normal", size) => _type = EType.Normal;

    /// <summary>Her faces.</summary>
    public enum EType { None = -1, Angry, Normal, Sad, Smile, Surprise }

    /// <summary>Surprise makes her start, also when she is surprised again or comes back on screen.</summary>
    public EType Type
    {
        get => _type;
        set
        {
            _type = value;
            Visible = value != EType.None && Enum.IsDefined(value);
            if (Visible)
                Picture = Assets.Sprite("UI/portrait-" + value.ToString().ToLowerInvariant());
            else if (value != EType.None)
                Log.Error($"The guide has no face {value}.");
            StartIfSurprised();
        }
    }

    protected override void OnShown() => StartIfSurprised();

    void StartIfSurprised()
    {
        Tween.Kill(this);
        Scale = Vector2.One;
        if (_type == EType.Surprise)
            this.PunchScale(new Vector2(Startle), 0.4f, vibrato: 4);
    }
}
