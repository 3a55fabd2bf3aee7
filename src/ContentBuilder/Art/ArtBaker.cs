namespace SlimeFarm.ContentBuilder;

/// <summary>Draws all SVG sources into the file of pictures that the game loads. Only what has changed is drawn.</summary>
sealed class ArtBaker(string source, string output)
{
    const string Grass = "grass";

    readonly string _file = Path.Combine(output, "sprites.bin");
    readonly byte[] _settingsFile = File.ReadAllBytes(Path.Combine(source, ArtFolder.FileName));
    readonly Func<string, ArtFolder> _settings = ArtFolder.Read(source);

    /// <summary>Returns the keys of all pictures.</summary>
    public IReadOnlySet<string> Bake()
    {
        var pictures = Directory.GetFiles(source, "*.svg", SearchOption.AllDirectories)
            .Order(StringComparer.Ordinal)
            .SelectMany(PicturesOf)
            .Select(picture => (
                Picture: picture,
                Stamp: Stamps.Of(picture.Key, picture.Sources.Select(File.ReadAllBytes).Prepend(_settingsFile))))
            .ToArray();
        var stamps = new Stamps(output);
        var unchanged = ReadAgain(pictures.Where(p => stamps.Has(p.Stamp)).Select(p => p.Picture.Key).ToHashSet());
        var baked = pictures.AsParallel().AsOrdered()
            .Select(p => unchanged.TryGetValue(p.Picture.Key, out var known) ? known : p.Picture.Draw())
            .ToArray();
        stamps.Replace(pictures.Select(p => p.Stamp), () => BakedFile.Write(_file, stream => SpriteFile.Write(stream, baked)));
        RemoveLeftovers();
        return baked.Select(b => b.Sprite.Key).ToHashSet();
    }

    /// <summary>What another version of the game has baked here must not be handed on.</summary>
    void RemoveLeftovers()
    {
        foreach (var file in Directory.GetFiles(output).Where(file => Path.GetFileName(file) is not ("sprites.bin" or "stamps.txt")))
            File.Delete(file);
    }

    Dictionary<string, (Sprite Sprite, byte[] Packed)> ReadAgain(HashSet<string> keys)
    {
        if (keys.Count == 0 || !File.Exists(_file))
            return [];
        using var file = new SpriteFile(_file);
        return file.Sprites.Where(s => keys.Contains(s.Key)).ToDictionary(s => s.Key, s => (s, s.Packed!.Read()));
    }

    IEnumerable<Picture> PicturesOf(string file)
    {
        var key = Path.GetRelativePath(source, file)[..^4].Replace('\\', '/');
        var settings = _settings(key[..Math.Max(0, key.LastIndexOf('/'))]);
        yield return new Picture(file, key, settings);
        if (settings.Tufts && new Drawing(file).Has(Grass))
            yield return new Picture(file, "Tufts/" + key, settings, Only: Grass);
        var parts = FindParts(file, key, settings.IconParts);
        if (parts.Count > 0 || settings.IconScale > 0)
            yield return new Picture(file, "Icon/" + key, settings.IconScale > 0 ? settings.ForIcons : settings, parts);
    }

    /// <summary>The sources of what a picture wears, by kind of anchor.</summary>
    Dictionary<string, string> FindParts(string file, string key, Dictionary<string, string> known)
    {
        var parts = new Dictionary<string, string>();
        if (known.Count == 0)
            return parts;
        foreach (var kind in new Drawing(file).Anchors.Select(static anchor => anchor.Name.Split('-')[0]).Where(known.ContainsKey))
        {
            var part = Path.Combine(source, known[kind].Replace("*", key) + ".svg");
            parts[kind] = File.Exists(part) ? part : throw new BakeException($"{file}: 'anchor-{kind}' needs a picture of its own, {part}");
        }
        return parts;
    }

    /// <summary>A source file with its key and the settings of its folder; of some only one element is drawn.</summary>
    sealed record Picture(string File, string Key, ArtFolder Settings, Dictionary<string, string>? Parts = null, string? Only = null)
    {
        public IEnumerable<string> Sources => Parts == null ? [File] : [File, .. Parts.Values];

        public (Sprite Sprite, byte[] Packed) Draw()
        {
            var drawing = new Drawing(File);
            foreach (var id in Settings.Needs.Where(id => !drawing.Has(id)))
                throw new BakeException($"{File}: the element '{id}' is missing");
            foreach (var (anchor, part) in Parts ?? [])
                drawing.Add(anchor, new Drawing(part));
            if (Only != null)
                drawing.Isolate(Only);
            using var drawn = new DrawnPicture(Key, drawing, Settings);
            return (drawn.ToSprite(), drawn.Pack());
        }
    }
}
