namespace SlimeFarm;

/// <summary>Whether a buff helps.</summary>
public enum EBuffType
{
    Buff,
    Debuff,
    Neutral,
}
