namespace SlimeFarm;

/// <summary>A button that is held: where that began, and how far the pointer has come since, on the screen and in the world.</summary>
public readonly record struct PointerDrag(Camera Camera, Vector2 Start, Vector2 WorldStart)
{
    public Vector2 ScreenWay => Input.Pointer - Start;

    public Vector2 WorldWay => Camera.ScreenToWorld(Input.Pointer) - WorldStart;

    public static PointerDrag Begin(Camera camera) => new(camera, Input.Pointer, camera.ScreenToWorld(Input.Pointer));
}
