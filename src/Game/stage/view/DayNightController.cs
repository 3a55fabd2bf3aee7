namespace SlimeFarm;

/// <summary>Turns the phase of the day into light on the stage.</summary>
public sealed class DayNightController : Component
{
    /// <summary>Shows the light of a moment; the last part of a phase blends into the next one.</summary>
    public void SetDayPhaseRatio(EDayPhase previous, EDayPhase currentPhase, EDayPhase nextPhase, float currentRatio) { }

    public void SetDay() { }

    public void SetEvening() { }

    public void SetNight() { }

    public void SetDawn() { }

    public void ApplyLight(Color color, float intensity) { }
}
