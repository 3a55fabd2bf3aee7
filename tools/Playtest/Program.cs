using SlimeFarm.Playtest;

// Plays the whole game without a display. Run it without arguments for what it can do.
var commands = new Dictionary<string, (string Arguments, string Purpose, Func<Arguments, int> Run)>
{
    ["shots"] = ("DIR [--size WxH] [--lang en|ko] [--interface 120] [--only A,B*]", "a picture of every named screen", Shots.Run),
    ["film"] = (
        "DIR [--only A,B] [--farm full] [--hour night] [--from S] [--seconds S] [--frames N]",
        "scenes of the farm, every Nth frame side by side", Film.Run),
    ["graphics"] = ("DIR", "draws the same moments in memory and with OpenGL and compares them", Graphics.Run),
    ["run"] = ("SCRIPT DIR [--size WxH] [--lang en|ko]", "plays a script, pictures go to DIR", ScriptRunner.Run),
    ["sounds"] = (
        "DIR [--only WORD]", "writes every sound and tune as WAV, with how loud it is, when it begins, and how far the melody stands out",
        Sounds.Run),
    ["listen"] = (
        "DIR [--minutes N] [--seed S]", "records a farm that is left alone; fails when two sounds of a kind begin at once", Listen.Run),
    ["measure"] = ("[--minutes N] [--seed S]", "times, memory and garbage, one a line", Measure.Run),
    ["soak"] = (
        "[--days N] [--seed S] [--slimes N] [--pictures DIR] [--note FILE]",
        "lives through many days and counts what the farm shows; fails when a rule breaks, or when something stays away that FILE notes",
        Soak.Run),
    ["saves"] = (
        "[--kills N] [--fuzz N] [--seed S]", "kills, damage, disk errors, wrong clocks, bad moments: nothing may be lost", Saves.Run),
    ["live"] = ("DIR [--seed S]", "plays and saves in DIR until it is ended; for 'saves'", BusyFarm.Run),
    ["pace"] = (
        "[--minutes N] [--seed S] [--lessons yes]",
        "plays like a beginner and fails when he does not get on; 240 minutes judge the whole game", Pace.Run),
    ["hands"] = (
        "[--deeds N] [--seed S] [--tell yes]",
        "a restless hand does anything in the middle of anything: the farm must come to rest", Hands.Run),
    ["lessons"] = (
        "[--pictures DIR] [--monkeys N] [--seed S]", "begins a farm as a reader, a hasty one or N monkeys: all must get on", Lessons.Run),
};

if (args.Length == 0 || !commands.TryGetValue(args[0], out var command))
{
    Console.Error.WriteLine("Playtest COMMAND");
    foreach (var (name, (arguments, purpose, _)) in commands)
        Console.Error.WriteLine($"  {name} {arguments}\n      {purpose}");
    return 2;
}
try
{
    return command.Run(new Arguments(args[1..]));
}
catch (PlaytestException e)
{
    Console.Error.WriteLine(e.Message);
    return 1;
}
