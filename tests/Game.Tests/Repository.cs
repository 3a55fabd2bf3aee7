using System.Runtime.CompilerServices;

namespace SlimeFarm.Game.Tests;

/// <summary>Finds the sources that the tests were built from.</summary>
static class Repository
{
    public static string Find(string folder) => Path.GetFullPath(Path.Combine(ThisFile(), "../../..", folder));

    static string ThisFile([CallerFilePath] string path = "") => path;
}
