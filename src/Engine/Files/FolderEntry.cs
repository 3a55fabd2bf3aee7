namespace SlimeFarm.Engine;

/// <summary>Something in a folder. Whatever is no plain file, a pipe or a device too, has no length.</summary>
public readonly record struct FolderEntry(string Name, long Length, bool IsFolder = false, bool IsLink = false);
