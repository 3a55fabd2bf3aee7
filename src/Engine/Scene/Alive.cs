using System.Diagnostics.CodeAnalysis;

namespace SlimeFarm.Engine;

/// <summary>Asks a reference that was kept for a while whether its object still lives.</summary>
public static class Alive
{
    public static bool IsAlive([NotNullWhen(true)] this Component? component) => component is { IsDestroyed: false };

    public static bool IsAlive([NotNullWhen(true)] this SceneObject? thing) => thing is { IsDestroyed: false };
}
