using SkiaSharp;

namespace SlimeFarm;

/// <summary>A little farm on which the player sees his pictures as they will stand and drift.</summary>
public sealed class FarmPreview : RoundedView
{
    /// <summary>The share of the height that lies above the lawn, and that of the front edge.</summary>
    const float Sky = 0.62f, Edge = 0.12f;

    readonly SlotImage[] _slots = new SlotImage[PackSlots.Count];

    public FarmPreview(Vector2 size, bool isInhabited = true)
    {
        Size = size;
        var sky = Add(new Control { Anchors = Anchors.TopEdge, Height = size.Y * Sky });
        var lawn = Add(new Lawn { Anchors = Anchors.BottomEdge, Height = size.Y * (1 - Sky) });
        if (isInhabited)
        {
            lawn.Add(Inhabitant("UI/home", 0.2f, 0.3f, size.Y * 0.3f));
            lawn.Add(Inhabitant("UI/slimes", 0.8f, 0.6f, size.Y * 0.2f));
        }
        for (var slot = 0; slot < _slots.Length; slot++)
            _slots[slot] = (PackSlots.IsBackground(slot) ? sky : this).Add(new SlotImage());
    }

    /// <summary>All layers are drawn at the scale at which the base fills the sky.</summary>
    public void Show(Func<int, Sprite?> spriteOf)
    {
        var scale = Height * Sky / (spriteOf(PackSlots.Base)?.Size.Height ?? PackSlots.TallestBase);
        for (var slot = 0; slot < _slots.Length; slot++)
        {
            var sprite = spriteOf(slot);
            _slots[slot].Show(sprite, slot, slot switch
            {
                PackSlots.Ground => Height * Edge / (sprite?.Size.Height ?? 1),
                PackSlots.Frame => Height / 200,
                _ => scale,
            });
        }
    }

    public void SetSpeed(int slot, float widthsPerSecond) => _slots[slot].Speed = PackSlots.Drifts(slot) ? widthsPerSecond : 0;

    static Image Inhabitant(string picture, float x, float y, float size) =>
        new(picture) { Anchors = Anchors.At(x, y), Pivot = new Vector2(0.5f, 1), Size = new Vector2(size) };

    sealed class Lawn : Control
    {
        static readonly Gradient Grass = new("#B9E58C", "#9BD878", "#82C96A");

        protected override void Draw(SKCanvas canvas) => CachedDrawing.Draw(canvas, new Shape(Size), SKRect.Create(Size.X, Size.Y), Paint);

        static void Paint(SKCanvas canvas, Shape shape)
        {
            using var grass = Grass.Over(SKRect.Create(shape.Size.X, shape.Size.Y));
            canvas.DrawPaint(grass);
        }

        readonly record struct Shape(Vector2 Size);
    }
}
