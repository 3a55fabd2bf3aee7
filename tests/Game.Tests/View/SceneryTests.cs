using SlimeFarm.Game.Tests.Rules;

namespace SlimeFarm.Game.Tests.View;

[Collection("Loop")]
public sealed class SceneryTests : IDisposable
{
    readonly PlayedFarm _farm = new();
    readonly Vector2 _window = Screen.Size;

    GameStageView View => _farm.Stage.View;

    public void Dispose() => Screen.Size = _window;

    [Fact]
    public void ATallerWindowShowsMoreSkyAndLeavesTheFarmInItsPlace()
    {
        var ground = View.GOObjectContainer.Transform.Position;
        var lowerEdge = View.ScreenToWorldPoint(Screen.Size).Y;
        Screen.Size = new Vector2(1000, 1000);
        PlayedFarm.Pass(0.1f);

        Assert.Equal(ground, View.GOObjectContainer.Transform.Position);
        Assert.Equal(lowerEdge, View.ScreenToWorldPoint(new Vector2(500, 1000)).Y, 0.001f);
    }

    [Theory]
    [InlineData(EDayPhase.Normal, EDayPhase.Evening, 0.8f, 1)]
    [InlineData(EDayPhase.Normal, EDayPhase.Evening, 0.9f, 0.75f)]
    [InlineData(EDayPhase.Evening, EDayPhase.Night, 0, 0.5f)]
    public void TheLastPartOfAPhaseBlendsIntoTheNextOne(EDayPhase now, EDayPhase next, float progress, float green)
    {
        Services.Get<MasterData>().StageEnvData.Current.LightByPhase[EDayPhase.Evening] = new Vector3(1, 0.5f, 1);
        View.DayNight.SetDayPhaseRatio(EDayPhase.None, now, next, progress);
        Assert.Equal(green, StageLight.Color.G, 0.001f);
    }

    [Fact]
    public void ALampThatComesAtNightIsLitLikeTheOthers()
    {
        BuildingLightContainer.SetAllLightsEnabled(true);
        BuildingLightContainer.SetAllLightsIntensity(1.5f);
        var lamp = SceneObject.Create("Lamp", View.GORoot, thing => BuildingLight.Hang(thing, Color.White, 1)).Get<Lamp>()!;
        PlayedFarm.Pass(2);
        Assert.Equal((true, 0.855f), (lamp.Enabled, MathF.Round(lamp.Intensity, 3)));

        BuildingLightContainer.SetAllLightsEnabled(false);
        Assert.False(lamp.Enabled);
    }

    [Fact]
    public void AClickOnNothingPutsTheDisplayAway()
    {
        var heard = 0;
        WorldMessageBroker.Receive<ShowStageObjectHud>().Subscribe(message => heard += message.Actor == null ? 1 : 0);
        Click(new Vector2(0, 2));
        Assert.Equal(1, heard);
        _farm.AddFood(2);
        Click(new Vector2(2, 0) + View.GOObjectContainer.Transform.Position);
        Assert.Equal(1, heard);
    }

    void Click(Vector2 place)
    {
        Input.FeedPointer(View.WorldToScreenPoint(place));
        foreach (var isDown in (ReadOnlySpan<bool>)[true, false])
        {
            Input.FeedButton(PointerButton.Left, isDown);
            FrameLoop.Step(0.02f);
        }
    }
}
