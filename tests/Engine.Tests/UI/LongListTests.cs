namespace SlimeFarm.Engine.Tests;

[Collection("Loop")]
public sealed class LongListTests
{
    readonly Hand _hand = new();
    int _made;

    [Theory]
    [InlineData(1, false)]
    [InlineData(3, false)]
    [InlineData(1, true)]
    public void FewRowsShowAThousandEntries(int columns, bool measured)
    {
        var list = new LongList<Row>(Make, (row, index) => row.Name = $"entry {index}")
        {
            RowHeight = 50, RowsMeasure = measured, Columns = columns, Spacing = new Vector2(0, 10),
        };
        var area = Ui.Main.Add(new ScrollArea(list) { Size = new Vector2(300) });
        list.SetCount(1000);
        _hand.Frame();

        foreach (var index in new[] { 30, 600, 999, 0 })
        {
            list.GoTo(index);
            _hand.Frame(2);
            var row = list.RowAt(index)!;
            Assert.Equal($"entry {index}", row.Name);
            Assert.InRange(row.ToScreen(Vector2.Zero).Y, -1, 250);
        }
        Assert.InRange(_made, 1, 45 * columns);
        Assert.True(area.Range.Y > 1000 / columns * 55);
    }

    [Fact]
    public void AShorterListForgetsRowsBeyondItsEnd()
    {
        var list = new LongList<Row>(Make, (row, index) => row.Name = $"entry {index}") { RowHeight = 50 };
        Ui.Main.Add(new ScrollArea(list) { Size = new Vector2(300) });
        list.SetCount(10);
        _hand.Frame();

        list.SetCount(2);
        _hand.Frame();

        Assert.Equal(2, Ui.EnumerateVisible().OfType<Row>().Count());
        Assert.Null(list.RowAt(2));
    }

    Row Make()
    {
        _made++;
        return new Row { Height = 50 };
    }
}
