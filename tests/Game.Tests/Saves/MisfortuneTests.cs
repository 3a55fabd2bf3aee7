using System.Text;
using System.Text.Json;
using SlimeFarm.Playtest;

namespace SlimeFarm.Game.Tests.Saves;

/// <summary>The whole game, with a save that is not quite right or a program that has to end.</summary>
[Collection("Loop")]
public sealed class MisfortuneTests : IDisposable
{
    readonly WholeGame _game = new();
    readonly DiskFiles _disk = new();

    public MisfortuneTests() => _game.BeginFarm();

    public void Dispose() => _game.Dispose();

    [Fact]
    public void WhatHasLeftTheContentWaitsInTheSaveForItsReturn()
    {
        using var loop = FrameLoop.Enter();
        var (whole, windmill) = (Holdings.Count(), Farms.Find("Windmill").Data.guid);
        Farms.Leave(_game.Player);
        ChangeSave(windmill, "gone");

        Farms.Load(_game.Player, 0);
        Assert.Equal(whole.Buildings - 1, Holdings.Count().Buildings);
        Farms.Leave(_game.Player);
        ChangeSave("gone", windmill);

        Farms.Load(_game.Player, 0);
        Assert.Equal(whole.Buildings, Holdings.Count().Buildings);
    }

    [Fact]
    public void AFarmThatFailsWhileItIsEnteredComesFromItsCopy()
    {
        using var loop = FrameLoop.Enter();
        var whole = Holdings.Count();
        Farms.Leave(_game.Player);
        Farms.Start(_game.Player, 0);
        Assert.True(_game.Player.WaitUntil(Reopening.IsLoaded));
        var broken = Farms.Current;
        broken.Data.Player.Context.InGameTime = null!;

        Assert.True(_game.Player.WaitUntil(Farms.IsPlaying));

        Assert.Equal(1, _game.Player.Errors.RemoveAll(static error => error.StartsWith("Entering ")));
        Assert.NotSame(broken, Farms.Current);
        Assert.Equal(whole.Purse, Holdings.Count().Purse);
        Assert.Contains("from its backup", Reopening.AnswerMessage(_game.Player));
    }

    [Fact]
    public void TheLastSaveNeedsNoFrameAndComesAfterOneThatStillRuns()
    {
        using var loop = FrameLoop.Enter();
        Worker.IsInline = false;
        Farms.Current.Save(notiToUser: false).Forget("Saving");
        Farms.AddGems(7654321 - Holdings.Count().Purse);

        _game.Player.Game.SaveAndEnd();

        Assert.Contains(":7654321", Encoding.UTF8.GetString(_disk.Read(Witness.SlotFile(0))));
    }

    void ChangeSave(string from, string to)
    {
        const string key = StageSaveLoadManager.SaveRootKey;
        var file = SaveFile.Read(_disk, Witness.SlotFile(0));
        file.Set(key, JsonDocument.Parse(file.Get<JsonElement>(key).GetRawText().Replace($"\"{from}\"", $"\"{to}\"")).RootElement);
        file.Write(_disk, Witness.SlotFile(0));
    }
}
