using System.Globalization;

namespace SlimeFarm;

/// <summary>The guid of a pack's record. It is made from the pack's id, so that no pack can pose as something else.</summary>
public static class PackGuid
{
    const string Prefix = "pack-";

    public static string Of(ulong id) => Prefix + id;

    /// <summary>0 for whatever came with the game.</summary>
    public static ulong ToId(string guid) => guid.StartsWith(Prefix, StringComparison.Ordinal) ? ParseId(guid[Prefix.Length..]) : 0;

    /// <summary>0 for anything but the very digits of an id.</summary>
    public static ulong ParseId(string text) =>
        ulong.TryParse(text, NumberStyles.None, CultureInfo.InvariantCulture, out var id) && text == $"{id}" ? id : 0;
}
