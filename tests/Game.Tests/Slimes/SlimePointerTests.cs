namespace SlimeFarm.Game.Tests.Slimes;

[Collection("Loop")]
public sealed class SlimePointerTests
{
    readonly SlimeYard _yard = new();

    [Fact]
    public void APatCountsOnceAndGivesTheGems()
    {
        var slime = _yard.Create();
        slime.Inventory.AddItem(EItemType.Gem, 3);
        slime.Context.LeaveScore = 3;
        var drops = SlimeYard.Listen<StageDropItem>();

        slime.OnMouseLeftDown();
        Assert.True(slime.BehaviorAI.IsBehaviorLocked);
        slime.OnMouseLeftDown();
        SlimeYard.Pass(2);

        Assert.False(slime.BehaviorAI.IsBehaviorLocked);
        Assert.True(slime.CommandRunner.Enabled);
        Assert.Single(drops);
        Assert.Equal((1, 0, 0), (slime.Context.TouchCount, slime.Context.LeaveScore, slime.Inventory.GetItemCount(EItemType.Gem)));
        Assert.Equal(3, slime.Context.Statistics.TotalItemDropCount[EItemType.Gem]);

        slime.OnMouseLeftDown();
        SlimeYard.Pass(0.5f);
        Assert.False(slime.BehaviorAI.IsBehaviorLocked);
        Assert.Equal(1, slime.Context.TouchCount);
    }

    [Fact]
    public void EveryKindAnswersAPatAndEndsInTheYardAsItWas()
    {
        const float depth = -0.05f;
        foreach (var type in Enum.GetValues<EPettingAnimationType>())
        {
            var kind = SlimeYard.NewKind;
            kind.PettingAnimationType = type;
            var slime = _yard.Create(kind, at: new Vector2(3.9f, depth));
            for (var i = 0; i < 4; i++)
            {
                slime.Context.TouchCount = 2;
                slime.OnMouseLeftDown();
                SlimeYard.Pass(8);

                Assert.False(slime.BehaviorAI.IsBehaviorLocked, type.ToString());
                Assert.InRange(slime.GetLocalPosition().X, -4, 4.001f);
                Assert.Equal(depth, slime.GetLocalPosition().Y, 0.001f);
                Assert.Equal((Vector2.One, 1), (slime.Viewer.VisualRoot.LocalScale, slime.Viewer.Renderer.Alpha));
            }
            slime.Despawn();
        }
    }

    [Fact]
    public void WhoTakesASlimeOverWhileItIsPettedKeepsIt()
    {
        var slime = _yard.Create();
        var drops = SlimeYard.Listen<StageDropItem>();
        slime.OnMouseLeftDown();
        slime.TakeOver("Sale");
        SlimeYard.Pass(3);

        Assert.Equal((true, false), (slime.BehaviorAI.IsLockName("Sale"), slime.CommandRunner.Enabled));
        Assert.Empty(drops);
    }

    [Fact]
    public void AMythicSlimeThatThinksOfLeavingUnderThePointerGlowsRed()
    {
        var slime = _yard.Create();
        slime.Context.SetRarity(ERarity.Mythic);
        slime.OnMouseEnter();
        slime.ChangeStateToLeave();
        slime.OnMouseExit();

        for (var i = 0; i < 20; i++)
        {
            SlimeYard.Pass(0.3f);
            var line = slime.Viewer.ShaderState.OutlineBase!.Color;
            Assert.True(line.R >= 0.69f && Math.Abs(line.G - line.B) < 0.01f, line.ToString());
        }
    }

    [Fact]
    public void ASoldSlimeDropsNothingMore()
    {
        var slime = _yard.Create();
        var drops = SlimeYard.Listen<StageDropItem>();
        slime.OnMouseLeftDown();
        SlimeYard.Pass(0.1f);
        slime.Despawn();
        SlimeYard.Pass(3);

        Assert.Empty(drops);
    }

    [Theory]
    [InlineData(0, -1, 20, false)] // a stray pull upwards
    [InlineData(0, -1, 60, true)]
    [InlineData(1, 0, 20, true)]
    [InlineData(0, 1, 20, true)]
    public void OnlyAFirmPullLiftsASlime(float x, float y, float distance, bool isLifted)
    {
        var slime = _yard.Create();
        var drags = SlimeYard.Listen<SlimeDrag>();
        slime.OnDragDirection(new Vector2(x, y), distance);
        Assert.Equal(isLifted ? 1 : 0, drags.Count);
    }

    [Theory]
    [InlineData(1.5f, 2, 1.5f)]
    [InlineData(-4.7f, 1, -4)] // beside the yard
    public void ADroppedSlimeFallsToTheGroundBelowAndLivesOn(float x, float y, float landsAt)
    {
        var slime = _yard.Create();
        var drags = SlimeYard.Listen<SlimeDrag>();
        slime.CommandRunner.Enqueue(new IdleCommand());
        slime.OnMouseLeftDown();
        slime.OnDragDirection(Vector2.UnitX, 30);
        Input.FeedPointer(slime.MainCamera.WorldToScreen(new Vector2(x, y)));
        SlimeYard.Pass(2);
        Assert.InRange(slime.Viewer.VisualRoot.Position.Y, y - 0.1f, y + 0.1f);
        Assert.False(slime.ChangeStateToLeave());

        slime.OnDragEnd();
        slime.OnDragEnd();
        SlimeYard.Pass(2);

        Assert.Equal([true, false], drags.Select(drag => drag.IsDragging));
        Assert.Equal(landsAt, slime.GetLocalPosition().X, 0.01f);
        Assert.Equal((0.1f, Vector2.Zero), (slime.GetLocalPosition().Y, slime.Viewer.VisualRoot.LocalPosition));
        Assert.Equal((false, true, true), (slime.BehaviorAI.IsBehaviorLocked, slime.CommandRunner.Enabled, slime.CommandRunner.IsIdle));
    }

    [Fact]
    public void ASlimeThatGoesWhileItIsHeldLeavesThePointer()
    {
        var slime = _yard.Create();
        var drags = SlimeYard.Listen<SlimeDrag>();
        slime.OnDragDirection(Vector2.UnitX, 30);
        slime.Despawn();
        Assert.False(drags[^1].IsDragging);
    }
}
