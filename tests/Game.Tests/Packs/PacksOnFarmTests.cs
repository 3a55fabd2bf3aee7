using SkiaSharp;
using SlimeFarm.Playtest;
using static SlimeFarm.BM_SteamUGCCommand;

namespace SlimeFarm.Game.Tests.Packs;

[Collection("Loop")]
public sealed class PacksOnFarmTests
{
    WholeGame _game = null!;

    static GameStage Farm => Farms.Current;

    static PackLibrary Packs => Services.Get<PackLibrary>();

    static GameStageDataPlayer_BackgroundContext Chosen => Farm.Data.Player.Context.Background.Context;

    static IReadOnlyList<StagePropDecoration> Decorations => Farm.Data.Props.GetPropsOfType<StagePropDecoration>();

    [Fact]
    public void APackComesOnceEvenThroughASaveAndTakesOnlyItsOwnAwayAgain()
    {
        using var game = Begin();
        Farm.Presenter.Creator.Create(Named<DecorationData>("Bush"), 1, Vector2.UnitX);
        var (ownSky, ownTrees) = (Named<StageBackgroundData>("AutumnSky").guid, Named<StageBackgroundData>("AutumnTrees").guid);
        (Chosen.BackgroundDataGuid, Chosen.BackgroundLayersDataGuid[10]) = (ownSky, ownTrees);
        var pack = new DataSteamUGCDecorationPack
        {
            BackgroundDataGuid = PackGuid.Of(99),
            BackgroundGroundDataGuid = Named<StageBackgroundGroundData>("BlossomGround").guid,
            BackgroundLayersDataGuid = { [2] = Named<StageBackgroundData>("BlossomHills").guid },
            DecorationItems =
            [
                new() { InitialStageObjectDataGuid = Named<DecorationData>("Tulips").guid, Renderer_FlipX = true },
                new() { InitialStageObjectDataGuid = Named<DecorationData>("_Preview").guid },
                new() { InitialStageObjectDataGuid = PackGuid.Of(98) },
            ],
        };
        for (var i = 0; i < 2; i++)
            Farm.Logic.SteamUGC_ApplyDataSteamUGCDecorationPackProcess(5, pack).Forget("Applying");
        Farms.ComeBack(_game.Player);

        Assert.Equal([("Bush", false), ("Tulips", true)], Decorations.Select(d => (d.Data.name, d.Viewer.Renderer.FlipX)).Order());
        Assert.Equal((ownSky, pack.BackgroundGroundDataGuid), (Chosen.BackgroundDataGuid, Chosen.BackgroundGroundDataGuid));
        Assert.Equal([2], Chosen.BackgroundLayersDataGuid.Where(static layer => layer.Value != "").Select(static layer => layer.Key));

        Chosen.BackgroundLayersDataGuid[3] = ownTrees;
        Farm.Logic.SteamUGC_UnapplyDataSteamUGCDecorationPack(5, pack).Forget("Taking off");
        _game.Player.Wait(0.5f);
        Assert.Equal("Bush", Assert.Single(Decorations).Data.name);
        Assert.Equal(
            (ownSky, Named<StageBackgroundGroundData>("MeadowGround").guid), (Chosen.BackgroundDataGuid, Chosen.BackgroundGroundDataGuid));
        Assert.Equal(
            [Named<StageBackgroundData>("MeadowHills").guid, ownTrees],
            [Chosen.BackgroundLayersDataGuid[2], Chosen.BackgroundLayersDataGuid[3]]);
        Assert.False(Farm.Logic.SteamUGC_IsApplied(5));
    }

    [Fact]
    public void WhoRemovesTheTwinThatAPackHasSetKeepsWhatHeHasBought()
    {
        using var game = Begin();
        Farm.Presenter.Creator.Create(Named<DecorationData>("Bush"), 1, Vector2.Zero);
        _game.Player.Wait(0.5f);
        var bought = Assert.Single(Decorations);
        var pack = new DataSteamUGCDecorationPack { DecorationItems = [new() { InitialStageObjectDataGuid = bought.Data.guid }] };
        Farm.Logic.SteamUGC_ApplyDataSteamUGCDecorationPackProcess(5, pack).Forget("Applying");
        _game.Player.Wait(0.5f);
        Assert.Equal(2, Decorations.Count);

        Farm.Logic.TryDecoActionByEditMode(bought, BM_DecoEditModeChange.EDecoEditMode.Delete).Forget("Removing");
        Places.Press(_game.Player, "Ok");
        Assert.Same(bought, Assert.Single(Decorations));
    }

    [Fact]
    public void ADecorationFollowsItsPackOutlastsUnsubscribingAndGoesWithDeleting()
    {
        using var game = Begin();
        var item = Publish(16);
        Farm.Presenter.Creator.Create(Named<DecorationData>(PackGuid.Of(item.Id)), 1, Vector2.Zero);
        _game.Player.Wait(0.1f);
        Publish(48, item);
        Assert.Equal(48, Decorations[0].Viewer.Renderer.Sprite!.Size.Width);

        new BM_SteamUGCCommand(ESteamUGCCommand.UnsubscribeUGC, item).Invoke();
        Farms.ComeBack(_game.Player);
        Assert.False(Assert.Single(Decorations).Data.IsListed);

        new BM_SteamUGCCommand(ESteamUGCCommand.DeleteUGC, item).Invoke();
        _game.Player.Wait(0.5f);
        Assert.True(Directory.Exists(Packs.FolderOf(item.Id)));
        Places.Press(_game.Player, "Ok");
        Assert.Empty(Decorations);
        Assert.Empty(Directory.GetFileSystemEntries(Packs.UGCRootPath));
        Assert.Empty(_game.Player.Errors);
    }

    [Fact]
    public void DecorationsOfABrokenPackComeBackWithItUnlessTheyWereTakenOffMeanwhile()
    {
        using var game = Begin();
        var id = Publish(16).Id;
        var farmPack = new DataSteamUGCDecorationPack { DecorationItems = [new() { InitialStageObjectDataGuid = PackGuid.Of(id) }] };
        Farm.Presenter.Creator.Create(Named<DecorationData>(PackGuid.Of(id)), 1, Vector2.UnitX);
        Farm.Logic.SteamUGC_ApplyDataSteamUGCDecorationPackProcess(5, farmPack).Forget("Applying");
        var meta = Path.Combine(Packs.FolderOf(id), Pack.MetaFile);
        File.Move(meta, meta + ".away");
        Packs.Reload();
        Farms.ComeBack(_game.Player);
        Assert.Empty(Decorations);

        Farm.Logic.SteamUGC_UnapplyDataSteamUGCDecorationPack(5, farmPack).Forget("Taking off");
        _game.Player.Wait(0.5f);
        Farms.ComeBack(_game.Player);
        File.Move(meta + ".away", meta);
        Packs.Reload();
        Farms.ComeBack(_game.Player);
        Assert.Equal(1, Assert.Single(Decorations).GetLocalPosition().X);
    }

    [Fact]
    public void APackOutlastsAGameThatEndsInTheMiddleOfItsUpdate()
    {
        using var game = Begin();
        var id = Publish(16).Id;
        Directory.Move(Packs.FolderOf(id), Packs.FolderOf(id) + FilesExtensions.BackupEnding);
        Packs.Reload();
        Assert.NotNull(Packs.Find(id));
    }

    [Fact]
    public void WheneverTheDiskFailsAnUpdateLeavesTheOldPackOrTheNewOne()
    {
        using var game = Begin();
        for (var failure = 0; failure < 20; failure++)
        {
            var disk = new MemoryFiles();
            Open(disk).Publish(7, Meta("Old"), Flag(16)).Forget("Publishing");
            var failing = Open(new FailingFiles(disk, failure, 1));
            var isWritten = failing.Publish(7, Meta("New"), Flag(16)) is { IsCompleted: true, Result: true };
            Assert.Equal(isWritten ? "New" : "Old", Open(disk).Find(7)?.Meta.Title);
        }

        static PackLibrary Open(IFiles disk) => new(disk, new Preferences(new MemoryFiles(), "p"), new GameDatabase([]));

        static DataSteamUGCMeta Meta(string title) =>
            new() { Kind = EPackKind.DecorationItem, Title = title, Description = "It waves a lot." };
    }

    [Fact]
    public void TheWidestFarmCanBeSharedWithADecorationAtItsEnd()
    {
        using var game = Begin();
        Farms.AddGems(1000);
        using (FrameLoop.Enter())
            Farm.Logic.GroundSizeUp(16);
        _game.Player.Wait(4);
        new BM_DecoPropBuy(Named<DecorationData>("Bush")).Invoke();
        _game.Player.Click(Farms.ToScreen(new Vector2(10.3f, -1)));
        _game.Player.Wait(2);
        Assert.Single(Decorations);

        Farm.Logic.TryPublishPack(EPackKind.DecorationPack, Flag(16)).Forget("Publishing");
        _game.Player.Wait(0.5f);
        Assert.Single(Packs.List(Packs.IsMine));
    }

    [Theory]
    [InlineData(false, "Tulips")]
    [InlineData(true, "Bush")]
    public void AChangedFarmLookKeepsItsDecorationsUnlessThisFarmIsWanted(bool isFarmWanted, string held)
    {
        using var game = Begin();
        var pack = new DataSteamUGCDecorationPack
        {
            DecorationItems = [new() { InitialStageObjectDataGuid = Named<DecorationData>("Tulips").guid }],
        };
        var content = new SteamUGCContent
        {
            Title = "Spring", Description = "Tulips everywhere.", DecorationPack = pack,
            PreviewTexture2D = Texture.Paint(100, 50, static canvas => canvas.Clear(SKColors.Red)),
        };
        Farm.Logic.TryPublishPack(EPackKind.DecorationPack, content).Forget("Publishing");
        Farm.Presenter.Creator.Create(Named<DecorationData>("Bush"), 1, Vector2.UnitX);
        _game.Player.Wait(0.5f);

        new BM_SteamUGCCommand(ESteamUGCCommand.ModifyMyUGC, Packs.List(Packs.IsMine).Single()).Invoke();
        _game.Player.Wait(0.5f);
        if (isFarmWanted)
            Places.Press(_game.Player, "PackTakesFarm");
        Places.Press(_game.Player, "PackZoomIn", "PackZoomIn", "PackReview", "PackUpdate");

        var changed = Packs.Find(Packs.List(Packs.IsMine).Single().Id)!;
        var holds = ((DataSteamUGCDecorationPack)changed.Data).DecorationItems!.Single();
        Assert.Equal(Named<DecorationData>(held).guid, holds.InitialStageObjectDataGuid);
        var cover = changed.Pictures[Pack.PreviewFile].Load()!;
        Assert.Equal(60, Enumerable.Range(0, cover.Height).Count(y => cover[50, y].Alpha > 128));
    }

    static SteamUGCContent Flag(int width) => new()
    {
        Title = "Flag", Description = "It waves a lot.", DecorationFrame = 1,
        PreviewTexture2D = new Texture(width, 16), DecorationItemTexture2D = [new Texture(width, 16)],
    };

    SteamSubscribedItemInfo Publish(int width, SteamSubscribedItemInfo? origin = null)
    {
        Farm.Logic.TryPublishPack(EPackKind.DecorationItem, Flag(width), origin).Forget("Publishing");
        _game.Player.Wait(0.5f);
        return Packs.List(Packs.IsMine).Single();
    }

    static T Named<T>(string name) where T : Record => Farm.Data.MasterData.Database.GetDataList<T>().Single(record => record.name == name);

    WholeGame Begin()
    {
        _game = new WholeGame();
        _game.BeginFarm();
        return _game;
    }
}
