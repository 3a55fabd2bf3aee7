using System.Runtime.InteropServices;
using SkiaSharp;

namespace SlimeFarm.ContentBuilder;

/// <summary>Draws all SVG sources onto atlas pages and writes the catalogue of pictures. Only what has changed is drawn.</summary>
sealed class ArtBaker(string source, string output)
{
    const int PageSize = 4096;

    readonly string _settingsFile = Path.Combine(source, ArtFolder.FileName);
    readonly Func<string, ArtFolder> _settings = ArtFolder.Read(source);

    /// <summary>Returns the keys of all pictures.</summary>
    public IReadOnlySet<string> Bake()
    {
        Directory.CreateDirectory(output);
        var groups = Directory.GetFiles(source, "*.svg", SearchOption.AllDirectories)
            .Order(StringComparer.Ordinal)
            .SelectMany(PicturesOf)
            .GroupBy(p => p.Settings.Page == "each" ? p.Key.Replace('/', '_') : p.Settings.Page)
            .ToArray();
        var catalogs = groups.AsParallel().AsOrdered().Select(g => BakeGroup(g.Key, [.. g])).ToArray();
        var all = new SpriteCatalog([.. catalogs.SelectMany(c => c.Pages)], [.. catalogs.SelectMany(c => c.Sprites)]);
        using (var file = File.Create(Path.Combine(output, "sprites.bin")))
            all.Write(file);
        RemoveOldPages(all, groups.Select(g => g.Key));
        return all.Sprites.Select(s => s.Key).ToHashSet();
    }

    IEnumerable<Picture> PicturesOf(string file)
    {
        var key = Path.GetRelativePath(source, file)[..^4].Replace('\\', '/');
        var settings = _settings(key[..Math.Max(0, key.LastIndexOf('/'))]);
        yield return new Picture(file, key, settings);
        if (settings.IconScale > 0)
            yield return new Picture(file, "Icon/" + key, settings.ForIcons);
        if (!settings.IconParts.TryGetValue(Path.GetFileName(key), out var parts) && !settings.IconParts.TryGetValue("*", out parts))
            yield break;
        yield return new Picture(file, "Icon/" + key, settings, parts.ToDictionary(p => p.Key, p => Path.Combine(source, p.Value + ".svg")));
    }

    SpriteCatalog BakeGroup(string name, Picture[] pictures)
    {
        var list = Path.Combine(output, name + ".sprites");
        var stamp = new Stamp(Path.Combine(output, name + ".stamp"));
        if (stamp.IsFresh(pictures.SelectMany(p => p.Sources).Append(_settingsFile)) && File.Exists(list))
        {
            using var known = File.OpenRead(list);
            return SpriteCatalog.Read(known);
        }
        var made = Draw(name, pictures);
        using (var file = File.Create(list))
            made.Write(file);
        stamp.Write();
        return made;
    }

    SpriteCatalog Draw(string name, Picture[] pictures)
    {
        var drawn = pictures.AsParallel().AsOrdered().Select(p => p.Draw()).ToArray();
        var packer = new ShelfPacker(PageSize);
        var places = new (int Page, SKPointI At)[drawn.Length];
        foreach (var i in Enumerable.Range(0, drawn.Length).OrderByDescending(i => drawn[i].Visible.Height))
        {
            var at = packer.Place(drawn[i].Visible.Width, drawn[i].Visible.Height);
            places[i] = (packer.Page, at);
        }
        var pages = Enumerable.Range(0, packer.Page + 1).Select(page => WritePage(PageName(name, page), page, drawn, places)).ToArray();
        var sprites = drawn.Select((d, i) => d.ToSprite(PageName(name, places[i].Page), places[i].At)).ToArray();
        foreach (var picture in drawn)
            picture.Pixels.Dispose();
        return new SpriteCatalog(pages, sprites);
    }

    static string PageName(string group, int page) => page == 0 ? group : $"{group}-{page + 1}";

    AtlasPage WritePage(string name, int number, DrawnPicture[] drawn, (int Page, SKPointI At)[] places)
    {
        var here = Enumerable.Range(0, drawn.Length).Where(i => places[i].Page == number).ToArray();
        var width = here.Max(i => places[i].At.X + drawn[i].Visible.Width) + 2;
        var height = here.Max(i => places[i].At.Y + drawn[i].Visible.Height) + 2;
        using var page = new SKBitmap(new SKImageInfo(width, height, AtlasPage.Format, SKAlphaType.Premul));
        using (var canvas = new SKCanvas(page))
        {
            canvas.Clear();
            foreach (var i in here)
            {
                var (visible, at) = (drawn[i].Visible, places[i].At);
                canvas.DrawBitmap(drawn[i].Pixels, visible, SKRectI.Create(at, visible.Size), SKSamplingOptions.Default);
            }
        }
        var made = new AtlasPage(name, width, height);
        using var file = File.Create(Path.Combine(output, made.FileName));
        file.Write(MemoryMarshal.AsBytes(page.GetPixelSpan()));
        return made;
    }

    void RemoveOldPages(SpriteCatalog all, IEnumerable<string> groups)
    {
        var keep = all.Pages.Select(p => p.FileName)
            .Concat(groups.SelectMany(g => new[] { g + ".sprites", g + ".stamp" }))
            .Append("sprites.bin")
            .ToHashSet();
        foreach (var file in Directory.GetFiles(output).Where(f => !keep.Contains(Path.GetFileName(f))))
            File.Delete(file);
    }

    /// <summary>A source file with its key and the settings of its folder.</summary>
    sealed record Picture(string File, string Key, ArtFolder Settings, Dictionary<string, string>? Parts = null)
    {
        public IEnumerable<string> Sources => Parts == null ? [File] : [File, .. Parts.Values];

        public DrawnPicture Draw()
        {
            var drawing = new Drawing(File);
            foreach (var id in Settings.Needs.Where(id => !drawing.Has(id)))
                throw new BakeException($"{File}: the element '{id}' is missing");
            foreach (var (anchor, part) in Parts ?? [])
                drawing.Add(anchor, new Drawing(part));
            return new DrawnPicture(Key, drawing, Settings);
        }
    }
}
