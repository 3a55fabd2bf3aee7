namespace SlimeFarm;

/// <summary>Turns the phase of the day into light on the stage. Each phase has a weight, and the light is their mixture.</summary>
public sealed class DayNightController : Component
{
    /// <summary>The share of a phase after which the next one begins to show.</summary>
    const float TransitionEndThreshold = 0.8f;

    /// <summary>The light on the lawn sets in so far above the back fence, and is whole so far below it.</summary>
    const float LawnLightAbove = 1.3f, LawnLightBelow = 0.5f;

    /// <summary>For a phase whose light the content does not name.</summary>
    static readonly (Color Color, float Intensity)[] DefaultLights =
    [
        (Color.White, 1), (new Color(1, 0.85f, 0.75f), 0.7f), (new Color(0.65f, 0.75f, 1), 0.25f), (new Color(0.9f, 0.8f, 1), 0.5f),
    ];

    /// <summary>The share of a day or a night in which sun or moon comes up; the day begins with a sun that has come so far.</summary>
    const float SunriseShare = 0.06f, MoonriseShare = 0.3f, SunAtDaybreak = 0.4f;

    readonly float[] _weights = [1, 0, 0, 0];

    /// <summary>Switched off, nothing changes the light.</summary>
    public bool EnableDayNightCycle { get; set; } = true;

    /// <summary>Seconds that it takes to pass over to a phase out of turn; without any the light is there at once.</summary>
    public float TransitionDuration { get; set; } = 2;

    /// <summary>For phases that begin to pass earlier or later than usual; 1 never blends.</summary>
    public Dictionary<EDayPhase, float> TransitionEndThresholds { get; } = [];

    /// <summary>Where the disc in the sky stands: from 1, below the horizon, up to its place at 0, and down again to -1.</summary>
    public float DiscWay { get; private set; }

    /// <summary>How much of the disc in the sky is the moon, from 0 to 1.</summary>
    public float Moon { get; private set; }

    /// <summary>The lawn's own light at night; 0 for the usual one.</summary>
    public Vector3 NightLightOnLawn { get; set; }

    /// <summary>How far a show of lights has made it night, whatever time it is: from 0 to 1.</summary>
    public float ShowNight { get; set; }

    static StageEnv Env => Services.Get<MasterData>().StageEnvData.Current;

    /// <summary>How much of a phase shows now, from 0 to 1; none for what is no phase.</summary>
    public float? GetVolumeByPhase(EDayPhase phase) => IsPhase(phase) ? _weights[(int)phase] : null;

    public float GetTransitionEndThresholdByPhase(EDayPhase phase) =>
        TransitionEndThresholds.GetValueOrDefault(phase, TransitionEndThreshold);

    /// <summary>The content's colours have their darkness in them.</summary>
    public Color GetColorByPhase(EDayPhase phase) => Env.LightByPhase.TryGetValue(phase, out var light)
        ? new Color(light.X, light.Y, light.Z)
        : DefaultLights[IsPhase(phase) ? (int)phase : 0].Color;

    public float GetIntensityByPhase(EDayPhase phase) =>
        IsPhase(phase) && !Env.LightByPhase.ContainsKey(phase) ? DefaultLights[(int)phase].Intensity : 1;

    /// <summary>Shows the light of a moment; the last part of a phase blends into the next one.</summary>
    public void SetDayPhaseRatio(EDayPhase previous, EDayPhase currentPhase, EDayPhase nextPhase, float currentRatio)
    {
        if (!EnableDayNightCycle)
            return;
        var (ratio, threshold) = (Math.Clamp(currentRatio, 0, 1), GetTransitionEndThresholdByPhase(currentPhase));
        var next = ratio > threshold ? (ratio - threshold) / (1 - threshold) : 0;
        DiscWay = currentPhase switch
        {
            EDayPhase.Normal => Math.Max(0, SunAtDaybreak * (1 - ratio / SunriseShare)),
            EDayPhase.Night => Math.Max(0, 1 - ratio / MoonriseShare),
            EDayPhase.Dawn when ratio > 0.5f => float.Lerp(1, SunAtDaybreak, 2 * ratio - 1),
            EDayPhase.Dawn => -2 * ratio,
            _ => -ratio,
        };
        Moon = currentPhase == EDayPhase.Night || (currentPhase == EDayPhase.Dawn && ratio <= 0.5f) ? 1 : ShowNight;
        for (var i = 0; i < _weights.Length; i++)
        {
            var weight = (i == (int)currentPhase ? 1 - next : 0) + (i == (int)nextPhase ? next : 0);
            _weights[i] = float.Lerp(weight, i == (int)EDayPhase.Night ? 1 : 0, ShowNight);
        }
        var color = Color.Lerp(GetColorByPhase(currentPhase), GetColorByPhase(nextPhase), next);
        var intensity = float.Lerp(GetIntensityByPhase(currentPhase), GetIntensityByPhase(nextPhase), next);
        ApplyLight(
            Color.Lerp(color, GetColorByPhase(EDayPhase.Night), ShowNight),
            float.Lerp(intensity, GetIntensityByPhase(EDayPhase.Night), ShowNight));
    }

    /// <summary>Passes over to the light of the day, whatever time it is.</summary>
    public void SetDay() => PassTo(EDayPhase.Normal);

    public void SetEvening() => PassTo(EDayPhase.Evening);

    public void SetNight() => PassTo(EDayPhase.Night);

    public void SetDawn() => PassTo(EDayPhase.Dawn);

    public void ApplyLight(Color color, float intensity)
    {
        if (!EnableDayNightCycle)
            return;
        var onLawn = Vector3.Zero;
        for (var i = 0; i < _weights.Length; i++)
            onLawn += _weights[i] * GetLawnLight((EDayPhase)i);
        var fence = Transform.Position.Y + Yard.BackFence;
        (StageLight.Color, StageLight.Intensity) = (color, Math.Max(0, intensity));
        StageLight.Ground = (onLawn, fence + LawnLightAbove, fence - LawnLightBelow);
    }

    protected override void OnDestroyed() => (StageLight.Color, StageLight.Intensity) = (Color.White, 1);

    Vector3 GetLawnLight(EDayPhase phase) => phase == EDayPhase.Night && NightLightOnLawn != Vector3.Zero
        ? NightLightOnLawn
        : Env.LawnLightByPhase.GetValueOrDefault(phase);

    static bool IsPhase(EDayPhase phase) => (uint)phase < DefaultLights.Length;

    void PassTo(EDayPhase phase)
    {
        if (!EnableDayNightCycle)
            return;
        var (from, color, intensity) = (_weights.ToArray(), StageLight.Color, StageLight.Intensity);
        Tween.Kill(this);
        if (TransitionDuration > 0)
            Tween.Value(this, 0, 1, TransitionDuration, (_, time) => Blend(time)).Ease(Ease.Linear);
        else
            Blend(1);

        void Blend(float time)
        {
            var part = time * time * (3 - 2 * time);
            for (var i = 0; i < _weights.Length; i++)
                _weights[i] = float.Lerp(from[i], i == (int)phase ? 1 : 0, part);
            ApplyLight(Color.Lerp(color, GetColorByPhase(phase), part), float.Lerp(intensity, GetIntensityByPhase(phase), part));
        }
    }
}
