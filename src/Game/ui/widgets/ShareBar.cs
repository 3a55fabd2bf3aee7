using SkiaSharp;

namespace SlimeFarm;

/// <summary>A long crate from above: each kind of food has its colour, its picture, and as much room as it takes.</summary>
public sealed class ShareBar : Control
{
    const float BarHeight = 56, IconSize = 42, Corner = 12, Rim = 2;

    static readonly SKPaint Track = Brush.Fill(Theme.Empty);
    static readonly SKPaint RimPaint = Brush.Fill(Theme.TrackEdge);

    /// <summary>Red, yellow, cyan, magenta, blue and green, as soft as the rest of the farm.</summary>
    static readonly SKPaint[] Palette =
    [
        .. new[] { "#FFC9BD", "#FFE9A8", "#C4EEEA", "#F6CDE8", "#CBD0F6", "#C9EFB4" }.Select(static hex => Brush.Fill(Color.Hex(hex))),
    ];

    readonly List<Share> _shares = [];

    public ShareBar() => Height = BarHeight;

    /// <summary>The foods lie in the order in which they first came in.</summary>
    public void Show(GameItemInventory inventory, int capacity, DataFood foods)
    {
        var (shown, before, whole) = (0, 0f, (float)Math.Max(capacity, inventory.GetTotalCount()));
        foreach (var (type, count) in inventory.Items)
        {
            if (foods.GetFood(type) is not { } food)
                continue;
            if (shown == _shares.Count)
                _shares.Add(Add(new Share(Palette[shown % Palette.Length])));
            var after = before + count / whole;
            _shares[shown++].Show(food, count, before, after);
            before = after;
        }
        for (; shown < _shares.Count; shown++)
            _shares[shown].Visible = false;
    }

    protected override void Draw(SKCanvas canvas) => canvas.DrawRoundRect(0, 0, Size.X, Size.Y, Corner, Corner, Track);

    sealed class Share : Control
    {
        readonly SKPaint _paint;
        readonly Image _icon;

        public Share(SKPaint paint)
        {
            _paint = paint;
            _icon = Add(new Image { Size = new Vector2(IconSize), Anchors = Anchors.Center });
        }

        public void Show(FoodData food, int count, float from, float to)
        {
            (Visible, _icon.Sprite) = (count > 0, food.icon);
            Anchors = new Anchors(new Vector2(from, 0), new Vector2(to, 1));
            Tip = new UIToolTipTrigger(food.GetObjectName(), NumberUtils.ToWithComma(count));
        }

        protected override void Draw(SKCanvas canvas)
        {
            canvas.DrawRoundRect(0, 0, Size.X, Size.Y, Corner, Corner, RimPaint);
            canvas.DrawRoundRect(Rim, Rim, Size.X - 2 * Rim, Size.Y - 2 * Rim, Corner - Rim, Corner - Rim, _paint);
        }
    }
}
