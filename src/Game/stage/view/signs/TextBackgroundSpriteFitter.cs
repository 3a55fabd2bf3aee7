using SkiaSharp;

namespace SlimeFarm;

/// <summary>The ink glass behind words on the stage. It stands on its place, never leaves the view and never lies on another one.</summary>
public sealed class TextBackgroundSpriteFitter : StageRenderer, ILateUpdate
{
    const float LargestCorner = 0.13f, Line = 0.01f;

    /// <summary>To the edge of the view.</summary>
    const float Margin = 0.08f;

    /// <summary>So many notes may stand over each other; further ones are not shown while there is no room.</summary>
    const int Storeys = 3;

    static readonly Vector2 Padding = new(0.1f, 0.04f);
    static readonly SKPaint Fill = new() { IsAntialias = true };
    static readonly SKPaint Edge = new() { IsAntialias = true, IsStroke = true, StrokeWidth = Line };

    /// <summary>Where the older notes stand in this frame.</summary>
    static readonly List<Bounds> Taken = [];

    static long _frameOfTaken = -1;

    Vector2 _size;
    float _rise;

    public TextBackgroundSpriteFitter() => SortingOrder = -1; // behind the words

    /// <summary>Counts all texts, so that the newest is drawn over the others.</summary>
    public static int SortingGroupOrder { get; private set; }

    public required StageText Words { get; init; }

    /// <summary>Height of its lower edge above the place.</summary>
    public float Lift { get; init; }

    public override Bounds Bounds => Bounds.Around(Vector2.Zero, _size).Through(Transform.World);

    public void SetText(string text)
    {
        Object.GetInParent<SortingGroup>()?.SortingOrder = SortingGroupOrder++;
        Words.Text = text;
        UpdateSize();
    }

    public void UpdateSize() => _size = Words.Size + 2 * Padding;

    public void LateUpdate()
    {
        if (_frameOfTaken != FrameLoop.Frame)
            Taken.Clear();
        _frameOfTaken = FrameLoop.Frame;
        var holder = Object.Parent!.Transform;
        var (size, middle) = (_size * holder.WorldScale, holder.ToWorld(new Vector2(0, Lift + _size.Y / 2)));
        var reach = Math.Max(0, (Services.Get<ManagerCamera>().MainCamera.Size.X - size.X) / 2 - Margin * holder.WorldScale.X);
        middle.X = Math.Clamp(middle.X, -reach, reach);
        Words.Enabled = TryFindRoom(middle, size);
        Transform.Position = middle.OffsetY(_rise);
    }

    protected override void Draw(in StageCanvas stage)
    {
        if (!Words.Enabled)
            return;
        stage.Enter(Transform.World);
        Fill.ColorF = Theme.InkGlass.Fade(0.84f * Words.Color.A);
        Edge.ColorF = Theme.White.Fade(0.16f * Words.Color.A);
        var box = SKRect.Create(-_size.X / 2, -_size.Y / 2, _size.X, _size.Y);
        var corner = Math.Min(_size.Y / 2, LargestCorner);
        stage.Canvas.DrawRoundRect(box, corner, corner, Fill);
        box.Inflate(-Line / 2, -Line / 2);
        stage.Canvas.DrawRoundRect(box, corner - Line / 2, corner - Line / 2, Edge);
    }

    /// <summary>It stays where it is as long as that is free, and else climbs onto what is in its way.</summary>
    bool TryFindRoom(Vector2 middle, Vector2 size)
    {
        if (FindInTheWay(Bounds.Around(middle.OffsetY(_rise), size)) != null)
            _rise = 0;
        for (var storey = 0; storey < Storeys; storey++)
        {
            var box = Bounds.Around(middle.OffsetY(_rise), size);
            if (FindInTheWay(box) is not { } other)
            {
                Taken.Add(box);
                return true;
            }
            _rise += other.Max.Y - box.Min.Y + 2 * Line;
        }
        return false;
    }

    static Bounds? FindInTheWay(in Bounds box)
    {
        foreach (var other in Taken)
        {
            if (other.Touches(box))
                return other;
        }
        return null;
    }
}
