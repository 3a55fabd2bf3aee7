namespace SlimeFarm;

/// <summary>Gives an object its depth: the nearer it stands, the later it is drawn, and what moves about is larger there.</summary>
public sealed class Perspective : Component, ILateUpdate
{
    /// <summary>Things that stand closer behind each other than this share a row.</summary>
    const float RowDepth = 0.04f;

    float _shown = float.NaN;

    public required StageObjectBase Owner { get; init; }

    /// <summary>How small it may get far back; none for what has one size, as buildings have.</summary>
    public float? LeastScale { get; init; }

    /// <summary>Sorts it as if it stood so much farther back.</summary>
    public float Bias { get; init; }

    /// <summary>A part of it that is sorted by itself, in the same row.</summary>
    public SortingGroup? Part
    {
        get;
        set => (field, value!.Row) = (value, Owner.Viewer.SortingGroup.Row);
    }

    public void LateUpdate()
    {
        var y = FindDepth();
        if (y == _shown)
            return;
        _shown = y;
        Owner.Viewer.SortingGroup.Row = (int)MathF.Round((y + Bias) / RowDepth);
        Part?.Row = Owner.Viewer.SortingGroup.Row;
        if (LeastScale is { } least)
            Owner.Viewer.Stand.LocalScale = new Vector2(Math.Max(least, Yard.ScaleAt(y)));
    }

    protected override void OnEnabled() => LateUpdate();

    /// <summary>
    /// Who sits on a building is as far back as that, and what falls as the place where it will lie. What is carried has the size of its
    /// carrier already.
    /// </summary>
    float FindDepth() => Owner switch
    {
        StageActorBase { Perch: { } building } => building.RootTransform.LocalPosition.Y,
        _ when Object.Parent != Owner.RootObj.Object => 0,
        StagePropBuilding => Owner.RootTransform.LocalPosition.Y,
        _ => Owner.RootTransform.LocalPosition.Y + Owner.GetRestingPlace().Y,
    };
}
