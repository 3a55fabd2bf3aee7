namespace SlimeFarm.Game.Tests.Data;

public sealed class NumberTests
{
    [Theory]
    [InlineData(999, "999")]
    [InlineData(23960, "23.9K")]
    [InlineData(999_999, "999.9K")]
    [InlineData(1_250_000, "1.2M")]
    public void AShortNumberNeverPromisesMoreThanThereIs(long value, string shown) =>
        Assert.Equal(shown, NumberUtils.ToAbbreviatedString(value));
}
