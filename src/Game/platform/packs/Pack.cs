namespace SlimeFarm;

/// <summary>A pack that has passed the checks: what it says about itself, the record of its kind, and its pictures by file name.</summary>
public sealed record Pack(ulong Id, DataSteamUGCMeta Meta, object Data, IReadOnlyDictionary<string, PackPicture> Pictures)
{
    public const string MetaFile = "meta.json", DataFile = "data.json", PreviewFile = "preview.png";

    /// <summary>What shows it best in a list. A single thing looks better on the list's own ground than on its preview's black.</summary>
    public Sprite Cover => field ??= Pictures[Data switch
    {
        DecorationDataUGC decoration => decoration.CustomSpritesName[0],
        BackgroundDataUGC background => background.CustomSpritesName[0],
        _ => PreviewFile,
    }].Pixels.ToSprite(new Vector2(0.5f));
}
