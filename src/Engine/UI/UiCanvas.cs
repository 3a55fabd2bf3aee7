namespace SlimeFarm.Engine;

/// <summary>
/// One of the layers that the interface lies on, as large as the window. It is hidden, faded and locked
/// (<see cref="Control.Touchable"/>) as a whole.
/// </summary>
public sealed class UiCanvas : Control
{
    float _sizeFactor = 1;

    internal UiCanvas(string name)
    {
        Name = name;
        Attach(null);
    }

    /// <summary>Size of everything on the canvas, as the player likes it.</summary>
    public float SizeFactor
    {
        get => _sizeFactor;
        set => Change(ref _sizeFactor, value);
    }

    /// <summary>Window pixels per interface unit.</summary>
    public float Density => Screen.Scale * _sizeFactor;

    private protected override bool IsRoot => true;

    private protected override Matrix3x2 ToParent => Matrix3x2.CreateScale(Density);

    private protected override void LayoutRoot() => SetPlace(Vector2.Zero, Screen.Size / Density);

    internal void Layout() => LayoutRoot();
}
