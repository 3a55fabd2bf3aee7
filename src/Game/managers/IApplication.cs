namespace SlimeFarm;

/// <summary>The running program, for those below it who may end it.</summary>
public interface IApplication
{
    /// <summary>Ends it at once.</summary>
    void Quit();

    /// <summary>Saves a running farm first, and asks the player when that fails.</summary>
    void RequestQuit();
}
