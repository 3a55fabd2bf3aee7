using SkiaSharp;
using SlimeFarm.Playtest;

namespace SlimeFarm.Game.Tests.View;

/// <summary>The farm in depth: what stands where, what wins a click, and what the camera shows.</summary>
[Collection("Loop")]
public sealed class YardTests : IDisposable
{
    readonly WholeGame _game = new();
    readonly GameStage _farm;

    public YardTests() => _farm = _game.BeginFarm();

    Player Player => _game.Player;

    StageActor_Slime Slime => _farm.Data.Actors.Slimes[0];

    [Theory]
    [InlineData("SlimeTrap", 0.4f, true)]
    [InlineData("SlimeTrap", 0.6f, false)]
    [InlineData("FarmField", 0.6f, true)] // it looks over the bed
    public void WhoIsSeenWinsTheClick(string building, float slimeY, bool isSlimeHit)
    {
        Farms.Build(Player, building, -2.3f);
        Stand(new Vector2(-2.3f, slimeY));

        Assert.Equal(isSlimeHit, HitAt(Slime.Viewer.Collider.Bounds.Center) == Slime);
    }

    [Theory]
    [InlineData(-3.6f)]
    [InlineData(3.4f)]
    public void NeitherItsCardNorItsDetailsCoverASlime(float x)
    {
        using var game = new WholeGame();
        var slime = game.BeginFarm().Data.Actors.Slimes[0];
        slime.SetLocalPosition(new Vector2(x, 0.9f));
        var place = Services.Get<ManagerCamera>().MainCamera.WorldToScreen(slime.Viewer.Collider.Bounds.Center);

        WorldMessageBroker.Publish(new ShowStageObjectHud(slime));
        game.Player.Wait(0.5f);
        var card = Ui.EnumerateVisible().OfType<DialogFrame>().Single().ScreenBounds;
        WorldMessageBroker.Publish(new ShowStageActorStat(slime, UseAnotherWindow: false));
        game.Player.Wait(0.5f);
        var details = Ui.EnumerateVisible().OfType<SidePanel>().Single().ScreenBounds;

        Assert.All([card, details], sheet => Assert.False(place.X > sheet.Left && place.X < sheet.Right));
    }

    [Fact]
    public void ATapWithinOneFramePicksADecorationUpWithoutPuttingItDown()
    {
        using var game = new WholeGame();
        FullFarm.Begin(game.Player, slimes: 1);
        var decoration = Farms.Current.Data.Props.GetPropsOfType<StagePropDecoration>().First(one => one.Data.title == "Mushrooms");
        new BM_DecoEditModeChange(BM_DecoEditModeChange.EDecoEditMode.Move).Invoke();
        game.Player.Wait(2);
        game.Player.Point(decoration.MainCamera.WorldToScreen(decoration.Viewer.Renderer.Bounds.Center));

        Input.FeedButton(PointerButton.Left, true);
        Input.FeedButton(PointerButton.Left, false);
        game.Player.Wait(0.2f);

        Assert.Same(decoration, Services.Get<ManagerCursor>().CursorInteraction.Target);
    }

    /// <summary>"d" is the button going down, "u" its going up; a frame passes at each blank.</summary>
    [Theory]
    [InlineData("du")]
    [InlineData("d ud u")]
    [InlineData("d  u      d  u")]
    public void NoClickOnBuyAlsoPlacesTheBuilding(string hand)
    {
        Farms.AddGems(1000);
        Player.Click(Places.Find("Hud.Shop"));
        Player.Wait(1);
        var buy = Ui.EnumerateVisible().OfType<JellyButton>().First(button => button.Label == "Buy" && button.Color == JellyColor.Leaf);
        Player.Point(buy.ToScreen(buy.Size / 2));

        foreach (var move in hand)
        {
            if (move == ' ')
                Player.Step();
            else
                Input.FeedButton(PointerButton.Left, move == 'd');
        }
        Player.Wait(1);

        Assert.IsType<BuildingData>(Services.Get<ManagerCursor>().CursorInteraction.Target, exactMatch: false);
        Assert.False(_farm.UI.ManagerUI.IsShow(EUIPanel.NotiBoxWithNpc), "no place was refused either");
    }

    [Fact]
    public void ATallHouseCanBeClickedUpToItsRoof()
    {
        var house = _farm.Presenter.GetFarmHouse()!;
        var picture = house.Viewer.Renderer.Bounds;
        Assert.Same(house, HitAt(picture.Min + new Vector2(0.5f, 0.85f) * picture.Size));
    }

    [Theory]
    [InlineData(0.1f, false)]
    [InlineData(-0.1f, true)]
    public void ASlimeAtTheSaleSignWinsTheClickOnlyBeforeIt(float y, bool isSlimeHit)
    {
        var sign = Farms.Find("Fence");
        Stand(sign.GetPlaceInYard().OffsetY(y));
        var (picture, post) = (sign.Viewer.Renderer.Bounds, new Vector2(sign.Viewer.Renderer.FlipX ? 0.39f : 0.61f, 0.35f));

        Assert.Same(isSlimeHit ? Slime : sign, HitAt(picture.Min + post * picture.Size));
    }

    [Fact]
    public void OnlyThePlanksOfTheSaleSignAreTouched()
    {
        foreach (var sign in _farm.Data.Props.GetPropsOfType<StagePropBuilding>().Where(one => one.BuildingType == EBuildingType.Fence))
        {
            var (picture, isMirrored) = (sign.Viewer.Renderer.Bounds, sign.Viewer.Renderer.FlipX);
            Assert.Same(sign, HitAt(Spot(0.35f)));
            Assert.Same(sign, HitAt(Spot(0.93f)));
            Assert.Null(HitAt(Spot(0.1f)));

            Vector2 Spot(float x) => picture.Min + new Vector2(isMirrored ? 1 - x : x, 0.69f) * picture.Size;
        }
    }

    [Fact]
    public void TheCameraDrawsBackWithTheGroundAndDecorationsStayAtTheEndOfTheLawn()
    {
        using var loop = FrameLoop.Enter();
        var tulips = _farm.Data.MasterData.Database.GetDataList<DecorationData>().Single(data => data.title == "Tulips");
        var root = _farm.Presenter.Creator.Create(tulips, 1, new Vector2(2, 0))[0];

        _farm.Logic.GroundSizeUp(12);
        Player.Wait(4);

        Assert.InRange(Farms.ToScreen(new Vector2(9, 0)).X, 1200, 1280);
        Assert.InRange(Farms.ToScreen(root.ObjectBase!.GetPlaceInYard()).Y, 630, 690);
        Assert.Equal(new Vector2(2, 0), root.ObjectBase.GetLocalPosition());
    }

    [Fact]
    public void LargerFarmHousesBringLandToWhoHasBoughtAllOfIt()
    {
        Farms.AddGems(1_000_000);
        using (FrameLoop.Enter())
            FullFarm.GetAllLand();
        var widths = new List<int>();
        for (var level = 1; level < 5; level++)
        {
            Farms.LevelUp("FarmHouse");
            Places.Press(Player, "LevelUp", "Ok");
            Assert.True(Player.WaitUntil(() => Services.Get<ManagerUI>().IsShow(EUIPanel.FarmHouseLevelUpCutScene), 30));
            Services.Get<ManagerUI>().HideUI(EUIPanel.FarmHouseLevelUpCutScene);
            widths.Add(_farm.Data.Contents.Context.StageGroundSize);
        }
        Assert.Equal([16, 17, 18, 20], widths);
    }

    [Theory]
    [InlineData("Sunflowers", 1.2f, true)]
    [InlineData("PineTree", 1.2f, true)] // only its tip can be seen
    [InlineData("Sunflowers", 0.65f, false)]
    [InlineData("Tulips", 1.2f, false)]
    public void WhoBuysADecorationBehindAHouseHearsWhereItIs(string kind, float x, bool isHidden)
    {
        Farms.AddGems(1000);
        using (FrameLoop.Enter())
        {
            var data = _farm.Data.MasterData.Database.GetDataList<DecorationData>().Single(data => data.title == kind);
            _ = _farm.Logic.TryPurchaseStageObject(data, new Vector2(x, 0));
        }
        Player.Wait(2);

        Assert.Single(_farm.Data.Props.GetPropsOfType<StagePropDecoration>());
        Assert.Equal(isHidden, _farm.UI.ManagerUI.IsShow(EUIPanel.NotiBoxWithNpc));
    }

    [Theory]
    [InlineData(0.3f, true)]
    [InlineData(0.5f, false)]
    public void ASlowClickIsStillAClick(float seconds, bool opens)
    {
        Player.Point(Places.Find("Windmill"));
        Input.FeedButton(PointerButton.Left, true);
        Player.Wait(seconds);
        Input.FeedButton(PointerButton.Left, false);
        Player.Wait(0.5f);

        Assert.Equal(opens, Services.Get<ManagerUI>().IsShow(EUIPanel.BuildingWindmill));
    }

    [Theory]
    [InlineData(0.3f, false)]
    [InlineData(0.05f, true)] // a quick click in passing
    public void APressThatIsPulledOffTheBuildingIsTakenBack(float seconds, bool opens)
    {
        Player.Point(Places.Find("Windmill"));
        Input.FeedButton(PointerButton.Left, true);
        Player.Step();
        Player.Point(Farms.ToScreen(new Vector2(0, -0.5f)));
        Player.Wait(seconds);
        Input.FeedButton(PointerButton.Left, false);
        Player.Wait(0.5f);

        Assert.Equal(opens, Services.Get<ManagerUI>().IsShow(EUIPanel.BuildingWindmill));
        Assert.Equal(CursorInteraction.EInteraction.PickNormal, Services.Get<ManagerCursor>().Picture);
    }

    [Fact]
    public void TheBubbleOverASlimeIsAPartOfIt()
    {
        Stand(new Vector2(1, -0.5f));
        Slime.EmojiController.ShowGemIcon();
        Player.Wait(0.5f);
        var bubble = Slime.EmojiController.Object.GetInChildren<SpriteRenderer>()!.Bounds.Center;
        Assert.Same(Slime, HitAt(bubble));

        Slime.Viewer.EnableCollider(false);
        Assert.Null(HitAt(bubble));
    }

    [Fact]
    public void NotesNeverLieOnEachOther()
    {
        for (var i = 0; i < 12; i++)
            _farm.Effect.ShowNotiBoxAtWorld(new Vector2(0.2f * i, 0), "I want to leave");
        Player.Wait(1);

        var shown = Services.Get<ManagerWorldRoot>().Root.Object.GetAllInChildren<TextBackgroundSpriteFitter>()
            .Where(note => note.Words.Enabled).ToArray();
        Assert.InRange(shown.Length, 3, 11);
        Assert.DoesNotContain(shown, a => shown.Any(b => a != b && a.Bounds.Touches(b.Bounds)));
    }

    [Fact]
    public void AGrownUpThatIsCarriedToItsTwinMergesWithItAndOneThatIsOnlyPettedDoesNot()
    {
        var kind = _farm.Data.MasterData.ActorData.SlimeDataList.First(
            kind => kind is { ShouldPersist: true, EvolveData: null, StarGrade: 1 });
        var slimes = _farm.Data.Actors;
        using (FrameLoop.Enter())
        {
            foreach (var x in (float[])[-2, 2])
                _ = _farm.Logic.TrySpawnSlime(kind, ERarity.Common, new Vector2(x, -0.3f), Vector2.One);
        }
        Player.Wait(4);
        Farms.WelcomeNewSlimes();
        var twins = slimes.Slimes.Where(slime => slime.Data == kind).ToArray();
        foreach (var twin in twins)
        {
            twin.BehaviorAI.StopAI();
            twin.CommandRunner.Clear();
        }
        twins[1].SetLocalPosition(twins[0].GetLocalPosition().OffsetX(0.2f));
        Player.Wait(1);

        var middle = twins[0].MainCamera.WorldToScreen(twins[0].Viewer.Collider.Bounds.Center);
        Player.Drag(middle, middle + new Vector2(9, 0)); // a pat that strays
        Player.Wait(1);
        Assert.All(twins, twin => Assert.True(twin.IsValid));

        twins[1].SetLocalPosition(new Vector2(2, -0.9f));
        twins[1].EmojiController.ShowGemIcon();
        Player.Wait(0.5f);
        var bubble = twins[1].EmojiController.Object.GetInChildren<SpriteRenderer>()!.Bounds;
        Player.Drag(middle, twins[0].MainCamera.WorldToScreen(new Vector2(bubble.Center.X, bubble.Max.Y - 0.03f))); // set down behind it
        Player.Wait(1);
        Assert.All(twins, twin => Assert.True(twin.IsValid));

        twins[0].SetLocalPosition(new Vector2(-2, -0.3f));
        Player.Wait(1);
        var middles = Array.ConvertAll(twins, twin => twin.MainCamera.WorldToScreen(twin.Viewer.Collider.Bounds.Center));
        Player.Drag(middles[0], middles[1], steps: 200); // a careful hand
        Player.Wait(1);

        Assert.DoesNotContain(twins, twin => twin.IsValid);
        Assert.Single(slimes.Slimes, slime => slime.SlimeData.StarGrade == 2);
    }

    [Fact]
    public void ABenchInvitesNobodyWhoHangsFromThePointer()
    {
        Farms.Build(Player, "LogBench", -2.3f);
        Stand(new Vector2(1, -0.5f));
        var bench = Farms.Find("LogBench");
        Player.Point(Slime.MainCamera.WorldToScreen(Slime.Viewer.Collider.Bounds.Center));
        Input.FeedButton(PointerButton.Left, true);
        Player.Wait(0.2f);
        Player.Point(Places.Find("LogBench"));
        Player.Wait(0.2f);
        Assert.Equal((Slime, false), (Services.Get<ManagerCursor>().CursorInteraction.Target, bench.IsMouseOver()));

        Input.FeedButton(PointerButton.Left, false);
        Player.Wait(0.2f);
        Assert.True(bench.IsMouseOver());
    }

    [Fact]
    public void HousesSideBySideStayInViewAndEverythingStillFits()
    {
        var kinds = _farm.Data.MasterData.Database.GetDataList<BuildingData>();
        var row = FullFarm.Kinds.Select(type => kinds.Where(kind => kind.eBuildingType == type).MaxBy(kind => kind.BuildingLevel)!)
            .Concat(Enumerable.Repeat(kinds.First(kind => kind.eBuildingType == EBuildingType.FarmField), 6))
            .OrderBy(kind => kind.Depth);
        using var loop = FrameLoop.Enter();
        _farm.Logic.GroundSizeUp(12);
        Array.ForEach([.. _farm.Data.Props.GetPropsOfType<StagePropBuilding>()], building => building.Despawn());

        var (x, before) = (-9f, default(Bounds));
        foreach (var kind in row)
        {
            for (; _farm.Logic.IsCollidingWithOtherBuildings(kind, new Vector2(x, 0)); x += 0.01f)
                Assert.True(x < 9, $"no room for {kind.title}");
            var root = _farm.Presenter.Creator.Create(kind, 1, new Vector2(x, 0), clampPositionInMap: false)[0];
            Player.Wait(0.1f);
            var picture = root.ObjectBase!.Viewer.Renderer.Sprite!.OpaqueBounds.Through(root.ObjectBase.Transform.World);
            if (kind.Depth == Yard.Terrace && before != default)
                Assert.True(before.Max.X - picture.Min.X < 0.2f, $"{kind.title} hides its neighbour");
            before = kind.Depth == Yard.Terrace ? picture : default;
        }
    }

    [Theory]
    [InlineData(-2.3f)]
    [InlineData(1.6f)]
    [InlineData(2.6f)]
    public void TheCropChooserStandsBesideItsFieldAndCoversNeitherTheGemsNorASlimesCard(float x)
    {
        Farms.Build(Player, "FarmField", -2.3f);
        Farms.Find("FarmField").SetLocalPosition(new Vector2(x, 0));
        WorldMessageBroker.Publish(new ShowStageObjectHud(Slime));
        Player.Click(Farms.ThingAt(x));
        Player.Wait(1);

        var (chooser, field) = (Ui.EnumerateVisible().OfType<SidePanel>().Single().ScreenBounds, Farms.ThingAt(x));
        Assert.False(chooser.Contains(field.X, field.Y));
        Assert.InRange(Math.Min(Math.Abs(chooser.Left - field.X), Math.Abs(chooser.Right - field.X)), 0, 0.1f * Screen.Size.X);
        Assert.False(chooser.IntersectsWith(Ui.Find<UIWorldFarmhouseGemCounter>()!.Counter.ScreenBounds));
        Assert.DoesNotContain(Ui.EnumerateVisible().OfType<DialogFrame>(), card => chooser.IntersectsWith(card.ScreenBounds));

        WorldMessageBroker.Publish(new ShowStageObjectHud(Slime));
        Player.Wait(1);
        var later = Ui.EnumerateVisible().OfType<DialogFrame>().Single().ScreenBounds;
        Assert.DoesNotContain(Ui.EnumerateVisible().OfType<SidePanel>(), sheet => later.IntersectsWith(sheet.ScreenBounds));
    }

    [Fact]
    public void AClickOnTheFarmPutsTheCropChooserAway()
    {
        Farms.Build(Player, "FarmField", -2.3f);
        Player.Click(Farms.ThingAt(-2.3f));
        Player.Wait(1);
        Player.Click(Farms.ToScreen(new Vector2(0, -1)));
        Player.Wait(0.5f);
        Assert.Empty(Ui.EnumerateVisible().OfType<SidePanel>());
    }

    [Fact]
    public void TheSkyDoesNotShowBetweenTilesOfAnOddWidth()
    {
        Screen.Size = new Vector2(1600, 450);
        _farm.View.ShowGround(18, atOnce: true);
        Player.Step();
        using var picture = new SKBitmap(1600, 450);
        using var canvas = new SKCanvas(picture);
        Player.Game.Draw(canvas);
        Player.Game.Draw(canvas); // what has just changed its size is not drawn sharp

        Assert.DoesNotContain(Enumerable.Range(0, 1600), x => Enumerable.Range(340, 40).All(y => picture.GetPixel(x, y).Blue > 170));
    }

    [Theory]
    [InlineData(1280, 720)]
    [InlineData(700, 1000)]
    [InlineData(2000, 500)]
    public void SunAndMoonChangePlacesBehindTheFence(int width, int height)
    {
        Screen.Size = new Vector2(width, height);
        _farm.Data.Player.Context.InGameTime.DayProgress01 = 0.7499f;
        Player.Wait(0.2f);

        var fence = _farm.View.GOObjectContainer.Transform.Position.Y + Yard.BackFence;
        Assert.True(_farm.View.StageBackground.Disc.Transform.Position.Y < fence + 0.1f);
    }

    [Fact]
    public void ASunThatIsStillUpAtNightfallDoesNotShineLikeTheMoon()
    {
        Screen.Size = new Vector2(700, 1000);
        _farm.Data.Player.Context.InGameTime.DayProgress01 = 0.73f;
        Player.Wait(0.2f);

        Assert.All(_farm.View.StageBackground.Disc.Object.GetAllInChildren<Lamp>(), static lamp => Assert.Equal(0, lamp.Intensity));
    }

    [Fact]
    public void ASlimeSleepsBeforeTheFireAndNotInIt()
    {
        using var loop = FrameLoop.Enter();
        Assert.True(_farm.Data.MasterData.PropData.TryGetBuildingData(EBuildingType.Campfire, 1, out var kind));
        _farm.Presenter.Creator.Create(kind, 1, new Vector2(-2.3f, 0));
        Stand(new Vector2(-1, 1));
        Slime.NavAgent.SetActive(true);

        Slime.CommandRunner.Enqueue(new VisitToCampfireForSleepCommand());

        Assert.True(Player.WaitUntil(() => Slime.FSMBehavior.Is(EBehaviorType.Sleep)));
        Assert.InRange(Slime.GetLocalPosition().Y, -0.15f, 0.15f);
    }

    [Theory]
    [InlineData(0.3f, -0.6f, -0.6f)]
    [InlineData(0, -0.35f, -0.5f)] // on the slime: it has the food before it
    [InlineData(0.3f, -5, -0.81f)]
    [InlineData(0.3f, 0.8f, 0)]
    public void FoodLiesWhereItIsPutOnTheLawnAndNeverBehindASlime(float x, float y, float liesAt)
    {
        Stand(new Vector2(0, -0.5f));
        var (store, carrot) = (Farms.Find("Windmill").Inventory, _farm.Data.MasterData.FoodData.GetFood(EItemType.Food_Carrot)!);
        store.AddItem(carrot.ItemType, 1);
        new BM_TakeFoodOut(store, carrot).Invoke();
        Player.Wait(0.5f);
        Player.Click(Farms.ToScreen(new Vector2(x, y)));
        Player.Wait(0.4f);
        var food = _farm.Data.Props.GetPropsOfType<StagePropFood>().Single();
        Assert.Equal(liesAt, (food.Landing ?? food.GetLocalPosition()).Y, 0.01f);
    }

    public void Dispose() => _game.Dispose();

    void Stand(Vector2 place)
    {
        Slime.BehaviorAI.StopAI();
        Slime.CommandRunner.Clear();
        Player.Wait(1);
        Slime.SetLocalPosition(place);
        Player.Step();
    }

    static StageObjectBase? HitAt(Vector2 point)
    {
        var hits = new BoxCollider[StageHits.Most];
        var count = StageHits.At(point, hits);
        return count == 0 ? null : hits[count - 1].Object.GetInParent<StageObjectBase>();
    }
}
