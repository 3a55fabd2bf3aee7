using System.Diagnostics.CodeAnalysis;

namespace SlimeFarm;

/// <summary>Reads what lies behind an entry of a list. A pack that was refused has nothing to read.</summary>
public static class SteamControllerUtil
{
    public static bool TryGetMetaAndDataJson(
        SteamSubscribedItemInfo info, [NotNullWhen(true)] out DataSteamUGCMeta? meta, [NotNullWhen(true)] out string? dataJson)
    {
        var pack = PackOf(info);
        (meta, dataJson) = (pack?.Meta, pack == null ? null : PackJson.Write(pack.Data));
        return pack != null;
    }

    /// <summary>The named pictures, to be worked on; those that cannot be read are left out.</summary>
    public static async Task<List<Texture>> LoadUGCSpritesAsync(SteamSubscribedItemInfo info, IEnumerable<string> spriteNames)
    {
        List<Texture> textures = [];
        if (PackOf(info)?.Pictures is { } pictures)
            await Worker.Run(() => textures = [.. spriteNames.Select(name => pictures.GetValueOrDefault(name)?.Load()).OfType<Texture>()]);
        return textures;
    }

    /// <summary>It is there at once; its pixels follow when it is first drawn.</summary>
    public static ValueTask<Sprite?> LoadUGCPreviewSpriteAsync(SteamSubscribedItemInfo info) => new(PackOf(info)?.Cover);

    static Pack? PackOf(SteamSubscribedItemInfo info) => Services.Get<PackLibrary>().Find(info.Id);
}
