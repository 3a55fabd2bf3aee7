using System.Security.Cryptography;
using System.Text;
using SlimeFarm.Playtest;
using static SlimeFarm.StageSaveLoadManager;

namespace SlimeFarm.Game.Tests.Saves;

[Collection("Loop")]
public sealed class SaveSlotTests : IDisposable
{
    const int Slot = 2;

    readonly TestWall _wall = new();
    MemoryFiles _disk = new();
    StageSaveLoadManager _slots;

    public SaveSlotTests()
    {
        WholeGame.StartWith();
        Clocks.Wall = _wall;
        _slots = Restart();
        _slots.SetCurrentSlotId(Slot);
    }

    static string SlotFile => Path.Combine(SaveFolderAbsolutePath, GetSlotFileName(Slot));

    string BackupFolder => Path.GetDirectoryName(Backups[0])!;

    IReadOnlyList<string> Backups => [.. _slots.GetLocalBackupList(Slot).Select(backup => backup.Path)];

    public void Dispose()
    {
        Worker.IsInline = false;
        FrameLoop.Reset();
    }

    [Fact]
    public void AFarmComesBackWithItsSummary()
    {
        Assert.Equal((LoadResultCode.CreatedNewSlot, 7), Load(new TestStage { Gems = 7 }));
        _slots.RenameSlot(Slot, "Ann's");
        _slots.GetSlotProperty(Slot).PlayTime = 60;
        Save(gems: 8);

        _slots = Restart();

        var summary = _slots.GetSlotProperty(Slot);
        Assert.Equal((Slot, "Ann's", 60), (_slots.CurrentSlotId, summary.SlotName, summary.PlayTime));
        Assert.Equal((9, _wall.Now), (summary.FarmLevel, summary.SaveDateTime));
        Assert.Equal((LoadResultCode.Succeeded, 8), Load());
        Assert.Equal(("New Slot 1", 0), (_slots.GetSlotProperty(0).SlotName, _slots.GetSlotProperty(0).FarmLevel));
    }

    [Theory]
    [InlineData("cut short")]
    [InlineData("empty")]
    [InlineData("a bit turned")]
    [InlineData("another slot's")]
    [InlineData("gone")]
    public void ADamagedFarmComesBackFromTheNewestCopyOnce(string damage)
    {
        Save(gems: 1);
        var saved = Save(gems: 2);
        Damage(damage);

        Assert.Equal((LoadResultCode.RestoredFromBackup, 2), Load());
        Assert.Equal(saved, _slots.GetSlotProperty(Slot).SaveDateTime);
        Assert.Equal(damage == "gone" ? 0 : 1, _disk.List(SaveFolderAbsolutePath, "*.corrupt-*").Count);
        Assert.Equal((LoadResultCode.Succeeded, 2), Load());
    }

    [Fact]
    public void WithoutBackupsTheCopyBesideTheFarmHelpsAndThenNothing()
    {
        Save(gems: 1);
        Save(gems: 2);
        _disk.DeleteFolder(BackupFolder);
        Damage("empty");
        Assert.Equal((LoadResultCode.RestoredFromBackup, 1), Load());

        _disk.Delete(SlotFile + FilesExtensions.BackupEnding);
        Damage("empty");
        Assert.Equal((LoadResultCode.QuarantinedAndRecreated, 5), Load(new TestStage { Gems = 5 }));
        Assert.Equal(2, _disk.List(SaveFolderAbsolutePath, "*.corrupt-*").Count);
    }

    [Fact]
    public void AFarmThatCannotLiveLeavesNothingBehindForTheNextTry()
    {
        Save(gems: 1);
        Save(gems: 2);

        Assert.Equal((LoadResultCode.RestoredFromBackup, 1), Load(new TestStage { BadGems = 2 }));
    }

    [Fact]
    public void AFarmOfANewerGameIsLeftAlone()
    {
        Save(gems: 1);
        var text = Encoding.UTF8.GetString(_disk.Read(SlotFile));
        var body = text[(text.IndexOf('\n') + 1)..].Replace("\"Version\":1", "\"Version\":99");
        _disk.Write(SlotFile, Encoding.UTF8.GetBytes(
            $"{{\"Checksum\":\"{Convert.ToHexStringLower(SHA256.HashData(Encoding.UTF8.GetBytes(body)))}\",\n{body}"));
        var newer = _disk.Read(SlotFile);

        Assert.Equal(LoadResultCode.SavedByNewerGame, Load().Result);
        Assert.Equal(newer, _disk.Read(SlotFile));
    }

    [Theory]
    [InlineData(typeof(OperationCanceledException), LoadResultCode.FailedFatal)] // the farm is being left
    [InlineData(typeof(OutOfMemoryException), LoadResultCode.CannotBeReadNow)]
    public void ALoadThatIsBrokenOffTouchesNoFile(Type mishap, LoadResultCode result)
    {
        Save(gems: 1);
        var files = _disk.List(SaveFolderAbsolutePath);

        Assert.Equal(result, Load(new TestStage { Mishap = (Exception)Activator.CreateInstance(mishap)! }).Result);
        Assert.Equal(files, _disk.List(SaveFolderAbsolutePath));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void AClosedDiskCostsOnlyTheNewSave(bool isFull)
    {
        var saved = Save(gems: 1);
        _wall.Now = saved.AddHours(1);
        CloseDisk(isFull);

        Assert.False(Finish(() => _slots.SaveCurrentSlot(new TestStage { Gems = 2 })));
        Assert.Equal((true, saved), (_slots.IsDiskClosed, _slots.GetSlotProperty(Slot).SaveDateTime));
        _slots = Restart();
        Assert.Equal((LoadResultCode.Succeeded, 1), Load());
        _slots.SetCurrentSlotId(0);
        Assert.Equal((LoadResultCode.CreatedNewSlot, 3), Load(new TestStage { Gems = 3 }));

        (_disk.Room, _disk.IsReadOnly) = (int.MaxValue, false);
        _slots.SetCurrentSlotId(Slot);
        Save(gems: 4);
        Assert.False(_slots.IsDiskClosed);
    }

    [Fact]
    public void ThirtyBackupsAreKeptAndTheNewestCanComeBack()
    {
        for (var gems = 0; gems <= MaxLocalBackupCount; gems++)
            Save(gems);
        Assert.Equal(2 * MaxLocalBackupCount, _disk.List(BackupFolder).Count);
        Assert.Equal(RestoreLocalBackupResult.SkippedAlreadyLatest, _slots.TryRestoreFromLocalBackup(Slot));

        _disk.Copy(Backups[5], SlotFile); // as after copying old saves back
        Assert.Equal(RestoreLocalBackupResult.Succeeded, _slots.TryRestoreFromLocalBackup(Slot));
        Assert.Equal(_wall.Now, _slots.GetSlotProperty(Slot).SaveDateTime);

        _disk.Copy(Backups[5], SlotFile);
        _disk.Write(Backups[0], "rubbish"u8);
        Assert.Equal(RestoreLocalBackupResult.Failed, _slots.TryRestoreFromLocalBackup(Slot));
        Assert.Equal((LoadResultCode.Succeeded, MaxLocalBackupCount - 5), Load());
    }

    [Fact]
    public void LostSummariesAreFoundInTheFarms()
    {
        Save(gems: 3);
        foreach (var list in _disk.List(SaveFolderAbsolutePath, DefaultSaveFileName + "*"))
            _disk.Write(list, "rubbish"u8);

        _slots = Restart();

        Assert.Equal(4, _slots.GetSlotProperty(Slot).FarmLevel);
        Assert.Equal(0, _slots.GetSlotProperty(0).FarmLevel);
    }

    [Fact]
    public void ADeletedSlotIsEmpty()
    {
        Save(gems: 3);

        _slots.DeleteSlot(Slot);

        Assert.Equal(0, _slots.GetSlotProperty(Slot).FarmLevel);
        Assert.Equal((LoadResultCode.CreatedNewSlot, 0), Load());
        Assert.Throws<ArgumentOutOfRangeException>(() => _slots.DeleteSlot(5));
    }

    [Fact]
    public void ADeletedFarmNeverComesBackButALostOneIsOffered()
    {
        Load();
        Save(gems: 3);
        _disk.DeleteFolder(SaveFolderAbsolutePath);
        _slots = Restart();
        Assert.True(_slots.HasNewerBackup(Slot));
        Assert.Equal(RestoreLocalBackupResult.Succeeded, _slots.TryRestoreFromLocalBackup(Slot));

        _slots.SetCurrentSlotId(Slot);
        _slots.DeleteSlot(Slot);
        Assert.False(_slots.HasNewerBackup(Slot));
        Assert.Equal((LoadResultCode.CreatedNewSlot, 0), Load());
        Damage("empty");
        Assert.Equal((LoadResultCode.QuarantinedAndRecreated, 0), Load());
    }

    [Fact]
    public void WheneverTheDiskFailsADeletedFarmIsGoneAndAnyOtherIsStillThere()
    {
        Load();
        Save(gems: 1);
        var (disk, deleted) = (_disk, 0);
        for (var failure = 0; failure < 30; failure++)
        {
            _disk = disk.Copy();
            var failing = new FailingFiles(_disk, int.MaxValue, int.MaxValue);
            _slots = new StageSaveLoadManager(failing);
            failing.FirstFailure = failing.Operations + failure;
            var isDeleted = Xunit.Record.Exception(() => _slots.DeleteSlot(Slot)) == null;
            deleted += isDeleted ? 1 : 0;

            _slots = Restart();
            _slots.SetCurrentSlotId(Slot);
            Assert.Equal(isDeleted ? 0 : 2, _slots.GetSlotProperty(Slot).FarmLevel);
            Assert.Equal(isDeleted ? LoadResultCode.CreatedNewSlot : LoadResultCode.Succeeded, Load().Result);
        }
        Assert.InRange(deleted, 1, 29);
    }

    [Theory]
    [InlineData("held at the start")]
    [InlineData("held until the farm is played")]
    [InlineData("damaged")]
    public void NamesAndTheLastSlotOutliveAListThatCannotBeRead(string trouble)
    {
        var list = Path.Combine(SaveFolderAbsolutePath, DefaultSaveFileName);
        Save(gems: 1);
        _slots.SetCurrentSlotId(1);
        Save(gems: 2);
        _slots.RenameSlot(1, "Ann's");
        _slots.RenameSlot(Slot, "Ben's");
        var held = new HeldFiles(_disk, path => path == list);
        if (trouble == "damaged")
            _disk.Write(list, "rubbish"u8);

        _slots = new StageSaveLoadManager(trouble == "damaged" ? _disk : held);
        held.IsReleased = trouble == "held at the start";
        _slots.SetCurrentSlotId(Slot);
        Load();
        held.IsReleased = true;
        Save(gems: 3);

        _slots = Restart();
        Assert.Equal(Slot, _slots.CurrentSlotId);
        Assert.Equal(("Ann's", "Ben's"), (_slots.GetSlotProperty(1).SlotName, _slots.GetSlotProperty(Slot).SlotName));
    }

    [Fact]
    public void WithoutRoomTheOldestBackupsGiveWayButNeverTheNewest()
    {
        for (var gems = 0; gems < 10; gems++)
            Save(gems);
        var newest = Backups.Take(3).ToArray();

        for (var start = 0; start < 10; start++)
        {
            _disk.Room = 20;
            Assert.Equal((LoadResultCode.Succeeded, 9), Load());
            Assert.Equal(start >= 7, _slots.IsDiskClosed);
        }
        Assert.Equal(newest, Backups);
    }

    [Fact]
    public void AClockThatIsSetBackMakesNoBackupNewer()
    {
        Save(gems: 1);
        _wall.Now = _wall.Now.AddHours(-1);
        Save(gems: 2);

        Assert.False(Restart().HasNewerBackup(Slot));
        Damage("empty");
        Assert.Equal((LoadResultCode.RestoredFromBackup, 2), Load());
    }

    [Fact]
    public void AFarmThatCannotBeReadNowIsLeftAlone()
    {
        Save(gems: 1);
        var files = _disk.Paths;
        _slots = new StageSaveLoadManager(new FailingFiles(_disk, firstFailure: 3, int.MaxValue));

        Assert.Equal(LoadResultCode.CannotBeReadNow, Load().Result);
        Assert.Equal(files, _disk.Paths);
    }

    [Fact]
    public void AFarmThatCannotBeEnteredGivesWayToItsCopiesButNeverToANewFarm()
    {
        Save(gems: 1);
        Save(gems: 2);
        var files = _disk.Paths;

        var tried = new List<int> { Load().Gems };
        while (_slots.RejectLoadedFile())
            tried.Add(Load().Gems);

        Assert.Equal([2, 2, 1, 1], tried);
        Assert.Equal(files, _disk.Paths);
        Assert.Equal((LoadResultCode.Succeeded, 2), Load());
    }

    [Fact]
    public void ANewNameIsKeptWithoutASave()
    {
        var saved = Save(gems: 1);
        _slots.RenameSlot(Slot, "Ann's");

        _slots = Restart();
        Load();

        Assert.Equal(("Ann's", saved), (_slots.GetSlotProperty(Slot).SlotName, _slots.GetSlotProperty(Slot).SaveDateTime));
    }

    [Fact]
    public void SavesOfEarlyVersionsMoveInWithoutPushingOutAnything()
    {
        foreach (var name in new[] { "old", "OLD.DAT", "taken.bac", "notes.txt" })
            _disk.Write(Path.Combine(DataFolder.Root, name), "old"u8);
        _disk.Write(Path.Combine(SaveFolderAbsolutePath, "taken.bac"), "new"u8);

        Restart();

        Assert.Equal(["notes.txt", "taken.bac"], _disk.List(DataFolder.Root).Select(Path.GetFileName));
        Assert.Equal(["OLD.DAT", "old", "taken.bac"], _disk.List(SaveFolderAbsolutePath).Select(Path.GetFileName));
        Assert.Equal("new"u8, _disk.Read(Path.Combine(SaveFolderAbsolutePath, "taken.bac")));
    }

    [Fact]
    public void ASaveWaitsForTheOneBeforeIt()
    {
        var (disk, farm) = (new SlowFiles(), new TestStage { Gems = 1 });
        _slots = new(disk);
        _slots.SetCurrentSlotId(0);
        Save(gems: 0);
        Worker.IsInline = false;
        using var loop = FrameLoop.Enter();
        disk.IsSlow = true;
        var first = _slots.SaveCurrentSlot(farm);
        farm.Gems = 2;
        var second = _slots.SaveCurrentSlot(farm);
        farm.Gems = 3;
        disk.IsSlow = false;

        Assert.Equal((true, true), (Finish(first), Finish(second)));
        Assert.Equal((LoadResultCode.Succeeded, 3), Load());
    }

    StageSaveLoadManager Restart() => new(_disk);

    static T Finish<T>(Func<Task<T>> start)
    {
        using var loop = FrameLoop.Enter();
        return Finish(start());
    }

    static T Finish<T>(Task<T> task)
    {
        while (!task.IsCompleted)
            FrameLoop.Step(0);
        return task.GetAwaiter().GetResult();
    }

    DateTime Save(int gems)
    {
        _wall.Now = _wall.Now.AddMinutes(1);
        Assert.True(Finish(() => _slots.SaveCurrentSlot(new TestStage { Gems = gems })));
        return _wall.Now;
    }

    (LoadResultCode Result, int Gems) Load(TestStage? farm = null)
    {
        farm ??= new TestStage();
        _wall.Now = _wall.Now.AddMinutes(1);
        return (Finish(() => _slots.LoadCurrentSlot(farm)), farm.Gems);
    }

    void CloseDisk(bool isFull) => (_disk.Room, _disk.IsReadOnly) = (isFull ? 20 : int.MaxValue, !isFull);

    void Damage(string damage)
    {
        var path = SlotFile;
        var whole = _disk.Read(path);
        switch (damage)
        {
            case "cut short":
                _disk.Write(path, whole.AsSpan(0, whole.Length / 2));
                break;
            case "empty":
                _disk.Write(path, []);
                break;
            case "a bit turned":
                whole[^9] ^= 1;
                _disk.Write(path, whole);
                break;
            case "another slot's":
                _slots.SetCurrentSlotId(1);
                Save(gems: 99);
                _disk.Move(Path.Combine(SaveFolderAbsolutePath, GetSlotFileName(1)), path, overwrite: true);
                _slots.SetCurrentSlotId(Slot);
                break;
            case "gone":
                _disk.Delete(path);
                break;
        }
    }

    sealed class TestWall : TimeProvider
    {
        public DateTime Now { get; set; } = new(2026, 5, 1, 8, 0, 0);

        public override TimeZoneInfo LocalTimeZone => TimeZoneInfo.Utc;

        public override DateTimeOffset GetUtcNow() => new(Now, TimeSpan.Zero);
    }
}
