namespace SlimeFarm.Playtest;

/// <summary>Runs the cases of one kind of misfortune and prints those that did harm. The game's own complaints are expected.</summary>
public sealed class Findings(string kind)
{
    int _cases, _failures;

    /// <param name="name">Which case it is.</param>
    /// <param name="findFault">Answers what went wrong, or nothing.</param>
    public void Try(string name, Func<string?> findFault)
    {
        var errors = Console.Error;
        Console.SetError(TextWriter.Null);
        string? fault;
        try
        {
            fault = findFault();
        }
        catch (Exception e)
        {
            fault = e is PlaytestException ? e.Message : $"the game crashes: {e}";
        }
        Console.SetError(errors);
        _cases++;
        if (fault == null)
            return;
        _failures++;
        Console.WriteLine($"  {name}: {fault}");
    }

    /// <summary>Answers how many did harm.</summary>
    public int Conclude()
    {
        Console.WriteLine($"{kind}: {_cases} tried, {_failures} with harm");
        return _failures;
    }
}
