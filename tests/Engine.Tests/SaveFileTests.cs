using System.Security.Cryptography;
using System.Text;

namespace SlimeFarm.Engine.Tests;

public sealed class SaveFileTests
{
    const string Slot = "slot";

    readonly MemoryFiles _files = new();

    [Fact]
    public void EverythingARecordHoldsComesBack()
    {
        var farm = new Farm
        {
            Flag = true,
            Big = ulong.MaxValue,
            Remaining = float.NaN,
            Name = "슬라임 \"<b>\" ★",
            Saved = new DateTime(2026, 1, 2, 3, 4, 5),
            Place = new Vector2(0.1f, -2.5f),
            Kind = Kind.Second,
            Items = { [Kind.Second] = 3, [Kind.First] = 1 },
            Plots = { [new Cell(1, 2)] = "wheat" },
            Seen = { 7, 5 },
            Anything = new Dog { Age = 4 },
            Nothing = null,
            Cache = 99,
        };
        farm.SetSecret(42);
        farm.Mood.Value = 0.75f;

        var read = Again(farm);

        Assert.Equal((farm.Flag, farm.Big, farm.Remaining), (read.Flag, read.Big, read.Remaining));
        Assert.Equal((farm.Name, farm.Saved), (read.Name, read.Saved));
        Assert.Equal((farm.Place, farm.Kind, farm.Secret), (read.Place, read.Kind, read.Secret));
        Assert.Equal(farm.Items, read.Items);
        Assert.Equal([Kind.Second, Kind.First], read.Items.Keys);
        Assert.Equal(farm.Plots, read.Plots);
        Assert.Equal(farm.Seen, read.Seen);
        Assert.Equal(4, Assert.IsType<Dog>(read.Anything).Age);
        Assert.Null(read.Nothing);
        Assert.Equal(0.75f, read.Mood.Value);
        Assert.Equal(0, read.Cache);
    }

    [Fact]
    public void MissingMembersKeepTheirStartAndUnknownOnesSurvive()
    {
        var newer = new SaveFile();
        newer.Set("Farm", new Dictionary<string, Dictionary<string, int[]>>
        {
            ["Weather"] = new() { ["Wind"] = [3] },
            ["Anything"] = new() { ["Cat"] = [9] },
        });
        newer.Write(_files, Slot);

        var file = SaveFile.Read(_files, Slot);
        var farm = file.Get<Farm>("Farm");
        Assert.Equal(("", 7), (farm.Name, farm.Level));
        farm.Level = 8;
        file.Set("Farm", farm);
        file.Write(_files, Slot);

        var text = Encoding.UTF8.GetString(_files.Read(Slot));
        Assert.Contains("\"Weather\":{\"Wind\":[3]}", text);
        Assert.Contains("\"Anything\":{\"Cat\":[9]}", text);
        Assert.Contains("\"Level\":8", text);
    }

    [Fact]
    public void OneKeyIsSavedWhileTheOthersStay()
    {
        var file = new SaveFile();
        file.Set("Last", 3);
        file.Set("Name", "a");
        file.Write(_files, Slot);
        file = SaveFile.Read(_files, Slot);
        file.Set("Last", 4);
        file.Remove("Name");
        file.Write(_files, Slot);

        file = SaveFile.Read(_files, Slot);
        Assert.Equal(4, file.Get<int>("Last"));
        Assert.False(file.Has("Name"));
        Assert.Equal("b", file.Get("Name", "b"));
        Assert.Throws<KeyNotFoundException>(() => file.Get<string>("Name"));
    }

    [Fact]
    public void ADamagedFileIsKnownBeforeItIsUsed()
    {
        var file = new SaveFile();
        file.Set("Farm", new Farm());
        file.Write(_files, Slot);
        var whole = _files.Read(Slot);

        for (var length = 0; length < whole.Length; length += 7)
            AssertFault(SaveFault.Damaged, whole[..length]);
        for (var at = 0; at < whole.Length; at += 5)
        {
            byte[] turned = [.. whole];
            turned[at] ^= 4;
            AssertFault(SaveFault.Damaged, turned);
        }
    }

    [Fact]
    public void AFileOfANewerGameIsWholeButTooNew()
    {
        var body = "\"Version\":99,\"Values\":7}"u8;
        var sum = Convert.ToHexStringLower(SHA256.HashData(body));
        AssertFault(SaveFault.TooNew, [.. Encoding.UTF8.GetBytes($"{{\"Checksum\":\"{sum}\",\n"), .. body]);
    }

    [Fact]
    public void AFullDiskNeverCostsTheOldFile()
    {
        var file = new SaveFile();
        file.Set("Day", 1);
        file.Write(_files, Slot);
        _files.Copy(Slot, Slot + FilesExtensions.BackupEnding);

        file.Set("Day", 2);
        _files.Room = 20;
        Assert.Throws<IOException>(() => file.Write(_files, Slot));
        Assert.Equal(1, SaveFile.Read(_files, Slot).Get<int>("Day"));

        Assert.Equal([Slot, Slot + FilesExtensions.BackupEnding], _files.List(""));

        _files.Room = int.MaxValue;
        file.Write(_files, Slot);
        Assert.Equal(2, SaveFile.Read(_files, Slot).Get<int>("Day"));
        Assert.Equal(1, SaveFile.Read(_files, Slot + FilesExtensions.BackupEnding).Get<int>("Day"));
    }

    [Fact]
    public void PreferencesOutliveTheProgramAndADamagedFile()
    {
        using (var first = new Preferences(_files, "preferences"))
        {
            first.Set("Volume", 0.5f);
            first.Set("Keys", "LeftAlt,BackQuote");
        }
        var next = new Preferences(_files, "preferences");
        Assert.Equal((0.5f, 3, "LeftAlt,BackQuote"), (next.GetFloat("Volume"), next.GetInt("Keys", 3), next.GetText("Keys")));

        var body = "\"Version\":1.5,\n\"Values\":{}}"u8;
        var head = $"{{\"Checksum\":\"{Convert.ToHexStringLower(System.Security.Cryptography.SHA256.HashData(body))}\",\n";
        _files.Write("preferences", [.. System.Text.Encoding.UTF8.GetBytes(head), .. body]);
        Assert.Equal(0.5f, new Preferences(_files, "preferences").GetFloat("Volume", 2));

        _files.Delete("preferences" + FilesExtensions.BackupEnding);
        Assert.Equal(2, new Preferences(_files, "preferences").GetFloat("Volume", 2));
    }

    [Fact]
    public void PreferencesThatAClosedDiskRefusesWaitForTheNextSave()
    {
        var preferences = new Preferences(_files, "preferences");
        preferences.Set("Volume", 1f);
        _files.Room = 20;
        preferences.Save();
        _files.Room = int.MaxValue;
        preferences.Dispose();

        Assert.Equal(1, new Preferences(_files, "preferences").GetFloat("Volume"));
    }

    [Fact]
    public void BothDisksAnswerAlike()
    {
        var folder = Path.Combine(Path.GetTempPath(), $"slimefarm-{Guid.NewGuid():N}");
        foreach (var files in new IFiles[] { new DiskFiles(), new MemoryFiles() })
        {
            string At(string name) => Path.Combine(folder, name);
            Assert.Empty(files.List(folder));
            files.Write(At("b.dat"), "2"u8);
            files.Write(At("a.dat"), "1"u8);
            files.Write(At("a.dat.meta"), "m"u8);
            Assert.Equal([At("a.dat"), At("b.dat")], files.List(folder, "*.dat"));
            Assert.Throws<IOException>(() => files.Move(At("a.dat"), At("b.dat")));
            files.Move(At("a.dat"), At("b.dat"), overwrite: true);
            files.Delete(At("a.dat"));
            Assert.Equal("1"u8, files.Read(At("b.dat")));
            Assert.Throws<FileNotFoundException>(() => files.Read(At("a.dat")));
            files.DeleteFolder(folder);
            Assert.False(files.Exists(At("b.dat")));
        }
    }

    [Fact]
    public void AFolderFromSomebodyElseLeadsNowhere()
    {
        var folder = Directory.CreateTempSubdirectory("slimefarm").FullName;
        var (own, save) = (Path.Combine(folder, "own.txt"), Path.Combine(folder, "save.dat"));
        File.WriteAllText(own, "mine");
        File.CreateSymbolicLink(save + FilesExtensions.UnfinishedEnding, own);
        new DiskFiles().Replace(save, "1"u8);
        Assert.Equal(("mine", "1"), (File.ReadAllText(own), File.ReadAllText(save)));
        Directory.Delete(folder, recursive: true);
    }

    Farm Again(Farm farm)
    {
        var file = new SaveFile();
        file.Set("Farm", farm);
        file.Write(_files, Slot);
        return SaveFile.Read(_files, Slot).Get<Farm>("Farm");
    }

    SaveFile Read(byte[] content)
    {
        _files.Write("broken", content);
        return SaveFile.Read(_files, "broken");
    }

    void AssertFault(SaveFault fault, byte[] content) =>
        Assert.Equal(fault, Assert.Throws<SaveFileException>(() => Read(content)).Fault);

    enum Kind { None, First = 5, Second = 9 }

    readonly record struct Cell(int X, int Y);

    [SavedAsValue]
    sealed class Holder<T>(T value)
    {
        public T Value { get; set; } = value;
    }

    [SaveName("Dog")]
    sealed class Dog
    {
        public int Age;
    }

    sealed class Farm
    {
        [Saved] int _secret;
        public bool Flag;
        public int Level = 7;
        public ulong Big;
        public float Remaining;
        public string Name = "";
        public DateTime Saved;
        public Vector2 Place;
        public Kind Kind;
        public object? Anything;
        public string? Nothing = "something";
        [NotSaved] public int Cache;

        public Dictionary<Kind, int> Items { get; private set; } = [];

        public Dictionary<Cell, string> Plots { get; } = [];

        public HashSet<int> Seen { get; } = [];

        public Holder<float> Mood { get; } = new(0);

        public int Secret => _secret;

        public event Action? Changed;

        public void SetSecret(int secret)
        {
            _secret = secret;
            Changed?.Invoke();
        }
    }
}
