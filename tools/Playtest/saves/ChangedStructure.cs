using System.Text.Json.Nodes;

namespace SlimeFarm.Playtest;

/// <summary>
/// Changes one member of a file under a valid checksum, as a fault of another version might. There is always a whole copy, so the farm has
/// to come back with everything, play and be saved.
/// </summary>
public sealed class ChangedStructure(SavedFarm farm, int seed)
{
    const float ChanceToStop = 0.15f;

    static readonly string[] OtherValues = ["null", "\"text\"", "1.5", "true", "[]", "[null]", "{}"];

    readonly Random _random = new(seed);

    public int Try(int count)
    {
        var findings = new Findings("changes of structure");
        for (var i = 0; i < count; i++)
        {
            var disk = farm.CopyDisk();
            var file = ChooseFile(disk);
            findings.Try($"{Path.GetFileName(file)} {Change(disk, file)}", () => FindFault(disk));
        }
        return findings.Conclude();
    }

    /// <summary>Backups are only looked at when the farm's own file is gone.</summary>
    string ChooseFile(MemoryFiles disk)
    {
        var backup = disk.List(StageSaveLoadManager.GetLocalBackupSlotDir(0), "*" + StageSaveLoadManager.SaveFileExtension)[^1];
        var summaries = StageSaveLoadManager.ToSavePath(StageSaveLoadManager.DefaultSaveFileName);
        var file = _random.Next(10) switch { 0 => summaries, 1 => backup + ".meta", 2 => backup, _ => Witness.SlotFile(0) };
        if (file.StartsWith(backup, StringComparison.Ordinal))
            disk.Write(Witness.SlotFile(0), []);
        return file;
    }

    /// <summary>Entries are never just taken out of lists and maps: that would be another farm, not a damaged one.</summary>
    string Change(MemoryFiles disk, string path)
    {
        var values = JsonNode.Parse(disk.Read(path))!["Values"]!.AsObject();
        var node = ChooseNode(values);
        var change = $"{node.GetPath()} ";
        if (node.Parent is JsonObject owner && node.GetPropertyName() is var name && !int.TryParse(name, out _) && _random.Next(3) == 0)
        {
            owner.Remove(name);
            var isRenamed = _random.Next(2) == 0;
            if (isRenamed)
                owner[name + "2"] = node;
            change += isRenamed ? "renamed" : "removed";
        }
        else
        {
            var other = OtherValues
                .Where(value => JsonNode.Parse(value)?.GetValueKind() != node.GetValueKind() || value is "[null]" or "1.5");
            var value = _random.GetItems(other.ToArray(), 1)[0];
            node.ReplaceWith(JsonNode.Parse(value));
            change += $"= {value}";
        }
        var file = new SaveFile();
        foreach (var (key, value) in values)
            file.Set(key, System.Text.Json.JsonSerializer.SerializeToElement(value));
        file.Write(disk, path);
        return change;
    }

    JsonNode ChooseNode(JsonObject values)
    {
        var node = values[StageSaveLoadManager.SaveRootKey] is { } root && _random.Next(10) > 0 ? root : AnyChild(values)!;
        while (_random.NextSingle() > ChanceToStop && AnyChild(node) is { } child)
            node = child;
        return node;
    }

    JsonNode? AnyChild(JsonNode node) => node switch
    {
        JsonObject { Count: > 0 } members => members[_random.Next(members.Count)],
        JsonArray { Count: > 0 } items => items[_random.Next(items.Count)],
        _ => null,
    };

    string? FindFault(MemoryFiles disk)
    {
        string? error = null;
        var opened = farm.Open(disk, player =>
        {
            player.Errors.Clear();
            player.Wait(2);
            Farms.Save();
            error = player.Errors.FirstOrDefault();
        });
        if (!opened.IsPlayed)
            return "the farm is not opened: " + opened.Message;
        var (found, whole) = (opened.Holdings, farm.Whole);
        return (found.Purse, found.Slimes, found.Buildings) == (whole.Purse, whole.Slimes, whole.Buildings)
            ? error
            : $"{found} instead of {whole}";
    }
}
