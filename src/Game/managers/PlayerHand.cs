namespace SlimeFarm;

/// <summary>
/// Where the player's hand is over the farm: at the pointer, or where keys have carried it. The pointer takes over as soon as it moves.
/// </summary>
public sealed class PlayerHand
{
    Vector2? _byKeys;
    Vector2 _restingPointer;

    public bool IsLedByKeys => _byKeys != null;

    /// <summary>In the world.</summary>
    public Vector2 Place => _byKeys ?? Camera.ScreenToWorld(Input.Pointer);

    /// <summary>In pixels of the window.</summary>
    public Vector2 Pixel => _byKeys is { } place ? Camera.WorldToScreen(place) : Input.Pointer;

    static Camera Camera => Services.Get<ManagerCamera>().MainCamera;

    /// <summary>Keys have carried it to a place in the world.</summary>
    public void CarryTo(Vector2 place) => (_byKeys, _restingPointer) = (place, Input.Pointer);

    public void FollowPointer() => _byKeys = null;

    internal void Update()
    {
        if (Input.Pointer != _restingPointer)
            FollowPointer();
    }
}
