using System.Text.Json.Serialization;

namespace SlimeFarm;

/// <summary>A stat from 0 to 100, a mood from 0 to 1.</summary>
public sealed class StatUnitFloat(float status, float min, float max) : StatUnit<float>(status, min, max)
{
    [JsonConstructor]
    StatUnitFloat() : this(0, 0, 0) { }

    public StatUnitFloat Copy() => (StatUnitFloat)MemberwiseClone();
}
