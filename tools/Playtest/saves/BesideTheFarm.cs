namespace SlimeFarm.Playtest;

/// <summary>
/// What lies beside the farms, and the ways out of them, on a disk that fails at each of its operations or keeps a file back. A deed is
/// done, or the player hears that it is not; everything else stays as it was.
/// </summary>
public sealed class BesideTheFarm
{
    /// <summary>Seconds until its buttons can be pressed.</summary>
    const float TitleComes = 0.7f;

    static readonly Vector2 Size = new(1280, 720);

    static readonly Deed[] Deeds =
    [
        new("renaming", static player => Rename(player, "Ben's")),
        new("deleting", static player =>
        {
            Places.Press(player, "Delete1", "Ok");
            return Reopening.AnswerMessage(player);
        }),
        new("settings", static _ => SetVolume(0.25f), IsTold: false),
        new("making a pack", static _ => MakePack("Kite")),
        new("deleting a pack", static _ => Packs.Delete(Packs.List(Packs.IsMine).Single().Id) ? "" : "It is still there."),
        new("going to the title", static player => Leave(player, GoToTitle), IsOnFarm: true),
        new("closing the window", static player => Leave(player, player.Game.RequestQuit), IsOnFarm: true),
        new("an end by the system", static player => Leave(player, player.Game.SaveAndEnd), IsOnFarm: true, IsTold: false),
    ];

    readonly string _folder;
    readonly MemoryFiles _disk = new();
    readonly Belongings _before;

    /// <param name="folder">Only its name is used: the disk is in memory.</param>
    public BesideTheFarm(string folder)
    {
        _folder = folder;
        Play(_disk, static player =>
        {
            for (var farm = 0; farm < 2; farm++)
            {
                Farms.Begin(player);
                Farms.Leave(player);
                player.Wait(TitleComes);
            }
            Rename(player, "Ann's");
            GameTitleSettingData.TitleSetting_Language = (int)ELanguage.Korean;
            SetVolume(0.5f);
            MakePack("Flag");
        });
        _before = Belongings.Read(_disk);
    }

    static PackLibrary Packs => Services.Get<PackLibrary>();

    /// <summary>Each operation of each deed fails: once, and with all after it. Of all these errors so many are tried.</summary>
    public int TryErrors(int count, int seed)
    {
        var errors = new List<(string Name, Func<string?> FindFault)>();
        foreach (var deed in Deeds)
        {
            var done = Do(deed, at: 0, failures: 0);
            for (var i = 0; i < done.Operations; i++)
            {
                var at = i;
                errors.Add(($"{deed.Name}, operation {at} fails", () => FailDisk(deed, at, 1, done.Left)));
                errors.Add(($"{deed.Name}, all from operation {at} on fail", () => FailDisk(deed, at, int.MaxValue, done.Left)));
            }
        }
        var (findings, order) = (new Findings("errors beside the farm"), errors.ToArray());
        new Random(seed).Shuffle(order);
        foreach (var (name, findFault) in order.Take(count))
            findings.Try(name, findFault);
        return findings.Conclude();
    }

    /// <summary>Another program holds a file while the game starts.</summary>
    public int TryHeldFiles()
    {
        var (findings, expected) = (new Findings("files held at the start"), HoldBack(""));
        foreach (var path in _disk.Paths)
        {
            findings.Try(Path.GetRelativePath(_folder, path), () =>
                HoldBack(path) is var left && left == expected ? null : $"{left} instead of {expected}");
        }
        return findings.Conclude();
    }

    string? FailDisk(Deed deed, int at, int failures, Belongings done)
    {
        var (told, left, _) = Do(deed, at, failures);
        var isDone = left == done || (failures > 1 && left with { LastSlot = done.LastSlot } == done); // he finds the farm one row further
        var isUndone = failures > 1 && left == _before && (told != "" || !deed.IsTold);
        return isDone || isUndone ? null : $"{left} instead of {done}, and the player is told '{told}'";
    }

    /// <summary>What the player hears of it, what he has in the end, and how often the disk was asked since the deed began.</summary>
    (string Told, Belongings Left, int Operations) Do(Deed deed, int at, int failures)
    {
        var (files, told, begin) = (_disk.Copy(), "", 0);
        var disk = new FailingFiles(files, int.MaxValue, failures);
        Play(disk, player =>
        {
            if (deed.IsOnFarm)
                EarnOnFarm(player);
            begin = disk.Operations;
            disk.FirstFailure = begin + at;
            told = deed.Do(player);
        });
        return (told, Belongings.Read(files), disk.Operations - begin);
    }

    Belongings HoldBack(string path)
    {
        var files = _disk.Copy();
        var disk = new HeldFiles(files, file => file == path);
        Play(disk, player =>
        {
            disk.IsReleased = true;
            SetVolume(0.25f);
            MakePack("Kite");
            EarnOnFarm(player);
            Farms.Leave(player);
        });
        return Belongings.Read(files);
    }

    void Play(IFiles disk, Action<Player> play)
    {
        using var player = new Player(Size, data: _folder, files: disk);
        player.WaitUntil(Farms.IsTitleShown);
        player.Wait(TitleComes);
        play(player);
    }

    static void GoToTitle() => UIMessageBroker.Publish(new UIMsgGoToTitle());

    static void EarnOnFarm(Player player)
    {
        Farms.Load(player, 0);
        Farms.AddGems(1);
    }

    /// <summary>Whoever is asked leaves anyway.</summary>
    static string Leave(Player player, Action leave)
    {
        leave();
        player.WaitUntil(() => player.Game.HasEnded || Farms.IsTitleShown() || Ui.Find("Message") != null);
        var told = Reopening.AnswerMessage(player);
        player.WaitUntil(() => player.Game.HasEnded || Farms.IsTitleShown());
        return told;
    }

    static string Rename(Player player, string name)
    {
        Places.Press(player, "Rename0");
        ((TextField)Ui.Find("SlotName")!).Value = name;
        player.Press(Key.Return);
        player.Wait(0.5f);
        return Reopening.AnswerMessage(player);
    }

    static string SetVolume(float volume)
    {
        GameTitleSettingData.TitleSetting_MasterVolume = volume;
        GameTitleSettingData.Save();
        return "";
    }

    static string MakePack(string title)
    {
        var meta = new DataSteamUGCMeta { Kind = EPackKind.DecorationItem, Title = title, Description = "It flies a lot." };
        var picture = new Texture(16, 16);
        var content = new SteamUGCContent { DecorationFrame = 1, PreviewTexture2D = picture, DecorationItemTexture2D = [picture] };
        return Packs.Publish(0, meta, content).Result ? "" : "It was not written.";
    }

    /// <param name="Name">For the report.</param>
    /// <param name="Do">Answers what the player is told; nothing when all is well.</param>
    /// <param name="IsOnFarm">A farm is played, and a gem was earned there.</param>
    /// <param name="IsTold">Somebody is there to hear of a failure.</param>
    sealed record Deed(string Name, Func<Player, string> Do, bool IsOnFarm = false, bool IsTold = true);
}
