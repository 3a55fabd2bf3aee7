namespace SlimeFarm;

/// <summary>The places on a roof where slimes nap, each for one at a time. The picture's anchors "nap" tell where they are.</summary>
public sealed class StagePropBuilding_Roof : Component
{
    public const string Anchor = "nap";

    readonly List<Transform> _unusedRoofs = [];

    public bool HasUnusedRoof => _unusedRoofs.Count > 0;

    /// <summary>Any free place, taken from now on; none when all are.</summary>
    public Transform? GetRandomUnusedRoof()
    {
        var roof = _unusedRoofs.RandomElement();
        if (roof != null)
            _unusedRoofs.Remove(roof);
        return roof;
    }

    public void ReleaseRoof(Transform roof) => _unusedRoofs.Add(roof);

    protected override void OnAwake() => _unusedRoofs.AddRange(Get<StagePropBuilding>()!.Viewer.FindAnchors(Anchor));
}
