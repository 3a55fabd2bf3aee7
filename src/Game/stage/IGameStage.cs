namespace SlimeFarm;

/// <summary>What the stage manager and the keeper of the save slots see of a farm.</summary>
public interface IGameStage
{
    /// <summary>Raised once, when the farm is left.</summary>
    event Action<IGameStage>? OnEventStageExit;

    /// <summary>Fills the freshly generated stage from a save; false when the file holds no farm. A cancellation is passed on.</summary>
    Task<bool> LoadFromFile(SaveFile file, SaveFileProperies? slotProperies);

    /// <summary>Copies the farm as it is now into the file; whoever writes it to the disk may do so later.</summary>
    void SaveToFile(SaveFile file);

    /// <summary>Brings the stage back to its freshly generated state, so that another attempt at loading meets no remains.</summary>
    void ResetForNextLoad();

    int GetLevel();

    Task GenerateStage();

    void Startup();

    void DestroyStage();

    bool CanSaveCurrentState();

    string GetSaveBlockedReason();
}
