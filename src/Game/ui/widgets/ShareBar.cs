using SkiaSharp;

namespace SlimeFarm;

/// <summary>A long crate from above: each kind of food has its colour, and as much room as it takes.</summary>
public sealed class ShareBar : Control
{
    const float BarHeight = 56, IconSize = 42, Corner = 12;

    static readonly SKPaint Track = Brush.Fill(Theme.Empty);

    static readonly SKPaint[] Palette =
    [
        .. new[] { "#FF8080", "#FFFF80", "#80FFFF", "#FF80FF", "#8080FF", "#80FF80" }.Select(static hex => Brush.Fill(Color.Hex(hex))),
    ];

    public ShareBar() => Height = BarHeight;

    public void Show(GameItemInventory inventory, int capacity)
    {
        Children.Clear();
        inventory.TryGetAllFoodData(out var foods);
        var (before, whole) = (0f, (float)Math.Max(capacity, inventory.GetTotalCount()));
        foreach (var food in foods)
        {
            var count = inventory.GetItemCount(food.ItemType);
            var after = before + count / whole;
            Children.Add(new Share(Palette[Children.Count % Palette.Length])
            {
                Anchors = new Anchors(new Vector2(before, 0), new Vector2(after, 1)),
                Tip = new UIToolTipTrigger(food.GetObjectName(), NumberUtils.ToWithComma(count)),
                Children = { new Image { Sprite = food.icon, Size = new Vector2(IconSize), Anchors = Anchors.Center } },
            });
            before = after;
        }
    }

    protected override void Draw(SKCanvas canvas) => canvas.DrawRoundRect(0, 0, Size.X, Size.Y, Corner, Corner, Track);

    sealed class Share(SKPaint paint) : Control
    {
        protected override void Draw(SKCanvas canvas) => canvas.DrawRoundRect(0, 0, Size.X, Size.Y, Corner, Corner, paint);
    }
}
