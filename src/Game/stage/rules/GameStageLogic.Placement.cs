namespace SlimeFarm;

/// <summary>Whether something may stand where it is wanted.</summary>
public sealed partial class GameStageLogic
{
    float HalfGround => Data.Contents.Context.StageGroundSize / 2f;

    /// <summary>Only the sides count: everything stands on one line.</summary>
    public bool IsInGround(Bounds rect) => rect.Min.X >= -HalfGround && rect.Max.X <= HalfGround;

    public bool IsInGround(Vector2 localPosition) => Math.Abs(localPosition.X) <= HalfGround;
}
