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

    StageActor_Slime Slime => _farm.Data.Actors.GetActorsOfType<StageActor_Slime>().First();

    [Theory]
    [InlineData(0.4f, true)]
    [InlineData(0.6f, false)]
    public void What_is_nearer_wins_the_click(float slimeY, bool isSlimeHit)
    {
        Farms.AddGems(1000);
        Farms.Buy(Player, "FarmField", -2.3f);
        Stand(new Vector2(-2.3f, slimeY));

        Assert.Equal(isSlimeHit, HitAt(Slime.Viewer.Collider.Bounds.Center) == Slime);
    }

    [Theory]
    [InlineData(-3.6f)]
    [InlineData(3.4f)]
    public void NeitherItsCardNorItsDetailsCoverASlime(float x)
    {
        using var game = new WholeGame();
        var slime = game.BeginFarm().Data.Actors.GetActorsOfType<StageActor_Slime>().First();
        slime.SetLocalPosition(new Vector2(x, 0.9f));
        var place = Services.Get<ManagerCamera>().MainCamera.WorldToScreen(slime.Viewer.Collider.Bounds.Center);

        WorldMessageBroker.Publish(new ShowStageObjectHud(slime));
        WorldMessageBroker.Publish(new ShowStageActorStat(slime, UseAnotherWindow: false));
        game.Player.Wait(0.5f);

        var sheets = Ui.EnumerateVisible().Where(control => control is SidePanel or UICommonSlimeHud).ToArray();
        Assert.Equal(2, sheets.Length);
        Assert.All(sheets, sheet => Assert.False(place.X > sheet.ScreenBounds.Left && place.X < sheet.ScreenBounds.Right));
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
    public void A_slime_behind_the_sale_sign_wins_the_click()
    {
        var sign = Farms.Find("Fence");
        Stand(sign.GetPlaceInYard().OffsetY(0.1f));

        Assert.Same(Slime, HitAt(Slime.Viewer.Collider.Bounds.Center));
    }

    [Fact]
    public void The_camera_draws_back_with_the_ground_and_decorations_stay_at_the_end_of_the_lawn()
    {
        using var loop = FrameLoop.Enter();
        var tulips = _farm.Data.MasterData.Database.GetDataList<DecorationData>().Single(data => data.title == "Tulips");
        var root = _farm.Presenter.Creator.Create(tulips, 1, new Vector2(2, 0))[0];

        _farm.Logic.GroundSizeUp(100);
        Player.Wait(4);

        Assert.InRange(Farms.ToScreen(new Vector2(9, 0)).X, 1200, 1280);
        Assert.InRange(Farms.ToScreen(root.ObjectBase!.GetPlaceInYard()).Y, 630, 690);
        Assert.Equal(new Vector2(2, 0), root.ObjectBase.GetLocalPosition());
    }

    [Theory]
    [InlineData(0.3f, true)]
    [InlineData(0.5f, false)]
    public void A_slow_click_is_still_a_click(float seconds, bool opens)
    {
        Player.Point(Places.Find("Windmill"));
        Input.FeedButton(PointerButton.Left, true);
        Player.Wait(seconds);
        Input.FeedButton(PointerButton.Left, false);
        Player.Wait(0.5f);

        Assert.Equal(opens, Services.Get<ManagerUI>().IsShow(EUIPanel.BuildingWindmill));
    }

    [Fact]
    public void Notes_never_lie_on_each_other()
    {
        for (var i = 0; i < 12; i++)
            _farm.Effect.ShowNotiBoxAtWorld(new Vector2(0.2f * i, 0), "I want to leave");
        Player.Wait(1);

        var shown = Services.Get<ManagerWorldRoot>().Root.Object.GetAllInChildren<TextBackgroundSpriteFitter>().Where(note => note.Words.Enabled).ToArray();
        Assert.InRange(shown.Length, 3, 11);
        Assert.DoesNotContain(shown, a => shown.Any(b => a != b && a.Bounds.Touches(b.Bounds)));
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
        return hits[StageHits.At(point, hits) - 1].Object.GetInParent<StageObjectBase>();
    }
}
