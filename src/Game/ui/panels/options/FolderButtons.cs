namespace SlimeFarm;

/// <summary>Opens the folders in which the farms and their backups lie.</summary>
public sealed class FolderButtons : UIComponentBase
{
    readonly JellyButton _buttonSaveFolder = new() { Name = "SaveFolder", Sides = 20 };
    readonly JellyButton _buttonBackupFolder = new() { Name = "BackupFolder", Sides = 20 };

    public FolderButtons()
    {
        Add(new Row { Spacing = Theme.ButtonGap, Children = { _buttonSaveFolder, _buttonBackupFolder } });
        _buttonSaveFolder.Clicked = static () => Open(StageSaveLoadManager.SaveFolderAbsolutePath);
        _buttonBackupFolder.Clicked = static () => Open(StageSaveLoadManager.LocalBackupRootPath);
    }

    public override void Refresh()
    {
        _buttonSaveFolder.Label = GameLocalization.Get("Panel", "Options.SaveFolder");
        _buttonBackupFolder.Label = GameLocalization.Get("Panel", "Options.BackupFolder");
    }

    /// <summary>Before the first backup there is no folder for it.</summary>
    static void Open(string path)
    {
        Services.Get<IFiles>().CreateFolder(path);
        Services.Get<IWindow>().Open(path);
    }
}
