using System.Text.RegularExpressions;

namespace SlimeFarm.Game.Tests.Presenter;

/// <summary>A command that nobody hears does nothing, and only the log of a game that is played would say so.</summary>
public sealed class CommandTests
{
    const string UnheardCommands = "UnheardCommands.cs";

    [Fact]
    public void EveryCommandIsHeard()
    {
        var heard = Directory.GetFiles(Repository.Find("src/Game"), "*.cs", SearchOption.AllDirectories)
            .SelectMany(static file => Regex.Matches(File.ReadAllText(file), Path.GetFileName(file) == UnheardCommands
                ? @"record (?<name>BM_\w+)"
                : @"(OnCommand|Receive)<(?<name>BM_\w+)>|\[MessageHandler\]\s+void \w+\((?<name>BM_\w+) "))
            .Select(static match => match.Groups["name"].Value);
        var commands = typeof(BM_Base).Assembly.GetTypes()
            .Where(static type => type is { IsAbstract: false, IsNested: false } && type.Name.StartsWith("BM_"))
            .Select(static type => type.Name);

        Faults.AssertNone(
            from command in commands.Except(heard)
            select $"{command} has neither an OnCommand in GameStageEventHandler nor a place in {UnheardCommands}");
    }
}
