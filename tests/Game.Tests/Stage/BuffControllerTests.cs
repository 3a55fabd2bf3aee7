namespace SlimeFarm.Game.Tests.Stage;

[Collection("Loop")]
public sealed class BuffControllerTests
{
    readonly BuffController _buffs = new TestFarm().Create().BuffController;

    readonly BuffData _speed = new()
    {
        guid = "speed", title = "Speed", Duration = 3,
        StatModifiers = { [EStatusType.Energy] = 2 }, ContentModifiers = { ["MoveSpeed"] = 1.5f },
    };

    [Fact]
    public void TheSameBuffCountsAsOftenAsItWasGivenUntilItsTimeIsOver()
    {
        var expired = 0;
        _buffs.OnBuffExpired += _ => expired++;
        _buffs.ApplyBuff(_speed);
        _buffs.Update(1);
        _buffs.ApplyBuff(_speed);

        Assert.Equal(4, _buffs.GetTotalStatModifier(EStatusType.Energy));
        Assert.Equal(2.25f, _buffs.GetTotalContentModifier("MoveSpeed"));
        _buffs.Update(1);
        _buffs.Update(1);
        Assert.Equal((1, 1), (expired, _buffs.ActiveBuffs.Count));
        _buffs.Update(1);
        Assert.Equal((2, 1f), (expired, _buffs.GetTotalContentModifier("MoveSpeed")));
    }

    [Fact]
    public void ABuffThatIsRenewedAsItEndsHasItsWholeTime()
    {
        _buffs.OnBuffExpired += ended => _buffs.ApplyBuff(ended.Data);
        _buffs.ApplyBuff(_speed);
        _buffs.Update(2);
        _buffs.Update(1);

        Assert.Equal(3, Assert.Single(_buffs.ActiveBuffs).RemainingTime);
    }

    [Fact]
    public void AnInstantBuffLeavesNothingAndOneWithoutDurationStays()
    {
        var instants = 0;
        _buffs.OnInstantBuffApplied += _ => instants++;
        _buffs.ApplyBuff(new BuffData { guid = "now", DurationType = EBuffDurationType.Instant });
        var lasting = new BuffData { guid = "ever", title = "Scarecrow" };
        _buffs.ApplyBuff(lasting);
        _buffs.Update(10000);

        Assert.Equal((1, 1), (instants, _buffs.ActiveBuffs.Count));
        Assert.True(_buffs.HasBuffByTitle("Scarecrow"));
        Assert.True(_buffs.RemoveBuff(lasting));
        Assert.False(_buffs.HasBuffByTitle("Scarecrow"));
        Assert.False(_buffs.RemoveBuff(lasting));
    }
}
