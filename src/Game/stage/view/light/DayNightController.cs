namespace SlimeFarm;

/// <summary>Turns the phase of the day into light on the stage.</summary>
public sealed class DayNightController : Component
{
    /// <summary>The share of a phase after which the next one begins to show.</summary>
    const float TransitionEndThreshold = 0.8f;

    const float TransitionDuration = 2;

    /// <summary>The light on the lawn sets in so far above the back fence, and is whole so far below it.</summary>
    const float LawnLightAbove = 1.3f, LawnLightBelow = 0.5f;

    readonly float[] _weights = [1, 0, 0, 0];

    /// <summary>How much of a phase shows now, from 0 to 1.</summary>
    public float GetWeight(EDayPhase phase) => _weights[(int)phase];

    /// <summary>Shows the light of a moment; the last part of a phase blends into the next one.</summary>
    public void SetDayPhaseRatio(EDayPhase previous, EDayPhase currentPhase, EDayPhase nextPhase, float currentRatio)
    {
        var next = Math.Clamp((currentRatio - TransitionEndThreshold) / (1 - TransitionEndThreshold), 0, 1);
        Array.Clear(_weights);
        _weights[(int)currentPhase] = 1 - next;
        _weights[(int)nextPhase] += next;
        ApplyLight();
    }

    /// <summary>Passes over to the light of the day, whatever time it is.</summary>
    public void SetDay() => PassTo(EDayPhase.Normal);

    public void SetEvening() => PassTo(EDayPhase.Evening);

    public void SetNight() => PassTo(EDayPhase.Night);

    public void SetDawn() => PassTo(EDayPhase.Dawn);

    protected override void OnDestroyed() => StageLight.Color = Color.White;

    void PassTo(EDayPhase phase)
    {
        var from = _weights.ToArray();
        Tween.Kill(this);
        Tween.Value(this, 0, 1, TransitionDuration, (_, part) =>
        {
            for (var i = 0; i < _weights.Length; i++)
                _weights[i] = float.Lerp(from[i], i == (int)phase ? 1 : 0, part);
            ApplyLight();
        }).Ease(Ease.InOutSine);
    }

    void ApplyLight()
    {
        var env = Services.Get<MasterData>().StageEnvData.Current;
        var (light, onLawn) = (Vector3.Zero, Vector3.Zero);
        for (var i = 0; i < _weights.Length; i++)
        {
            light += _weights[i] * env.LightByPhase.GetValueOrDefault((EDayPhase)i, Vector3.One);
            onLawn += _weights[i] * env.LawnLightByPhase.GetValueOrDefault((EDayPhase)i);
        }
        var fence = Transform.Position.Y + Yard.BackFence;
        StageLight.Color = new Color(light.X, light.Y, light.Z);
        StageLight.Ground = (onLawn, fence + LawnLightAbove, fence - LawnLightBelow);
    }
}
