using System.Text.Json;

namespace SlimeFarm.ContentBuilder;

/// <summary>How the pictures of a folder are baked; read from "folders.json" beside them. Folders below inherit it.</summary>
sealed record ArtFolder
{
    public const string FileName = "folders.json";

    /// <summary>Ids of the elements that every picture here must have.</summary>
    public IReadOnlyList<string> Needs { get; init; } = [];

    /// <summary>Pixels per drawing unit.</summary>
    public float Scale { get; init; } = 1;

    public float PixelsPerUnit { get; init; } = 400;

    /// <summary>Cut off empty margins; pictures that tile keep theirs.</summary>
    public bool Trim { get; init; } = true;

    /// <summary>The origin of pictures without a footprint, as a share of width and height.</summary>
    public IReadOnlyList<float> Pivot { get; init; } = [0.5f, 0.5f];

    /// <summary>
    /// What moves on its own on the stage and must not be missing in lists: for each kind of anchor the key of its part, in which "*" is
    /// the picture's own key. A picture with such an anchor also gets an icon, "Icon/" + its key, on which it wears its parts.
    /// </summary>
    public Dictionary<string, string> IconParts { get; init; } = [];

    /// <summary>Every picture also gets an icon of so many pixels per drawing unit: the large ones are too large for lists.</summary>
    public float IconScale { get; init; }

    /// <summary>How those icons are baked.</summary>
    public ArtFolder ForIcons => this with { Scale = IconScale, PixelsPerUnit = PixelsPerUnit * IconScale / Scale };

    /// <summary>
    /// The grass at a thing's foot is also baked by itself, in white, as "Tufts/" + its key: the game lays it over the green where the
    /// ground has another colour.
    /// </summary>
    public bool Tufts { get; init; }

    /// <summary>Finds the settings of the nearest folder that has some.</summary>
    public static Func<string, ArtFolder> Read(string artFolder)
    {
        var all = JsonSerializer.Deserialize<Dictionary<string, ArtFolder>>(
            File.ReadAllText(Path.Combine(artFolder, FileName)), JsonSerializerOptions.Web)!;
        return folder =>
        {
            while (!all.ContainsKey(folder))
                folder = folder[..Math.Max(0, folder.LastIndexOf('/'))];
            return all[folder];
        };
    }
}
