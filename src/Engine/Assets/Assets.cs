using System.Diagnostics.CodeAnalysis;

namespace SlimeFarm.Engine;

/// <summary>The baked content, found by key. Pictures are known from the start; their pixels are unpacked when first drawn.</summary>
public static class Assets
{
    static readonly Dictionary<string, Sprite> Sprites = [];
    static readonly Dictionary<string, IReadOnlyList<Sprite>> Categories = [];

    /// <summary>The folder that the content builder filled.</summary>
    public static string Folder { get; private set; } = "";

    public static void Load(string folder)
    {
        Folder = folder;
        var sprites = new SpriteFile(Path.Combine(folder, "art", "sprites.bin")).Sprites;
        Clear();
        foreach (var sprite in sprites)
            Sprites[sprite.Key] = sprite;
        foreach (var category in sprites.GroupBy(s => CategoryOf(s.Key)))
            Categories[category.Key] = [.. category];
    }

    /// <summary>Forgets all pictures.</summary>
    public static void Clear()
    {
        Sprites.Clear();
        Categories.Clear();
    }

    /// <summary>The picture, or null and a line in the log when there is none.</summary>
    public static Sprite? Sprite(string key)
    {
        if (TryGetSprite(key, out var sprite))
            return sprite;
        Log.Warning($"There is no picture '{key}'.");
        return null;
    }

    public static bool TryGetSprite(string key, [NotNullWhen(true)] out Sprite? sprite) => Sprites.TryGetValue(key, out sprite);

    /// <summary>All pictures of a folder, in the order of their file names.</summary>
    public static IReadOnlyList<Sprite> Category(string category) => Categories.GetValueOrDefault(category, []);

    static string CategoryOf(string key) => key[..Math.Max(0, key.LastIndexOf('/'))];
}
