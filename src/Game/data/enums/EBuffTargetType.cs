namespace SlimeFarm;

/// <summary>Whom a building reaches with its buff.</summary>
public enum EBuffTargetType
{
    Actor,
    Prop,
    All,
    Custom,
}
