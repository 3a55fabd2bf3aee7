using System.Text.Json;

namespace SlimeFarm.Engine;

/// <summary>
/// The movements that content describes: named sets of clips. A set may be "like" another one and then says only what differs.
/// Lengths are pixels of the 1920 × 1080 picture, with y up; times are seconds.
/// </summary>
public static class Animations
{
    /// <summary>Plays for every state that a set does not have.</summary>
    public const string Fallback = "idle";

    const float PixelsPerUnit = 200;

    static readonly JsonDocumentOptions Format = new() { CommentHandling = JsonCommentHandling.Skip, AllowTrailingCommas = true };

    static Dictionary<string, Dictionary<string, AnimationClip>> _sets = [];

    /// <summary>Reads all sets. The pictures of the faces must be known by then.</summary>
    public static void Load(string file)
    {
        using var json = JsonDocument.Parse(File.ReadAllBytes(file), Format);
        var sets = new Dictionary<string, Dictionary<string, AnimationClip>>();
        foreach (var set in json.RootElement.EnumerateObject())
            sets[set.Name] = ReadSet(set.Value, sets);
        _sets = sets;
    }

    /// <summary>The clips of a set by the names of their states.</summary>
    public static IReadOnlyDictionary<string, AnimationClip> Get(string set) =>
        _sets.TryGetValue(set, out var clips) ? clips : throw new ArgumentException($"There is no set of movements '{set}'.", nameof(set));

    static Dictionary<string, AnimationClip> ReadSet(JsonElement json, Dictionary<string, Dictionary<string, AnimationClip>> known)
    {
        var clips = json.TryGetProperty("like", out var model) ? new Dictionary<string, AnimationClip>(known[model.GetString()!]) : [];
        foreach (var clip in json.EnumerateObject())
        {
            if (clip.Value.ValueKind == JsonValueKind.Object)
                clips[clip.Name] = ReadClip(clip.Value);
        }
        return clips;
    }

    static AnimationClip ReadClip(JsonElement json) => new()
    {
        Length = json.GetProperty("length").GetSingle(),
        Loops = !json.TryGetProperty("once", out _),
        StartsAnywhere = json.TryGetProperty("anywhere", out _),
        Faces = json.TryGetProperty("faces", out var faces) ? [.. faces.EnumerateArray().Select(ReadPicture).OfType<Sprite>()] : [],
        Blink = json.TryGetProperty("blink", out var blink) ? ReadPicture(blink) : null,
        Tint = json.TryGetProperty("tint", out var tint) ? Color.Hex(tint.GetString()!) : Color.White,
        Width = ReadTrack(json, "width", 1),
        Height = ReadTrack(json, "height", 1),
        X = ReadTrack(json, "x", 1 / PixelsPerUnit),
        Y = ReadTrack(json, "y", 1 / PixelsPerUnit),
        Turn = ReadTrack(json, "turn", 1),
        Alpha = ReadTrack(json, "alpha", 1),
    };

    static Sprite? ReadPicture(JsonElement json) => Assets.Sprite(json.GetString()!);

    static AnimationTrack? ReadTrack(JsonElement clip, string name, float unit)
    {
        if (!clip.TryGetProperty("keys", out var keys))
            return null;
        var track = default(AnimationTrack);
        foreach (var key in keys.EnumerateArray())
        {
            if (!key.TryGetProperty(name, out var value))
                continue;
            var ease = key.TryGetProperty("ease", out var named) ? Enum.Parse<Ease>(named.GetString()!) : Ease.InOutSine;
            (track ??= new()).Add(key.GetProperty("at").GetSingle(), value.GetSingle() * unit, ease);
        }
        return track;
    }
}
