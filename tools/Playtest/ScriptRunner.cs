using System.Globalization;

namespace SlimeFarm.Playtest;

/// <summary>Plays a script: one step a line, "#" begins a remark. A step that finds nothing fails with its line's number.</summary>
public static class ScriptRunner
{
    const float Patience = 20;

    public static int Run(Arguments arguments)
    {
        var (script, folder) = (arguments[0], arguments[1]);
        var (player, errors) = (Begin(arguments), 0);
        var players = Directory.CreateTempSubdirectory("playtest-").FullName;
        try
        {
            foreach (var (index, line) in File.ReadLines(script).Index())
            {
                var words = line.Split('#')[0].Split(' ', StringSplitOptions.RemoveEmptyEntries);
                if (words is ["player", var name]) // the game ends, and starts again with the files of a player
                {
                    errors += player.Errors.Count;
                    player.Dispose();
                    player = Begin(arguments, Path.Combine(players, name));
                }
                else if (words is ["give", var from, var to])
                    PackSteps.Give(Path.Combine(players, from), Path.Combine(players, to));
                else if (words.Length > 0)
                    DoLine(player, words, folder, $"{script}:{index + 1}");
            }
            return errors + player.Errors.Count == 0 ? 0 : 1;
        }
        finally
        {
            player.Dispose();
            Directory.Delete(players, recursive: true);
        }
    }

    static Player Begin(Arguments arguments, string? data = null)
    {
        var player = new Player(arguments.Size, arguments.Option("lang", "en"), data: data);
        player.Wait(1);
        return player;
    }

    static void DoLine(Player player, string[] words, string folder, string where)
    {
        try
        {
            Do(player, words, folder);
        }
        catch (PlaytestException e)
        {
            throw new PlaytestException($"{where}: {e.Message}");
        }
    }

    static void Do(Player player, string[] words, string folder)
    {
        switch (words[0])
        {
            case "new-game":
                Farms.Begin(player);
                break;
            case "story":
                Farms.BeginStory(player);
                break;
            case "load":
                Farms.Load(player, (int)Number(Word(words, 1)));
                break;
            case "wait":
                player.Wait(Number(Word(words, 1)));
                break;
            case "wait-for":
                WaitFor(player, Word(words, 1));
                break;
            case "lessons" or "lessons-by-keys":
                Learn(player, Path.Combine(folder, Word(words, 1)), usesKeys: words[0] != "lessons");
                break;
            case "reach":
                new Keys(player).Reach(Word(words, 1));
                break;
            case "enter":
                new Keys(player).Reach(Word(words, 1));
                new Keys(player).Confirm();
                break;
            case "focus-is":
                if (!Keys.AreAt(Word(words, 1)))
                    throw new PlaytestException($"the focus is on '{Ui.Focused?.Name}'");
                break;
            case "click":
                player.Click(Places.Find(Word(words, 1)));
                break;
            case "press":
                Places.Press(player, words[1..]);
                break;
            case "pick":
                Doodles.Pick(player, words[1..]);
                break;
            case "shop":
                PackSteps.ClickInShop(player, Word(words, 1));
                break;
            case "expect":
                PackSteps.Expect(Word(words, 1), (int)Number(Word(words, 2)));
                break;
            case "point":
                player.Point(Places.Find(Word(words, 1)));
                break;
            case "hold":
                player.Hold(Places.Find(Word(words, 1)));
                break;
            case "drag":
                player.Drag(Places.Find(Word(words, 1)), Places.Find(Word(words, 2)));
                break;
            case "key":
                player.Press(ParseKey(Word(words, 1)));
                break;
            case "hold-key":
                player.Hold(ParseKey(Word(words, 1)), Number(Word(words, 2)));
                break;
            case "type":
                Input.FeedText(string.Join(' ', words[1..]));
                player.Step();
                break;
            case "shot":
                player.ShootAtRest(Path.Combine(folder, Word(words, 1) + ".png"));
                break;
            case "save":
                Farms.Save();
                break;
            case "leave":
                Farms.Leave(player);
                break;
            case "gems":
                Farms.AddGems((int)Number(Word(words, 1)));
                break;
            case "choose":
                Farms.Choose(Word(words, 1));
                break;
            case "buy":
                Farms.Buy(player, Word(words, 1), Number(Word(words, 2)));
                break;
            case "move":
                Farms.Move(player, Word(words, 1), Number(Word(words, 2)));
                break;
            case "store":
                Farms.Store(Word(words, 1));
                break;
            case "level-up":
                Farms.LevelUp(Word(words, 1));
                break;
            case "plant":
                Farms.Plant(Word(words, 1));
                break;
            case "quit":
                player.Game.RequestQuit();
                WaitForEnd(player);
                break;
            case "wait-for-end":
                WaitForEnd(player);
                break;
            default:
                throw new PlaytestException($"'{words[0]}' is no step");
        }
    }

    /// <summary>Until a control can be touched.</summary>
    static void WaitFor(Player player, string name)
    {
        if (!player.WaitUntil(() => Ui.Find(name) is { IsTouchable: true }, Patience))
            throw new PlaytestException($"'{name}' does not come");
    }

    static void WaitForEnd(Player player)
    {
        if (!player.WaitUntil(() => player.Game.HasEnded))
            throw new PlaytestException("the game does not end");
    }

    /// <summary>Reads the opening and does what the guide's finger shows, with a picture of everything new.</summary>
    static void Learn(Player player, string album, bool usesKeys)
    {
        var pupil = new Pupil(player, float.PositiveInfinity, album, usesKeys);
        for (var until = Clocks.Real.Now + Lessons.Patience; !pupil.IsTaught; pupil.Act())
        {
            if (Clocks.Real.Now > until)
                throw new PlaytestException($"the lessons do not go on at '{pupil.Describe()}'");
        }
    }

    static string Word(string[] words, int at) =>
        at < words.Length ? words[at] : throw new PlaytestException($"'{words[0]}' wants more words");

    static Key ParseKey(string word) =>
        Enum.TryParse<Key>(word, out var key) ? key : throw new PlaytestException($"there is no key '{word}'");

    static float Number(string word) => float.TryParse(word, CultureInfo.InvariantCulture, out var number)
        ? number
        : throw new PlaytestException($"'{word}' is no number");
}
