using SkiaSharp;

namespace SlimeFarm;

/// <summary>
/// A long crate with partitions, from above: each kind of food has its colour, its picture, and as much room as it takes.
/// </summary>
public sealed class ShareBar : Control
{
    const float BarHeight = 56, IconSize = 42, Corner = 12, Rim = 2;

    /// <summary>A narrower share has no room for its picture; its tooltip tells what it is.</summary>
    const float LeastPart = 0.07f;

    static readonly SKPaint Track = Brush.Fill(Theme.Empty);
    static readonly SKPaint Partition = Brush.Fill(Theme.TrackEdge);

    /// <summary>Red, yellow, cyan, magenta, blue and green.</summary>
    static readonly SKPaint[] Palette =
    [
        .. new[] { "#FF8080", "#FFFF80", "#80FFFF", "#FF80FF", "#8080FF", "#80FF80" }.Select(static hex => Brush.Fill(Color.Hex(hex))),
    ];

    readonly List<Share> _shares = [];
    readonly SKRoundRect _inside = new();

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

    protected override void Draw(SKCanvas canvas)
    {
        canvas.DrawRoundRect(0, 0, Size.X, Size.Y, Corner, Corner, Partition);
        _inside.SetRect(new SKRect(Rim, Rim, Size.X - Rim, Size.Y - Rim), Corner - Rim, Corner - Rim);
        canvas.Save();
        canvas.ClipRoundRect(_inside, antialias: true);
        canvas.DrawPaint(Track);
        foreach (var share in _shares)
        {
            if (!share.Visible)
                continue;
            var end = share.Place.X + share.Size.X;
            canvas.DrawRect(share.Place.X, 0, share.Size.X, Size.Y, share.Color);
            canvas.DrawRect(end - Rim, 0, Rim, Size.Y, Partition);
        }
        canvas.Restore();
    }

    sealed class Share : Control
    {
        readonly Image _icon;

        public Share(SKPaint color)
        {
            Color = color;
            _icon = Add(new Image { Size = new Vector2(IconSize), Anchors = Anchors.Center });
        }

        public SKPaint Color { get; }

        public void Show(FoodData food, int count, float from, float to)
        {
            (Visible, _icon.Visible, _icon.Sprite) = (count > 0, to - from >= LeastPart, food.icon);
            Anchors = new Anchors(new Vector2(from, 0), new Vector2(to, 1));
            Tip = new UIToolTipTrigger(food.GetObjectName(), NumberUtils.ToWithComma(count));
        }
    }
}
