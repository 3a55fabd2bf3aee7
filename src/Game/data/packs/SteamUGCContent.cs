namespace SlimeFarm;

/// <summary>What an editor hands over to become a pack. The maps go by the slots of <see cref="PackSlots"/>.</summary>
public sealed class SteamUGCContent
{
    public string? Title { get; set; }

    public string? Description { get; set; }

    public Texture? PreviewTexture2D { get; set; }

    public string? PreviewPath { get; set; }

    public string? ContentFolderPath { get; set; }

    public string? MetaData { get; set; }

    public List<Texture>? DecorationItemTexture2D { get; set; }

    /// <summary>Pictures a second.</summary>
    public int DecorationFrame { get; set; }

    public int GemPrice { get; set; }

    public Dictionary<int, List<Texture>>? BackgroundItemTexture2D { get; set; }

    public Dictionary<int, int>? BackgroundItemAnimationFrame { get; set; }

    /// <summary>Picture widths a second.</summary>
    public Dictionary<int, float>? BackgroundItemScrollSpeed { get; set; }

    public Dictionary<int, Vector4>? BackgroundItemTexture2DBorder { get; set; }

    /// <summary>What a shared farm holds; without it, it is the player's as it stands.</summary>
    public DataSteamUGCDecorationPack? DecorationPack { get; set; }

    public string[]? Tags { get; set; }

    /// <summary>The packs whose things it uses.</summary>
    public ulong[]? Dependancies { get; set; }

    public bool IsValidMeta => !string.IsNullOrEmpty(Title) && !string.IsNullOrEmpty(Description) && PreviewTexture2D != null;

    /// <summary>Drops the words and the pictures; the numbers stay.</summary>
    public void Clear()
    {
        (BackgroundItemTexture2D, DecorationItemTexture2D, PreviewTexture2D) = (null, null, null);
        Title = Description = ContentFolderPath = null;
    }
}
