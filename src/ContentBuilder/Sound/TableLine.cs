namespace SlimeFarm.ContentBuilder;

/// <summary>One line of a sound table, with the place where it stands, so that a fault can name it.</summary>
sealed record TableLine(string File, int Number, string[] Cells)
{
    public string Source => string.Join('|', Cells);

    /// <summary>Reads a table with cells parted by "|". Cells left out at the end are empty; lines that begin with # are notes.</summary>
    public static IEnumerable<TableLine> Read(string folder, string file, int columns)
    {
        var number = 0;
        foreach (var text in System.IO.File.ReadLines(Path.Combine(folder, file)))
        {
            number++;
            if (string.IsNullOrWhiteSpace(text) || text.StartsWith('#'))
                continue;
            var cells = text.Split('|', columns, StringSplitOptions.TrimEntries);
            yield return new TableLine(file, number, [.. cells, .. Enumerable.Repeat("", columns - cells.Length)]);
        }
    }

    public string Fault(string message) => $"{File}({Number}): {message}";
}
