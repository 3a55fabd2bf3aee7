using SlimeFarm.Game.Tests.Rules;

namespace SlimeFarm.Game.Tests.Buildings;

/// <summary>Slimes that live in the bungalow for a while.</summary>
[Collection("Loop")]
public sealed class BungalowTests
{
    readonly SlimeHouses _farm = new();

    List<int> Beds => _farm.Contents.SlimeBungalowController.DataInstanceDic.Values.Single().ResidentSlimeInstanceIdList;

    [Fact]
    public void ASlimeGoesToBedAndComesBackAfterALoad()
    {
        var (slime, other) = (_farm.AddSlime(), _farm.AddSlime(x: 2));
        _farm.Build(EBuildingType.SlimeBungalow);
        SlimeHouses.Order(slime, new VisitToBungalowCommand());
        PlayedFarm.PassUntil(() => slime.Context.IsInBungalow);
        Assert.Equal((1, false, false), (_farm.Stage.Data.Actors.BungalowSlimeCount, slime.Viewer.IsActiveRenderer, TryArchive(other)));

        _farm.ComeBack();

        slime = _farm.Find(slime.InstanceID)!;
        Assert.Equal([slime.InstanceID], Beds);
        PlayedFarm.Do(() => Assert.True(_farm.Logic.TrySlimeTakeOutFromBungalow(slime)));
        PlayedFarm.Pass(1);
        Assert.Equal((true, Vector2.One, 0), (slime.Viewer.IsActiveRenderer, slime.Transform.LocalScale, Beds[0]));
        Assert.True(slime.CommandRunner.Enabled);
    }

    [Fact]
    public void WhoseBedIsLostCanStillGetUp()
    {
        var slime = _farm.AddSlime();
        _farm.Build(EBuildingType.SlimeBungalow);
        Assert.True(TryArchive(slime));
        PlayedFarm.PassUntil(() => slime.Context.IsInBungalow);
        _farm.Contents.SlimeBungalowController.DataInstanceDic.Clear();

        PlayedFarm.Do(() => Assert.True(_farm.Logic.TrySlimeTakeOutFromBungalow(slime)));
        Assert.False(slime.Context.IsInBungalow);
    }

    [Fact]
    public void WhoIsInBedIsNotCalledToFood()
    {
        PlayedFarm.Do(() => _farm.Slimes.ForEach(static first => first.Despawn()));
        var (sleeper, other) = (_farm.AddSlime(x: 1), _farm.AddSlime(x: 1.5f));
        _farm.Build(EBuildingType.SlimeBungalow);
        Assert.True(TryArchive(sleeper));
        PlayedFarm.PassUntil(() => sleeper.Context.IsInBungalow);

        PlayedFarm.Do(() =>
        {
            for (var i = 0; i < 2; i++) // the second call finds nobody else
                _farm.Logic.TryToSlimeInjectingCommand(new Vector2(1, 0), [], new WaitCommand(5), 1);
        });

        Assert.Equal((false, true), (sleeper.CommandRunner.IsEmergencyMode, other.CommandRunner.IsEmergencyMode));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void WhoDoesNotArriveOrIsSoldLeavesItsBedToOthers(bool isThere)
    {
        var (slime, other) = (_farm.AddSlime(), _farm.AddSlime());
        _farm.Build(EBuildingType.SlimeBungalow);
        Assert.True(TryArchive(slime));
        PlayedFarm.Pass(isThere ? 2 : 0.3f);
        Assert.Equal(isThere, slime.Context.IsInBungalow);

        if (isThere)
            PlayedFarm.Do(() => _farm.Logic.TrySlimeSell(slime, showEffect: false));
        else
            PlayedFarm.Do(() => slime.OnDragDirection(Vector2.UnitX, 100));
        Assert.Equal([0], Beds);
        Assert.True(TryArchive(other));
    }

    [Fact]
    public void ItsSlimesGiveTheirGemsOnlyWhenItIsAsked()
    {
        var (slime, outside) = (_farm.AddSlime(), _farm.AddSlime());
        _farm.Build(EBuildingType.SlimeBungalow);
        TryArchive(slime);
        PlayedFarm.Pass(1);
        foreach (var one in (StageActor_Slime[])[slime, outside])
            one.Inventory.SetItemCount(EItemType.Gem, 7);

        PlayedFarm.Do(() => { _ = _farm.Logic.TrySlimeActivatedTakeAllGems(); });
        PlayedFarm.Pass(1);
        Assert.Equal((7, 0), (Held(slime), Held(outside)));
        PlayedFarm.Do(() => { _ = _farm.Logic.TrySlimeBungalowTakeAllGems(); });
        PlayedFarm.Pass(1);
        Assert.Equal(0, Held(slime));

        static int Held(StageActor_Slime one) => one.Inventory.GetItemCount(EItemType.Gem);
    }

    [Theory]
    [InlineData(true, false, true)]
    [InlineData(false, false, false)]
    [InlineData(true, true, false)]
    public void OnlyWhoseBedIsFreeIsSentToIt(bool isStanding, bool isFull, bool isSent)
    {
        var (slime, other) = (_farm.AddSlime(), _farm.AddSlime(x: 2));
        var bungalow = _farm.Build(EBuildingType.SlimeBungalow);
        if (isFull)
            TryArchive(other);
        if (!isStanding)
            PlayedFarm.Do(new BM_FacilityUninstallInstance(bungalow).Invoke);
        PlayedFarm.Pass(1);

        PlayedFarm.Do(() => Assert.Equal(isSent, _farm.Logic.TrySendToBungalow(slime)));
    }

    [Fact]
    public void WhoGetsUpBeginsNothingBeforeItHasLanded()
    {
        var slime = _farm.AddSlime();
        _farm.Build(EBuildingType.SlimeBungalow);
        TryArchive(slime);
        PlayedFarm.PassUntil(() => slime.Context.IsInBungalow);
        var beginsAt = float.NaN;
        PlayedFarm.Do(() =>
        {
            Assert.True(_farm.Logic.TrySlimeTakeOutFromBungalow(slime));
            slime.CommandRunner.Enqueue(new CallbackCommand(() => beginsAt = slime.GetLocalPosition().Y));
        });
        PlayedFarm.Pass(2);

        Assert.Equal(slime.GetLocalPosition().Y, beginsAt, 3);
    }

    [Fact]
    public void WhoThinksOfLeavingIsNotPromisedABed()
    {
        var slime = _farm.AddSlime();
        _farm.Build(EBuildingType.SlimeBungalow);
        PlayedFarm.Pass(1);
        slime.ChangeStateToLeave();

        SlimeHouses.Do(() => Assert.False(_farm.Logic.TrySendToBungalow(slime)));
    }

    bool TryArchive(StageActor_Slime slime)
    {
        var hasSetOut = false;
        PlayedFarm.Do(() => hasSetOut = _farm.Logic.TrySlimeArchiveToBungalow(slime));
        return hasSetOut;
    }
}
