namespace SlimeFarm;

/// <summary>A thing in a grid that costs gems.</summary>
public abstract class PricedCell : PictureCell
{
    protected PricedCell() : this(new Price(Theme.SmallestLetters)) { }

    PricedCell(Price price) : base(price) => Price = price;

    protected Price Price { get; }
}
