namespace SlimeFarm.Playtest;

/// <summary>
/// Plays the opening and the lessons of a new farm: as somebody who reads, as somebody who doesn't, as somebody who uses keys, as somebody
/// who leaves and comes back whenever he hears something new, and as somebody at whose desk a monkey takes over now and then. Whatever
/// happens, the lessons must go on.
/// </summary>
public sealed class Lessons
{
    /// <summary>Seconds by which the last lesson should be over.</summary>
    const int Goal = 135;

    /// <summary>Letters that a player reads in a second.</summary>
    const float ReadingSpeed = 18;

    /// <summary>Seconds after which a player is stuck.</summary>
    public const float Patience = 400;

    const int MostVisits = 8;

    readonly Player _player;
    readonly Pupil _pupil;
    readonly HashSet<string> _heard = [];
    readonly double _start = Clocks.Real.Now;

    Lessons(Player player, Pupil pupil) => (_player, _pupil) = (player, pupil);

    double Now => Clocks.Real.Now - _start;

    public static int Run(Arguments arguments)
    {
        var (seed, monkeys) = (arguments.Number("seed", 1), arguments.Number("monkeys", 0));
        var isFine = monkeys > 0 || (Play("reader", ReadingSpeed) & Play("hasty player")
            & Play("player with keys", usesKeys: true) & Play("restless player", isRestless: true));
        for (var i = 0; i < monkeys; i++)
            isFine &= Play($"player with monkey {seed + i}", monkeySeed: seed + i);
        return isFine ? 0 : 1;

        bool Play(
            string name, float readingSpeed = float.PositiveInfinity,
            bool isRestless = false, bool usesKeys = false, int? monkeySeed = null)
        {
            using var player = new Player(arguments.Size, arguments.Option("lang", "en"), monkeySeed ?? seed);
            Farms.BeginStory(player);
            var pictures = arguments.Option("pictures");
            var album = monkeySeed != null || pictures.Length == 0 ? "" : Path.Combine(pictures, name);
            var lessons = new Lessons(player, new Pupil(player, readingSpeed, album, usesKeys));
            if (monkeySeed is { } chance)
                lessons.LetIn(new Monkey(player, new Random(chance)), new Random(chance));
            var isFine = lessons.Finish(name, isRestless || monkeySeed != null ? float.PositiveInfinity : Goal, isRestless, pictures);
            Farms.Current.DestroyStage(); // or its things would listen to the next game
            return isFine;
        }
    }

    void LetIn(Monkey monkey, Random random)
    {
        for (var visits = random.Next(1, MostVisits); visits > 0; visits--)
        {
            for (var deeds = random.Next(8); deeds > 0 && !_pupil.IsTaught; deeds--)
                _pupil.Act();
            monkey.Play(random.Next(5, 40));
        }
    }

    bool Finish(string name, float goal, bool isRestless, string pictures)
    {
        for (var until = Now + Patience; !_pupil.IsTaught && Now < until;)
        {
            _pupil.Act();
            if (isRestless && Farms.IsPlaying() && _heard.Add(_pupil.Words))
                Farms.ComeBack(_player);
        }
        if (!_pupil.IsTaught && pictures.Length > 0)
            _player.Shoot(Path.Combine(pictures, name + ".png"));
        var verdict = !_pupil.IsTaught ? "STUCK " : Now > goal ? "LATE " : "";
        Console.WriteLine($"{verdict}{name}: {Now:0} s{(_pupil.IsTaught ? "" : $", at '{_pupil.Describe()}'")}");
        return verdict.Length == 0 && _player.Errors.Count == 0;
    }
}
