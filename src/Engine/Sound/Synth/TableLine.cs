namespace SlimeFarm.Engine;

/// <summary>One line of a sound table. Cells left out at the end are empty.</summary>
sealed record TableLine(string[] Cells)
{
    /// <summary>
    /// Reads a table with cells parted by "|", in which lines that begin with # are notes. Answers every fault with its file and line, so
    /// that a designer sees all of them at once.
    /// </summary>
    public static List<string> Read(string folder, string file, int columns, Action<TableLine> read)
    {
        var path = Path.Combine(folder, file);
        if (!File.Exists(path))
            return [$"{file} is missing"];
        var faults = new List<string>();
        foreach (var (index, text) in File.ReadLines(path).Index())
        {
            if (string.IsNullOrWhiteSpace(text) || text.StartsWith('#'))
                continue;
            var cells = text.Split('|', columns, StringSplitOptions.TrimEntries);
            try
            {
                read(new TableLine([.. cells, .. Enumerable.Repeat("", columns - cells.Length)]));
            }
            catch (RecipeException fault)
            {
                faults.Add($"{file}({index + 1}): {fault.Message}");
            }
        }
        return faults;
    }
}
