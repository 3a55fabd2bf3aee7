/*
 * Builds a Pack from a folder, or explains in one line why it will not. TryRead makes a reader for
 * a single read: the files are listed first, then come the meta record, the preview, and the data
 * record whose type the meta's kind selects. A failed check throws InvalidDataException, which
 * ends the read and becomes the problem text. ReadFile relies on the lengths that ListFiles
 * gathered, and ReadPicture fills the dictionary that the layer check and the finished Pack use.
 */
using System.Diagnostics.CodeAnalysis;
using System.Text;
using System.Text.Json;
using System.Text.RegularExpressions;
using SkiaSharp;

namespace SlimeFarm;

/// <summary>Checks a folder that anybody may have filled. A pack passes whole or not at all.</summary>
public sealed partial class PackReader
{
    /// <summary>So much of a picture holds its size, and so much says that it is over.</summary>
    const int HeaderBytes = 16 << 10, EndBytes = 8;

    const int LongestName = 128;

    readonly IFiles _files;
    readonly GameDatabase _database;
    readonly string _folder;
    /// <summary>
    /// Name to length, as listed. A name that is absent reads as 0, which ReadFile refuses.
    /// </summary>
    readonly Dictionary<string, long> _lengths = [];
    readonly Dictionary<string, PackPicture> _pictures = [];

    PackReader(IFiles files, GameDatabase database, string folder) => (_files, _database, _folder) = (files, database, folder);

    /// <summary>
    /// The problem is for the log: it never repeats anything that stands in the pack. Throws when the disk refuses, which is not the pack's
    /// fault.
    /// </summary>
    public static bool TryRead(
        IFiles files, GameDatabase database, string folder, ulong id, [NotNullWhen(true)] out Pack? pack, out string problem)
    {
        // Other exceptions, such as an IOException, pass through to the caller. A JsonException's
        // own message is replaced because it can quote the text it failed on.
        try
        {
            (pack, problem) = (new PackReader(files, database, folder).Read(id), "");
        }
        catch (Exception e) when (e is InvalidDataException or JsonException)
        {
            (pack, problem) = (null, e is InvalidDataException ? e.Message : "its text is malformed");
        }
        return pack != null;
    }

    Pack Read(ulong id)
    {
        ListFiles();
        var meta = ReadJson<DataSteamUGCMeta>(Pack.MetaFile);
        Check(meta);
        ReadPicture(Pack.PreviewFile);
        // The type that ReadJson returns picks the overload of Checked, so a new kind needs a
        // record type and an overload here.
        object data = meta.Kind switch
        {
            EPackKind.DecorationPack => Checked(ReadJson<DataSteamUGCDecorationPack>(Pack.DataFile)),
            EPackKind.DecorationItem => Checked(ReadJson<DecorationDataUGC>(Pack.DataFile)),
            EPackKind.BackgroundItem => Checked(ReadJson<BackgroundDataUGC>(Pack.DataFile)),
            EPackKind.BackgroundSet => Checked(ReadJson<BackgroundSetDataUGC>(Pack.DataFile)),
            _ => throw new InvalidDataException("it is of no kind"),
        };
        return new Pack(id, meta, data, _pictures);
    }

    void ListFiles()
    {
        foreach (var entry in _files.Entries(_folder))
        {
            Require(entry is { IsFolder: false, IsLink: false }, "it holds a link or a folder");
            // Tested before adding, so exactly PackLimits.Files entries pass and the next one ends
            // the listing.
            Require(_lengths.Count < PackLimits.Files, "it holds too many files");
            // One byte over the limit is enough to fail the total below. The cap keeps huge
            // lengths from overflowing the sum, whose OverflowException TryRead would not catch.
            _lengths[entry.Name] = Math.Min(entry.Length, PackLimits.PackBytes + 1);
        }
        Require(_lengths.Values.Sum() <= PackLimits.PackBytes, "it is too large");
    }

    /// <summary>A pipe or a device has no length, and is never opened.</summary>
    byte[] ReadFile(string name, int limit, int count)
    {
        var length = _lengths.GetValueOrDefault(name);
        Require(length > 0, $"{name} is missing or empty");
        Require(length <= limit, $"{name} is too large");
        return _files.ReadStart(Path.Combine(_folder, name), count);
    }

    T ReadJson<T>(string name) where T : class =>
        PackJson.Read<T>(Encoding.UTF8.GetString(ReadFile(name, PackLimits.JsonBytes, PackLimits.JsonBytes)));

    SKSizeI ReadPicture(string? name)
    {
        // The name must pass before it reaches Path.Combine: the pattern has no room for a
        // separator or a second dot, so the path stays inside the folder.
        Require(name != null && PictureName().IsMatch(name), "a picture has a name that no pack gives");
        if (_pictures.TryGetValue(name, out var known))
            return known.Size;
        // An unreadable header gives a size of 0 by 0, which the range check then refuses.
        var size = Texture.ReadSize(ReadFile(name, PackLimits.ImageBytes, HeaderBytes)) ?? default;
        Require(size is { Width: > 0 and <= PackLimits.Side, Height: > 0 and <= PackLimits.Side }, $"{name} is no picture, or too large");
        var path = Path.Combine(_folder, name);
        // The header looks the same in a file that was cut short, so the end is checked too. What
        // lies between is not decoded until PackPicture.Load.
        Require(Texture.IsEndOfPicture(_files.ReadEnd(path, EndBytes)), $"{name} is cut off");
        _pictures[name] = new PackPicture(_files, path, size);
        return size;
    }

    static void Check(DataSteamUGCMeta meta)
    {
        RequireVersion(meta.Version);
        Require(IsText(meta.Title, PackLimits.ShortestTitle, PackLimits.LongestTitle), "its title will not do");
        Require(IsText(meta.Description, PackLimits.ShortestDescription, PackLimits.LongestDescription), "its description will not do");
        Require(IsText(meta.OwnerName, 0, PackLimits.LongestOwner), "its owner's name will not do");
        Require(meta.Dependancies.Length <= PackLimits.Packs, "it needs too many other packs");
    }

    DecorationDataUGC Checked(DecorationDataUGC decoration)
    {
        Require(decoration.FrameRate is >= 1 and <= PackLimits.FrameRate, "its frame rate is out of range");
        CheckPictures(decoration.CustomSpritesName, PackLimits.FitsDecoration);
        return decoration;
    }

    BackgroundDataUGC Checked(BackgroundDataUGC layer)
    {
        Require(layer.Layer is >= 0 and < PackSlots.Count, "it names a slot that does not exist");
        Require(Math.Abs(layer.ScrollSpeed) <= PackLimits.Speed, "a speed is out of range");
        // Runs after the slot check, since the permitted size depends on the slot. It also
        // guarantees a first name with a stored size, which the next line takes without asking.
        CheckPictures(layer.CustomSpritesName, size => PackLimits.FitsSlot(layer.Layer, size));
        var (size, border) = (_pictures[layer.CustomSpritesName[0]].Size, layer.CustomSpriteBorder);
        // X and Z share the width, Y and W the height. In a picture 100 wide, 60 and 40 just pass,
        // and 60 and 41 do not.
        Require(
            border is { X: >= 0, Y: >= 0, Z: >= 0, W: >= 0 } && border.X + border.Z <= size.Width && border.Y + border.W <= size.Height,
            "a border lies outside its picture");
        return layer;
    }

    BackgroundSetDataUGC Checked(BackgroundSetDataUGC set)
    {
        Require(set.CustomSpritesName.ContainsKey(PackSlots.Base), "it has no base");
        // A speed or border must belong to a slot with a picture, but a slot may lack either and
        // still pass here.
        Require(
            set.ScrollSpeeds.Keys.Concat(set.CustomSpriteBorders.Keys).All(set.CustomSpritesName.ContainsKey), "a slot has no picture");
        foreach (var layer in set.GetLayers())
            Checked(layer);
        return set;
    }

    DataSteamUGCDecorationPack Checked(DataSteamUGCDecorationPack farm)
    {
        RequireVersion(farm.Version);
        CheckGuid<StageBackgroundData>(farm.BackgroundDataGuid);
        CheckGuid<StageBackgroundFrameData>(farm.BackgroundFrameDataGuid);
        CheckGuid<StageBackgroundGroundData>(farm.BackgroundGroundDataGuid);
        foreach (var (layer, guid) in farm.BackgroundLayersDataGuid)
        {
            Require(layer is >= 0 and <= PackSlots.LastLayer, "it names a layer that does not exist");
            CheckGuid<StageBackgroundData>(guid);
        }
        // A missing list passes this pattern and counts as empty in the loop below.
        Require(farm.DecorationItems is not { Count: > PackLimits.Decorations }, "it holds too many decorations");
        foreach (var item in farm.DecorationItems ?? [])
            Check(item);
        return farm;
    }

    void Check(DataSteamUGCDecorationItem? item)
    {
        Require(item != null && IsText(item.ObjectName, 0, LongestName), "a decoration is empty or oddly named");
        RequireVersion(item.Version);
        CheckGuid<DecorationData>(item.InitialStageObjectDataGuid);
        // X may vary within the reach, while Y and Z must be exactly 0. The length of the world
        // position is finite only if no component is NaN or infinite, so one test covers them all.
        Require(
            item.LocalPosition is { X: >= -PackLimits.Reach and <= PackLimits.Reach, Y: 0, Z: 0 }
            && float.IsFinite(item.WorldPosition.Length()), "a decoration is not on the ground");
        var scale = item.Renderer_localScale;
        Require(IsScale(scale.X) && IsScale(scale.Y) && IsScale(scale.Z), "a decoration's size is out of range");
        Require(item.CustomSortingOrder is >= -PackLimits.SortingOrder and <= PackLimits.SortingOrder, "an order is out of range");

        // NaN fails both comparisons and is refused.
        static bool IsScale(float factor) => factor is >= PackLimits.SmallestScale and <= PackLimits.LargestScale;
    }

    void CheckPictures(List<string>? names, Func<SKSizeI, bool> fits)
    {
        Require(names is { Count: > 0 and <= PackLimits.Frames }, "it has no pictures, or too many");
        foreach (var name in names)
            Require(fits(ReadPicture(name)), "a picture has a size that its place does not take");
    }

    /// <summary>What belongs to another pack may come later, or change: it is looked up when the pack is applied.</summary>
    void CheckGuid<T>(string? guid) where T : Record
    {
        Require(guid != null && IsText(guid, 0, LongestName), "a guid is none");
        // Only a guid that is not a pack's, is known to the database and has another type is
        // wrong. An unknown guid passes, so whoever applies the pack must expect a failed lookup.
        var isWrong = PackGuid.ToId(guid) == 0 && _database.TryGetDataByGuid<Record>(guid, out var record) && record is not T;
        Require(!isWrong, "a guid names a record of another kind");
    }

    /// <summary>
    /// Blank text is allowed only where the shortest length is 0. With a shortest of 3, three
    /// spaces are long enough and still fail.
    /// </summary>
    static bool IsText(string text, int shortest, int longest) =>
        text.Length >= shortest && text.Length <= longest && !text.Any(char.IsControl)
        && (shortest == 0 || !string.IsNullOrWhiteSpace(text));

    static void RequireVersion(int version) => Require(version is >= 1 and <= DataSteamUGCMeta.NewestVersion, "it is of another version");

    /// <summary>
    /// The attribute tells the compiler that the condition holds afterwards, which is why callers
    /// use a value without a null check once it was required.
    /// </summary>
    static void Require([DoesNotReturnIf(false)] bool isSound, string problem)
    {
        if (!isSound)
            throw new InvalidDataException(problem);
    }

    /// <summary>
    /// Takes "1.png", but not "A.png" or "../1.png". Unlike $, \z also refuses a line break at the
    /// end.
    /// </summary>
    [GeneratedRegex(@"\A[a-z0-9_]{1,32}\.png\z")]
    private static partial Regex PictureName();
}
