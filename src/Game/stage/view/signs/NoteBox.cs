using SkiaSharp;

namespace SlimeFarm;

/// <summary>The light box behind words on the stage. It stands on its place and never leaves the view.</summary>
public sealed class NoteBox : StageRenderer, ILateUpdate
{
    const float Corner = 0.07f, Line = 0.015f;

    static readonly Vector2 Padding = new(0.08f, 0.045f);
    static readonly SKPaint Fill = new() { IsAntialias = true };
    static readonly SKPaint Edge = new() { IsAntialias = true, IsStroke = true, StrokeWidth = Line };

    public NoteBox() => SortingOrder = -1; // behind the words

    public required StageText Words { get; init; }

    /// <summary>Height of its lower edge above the place.</summary>
    public float Lift { get; init; }

    public override Bounds Bounds => Bounds.Around(Vector2.Zero, Size).Through(Transform.World);

    Vector2 Size => Words.Size + 2 * Padding;

    public void LateUpdate()
    {
        var camera = Services.Get<ManagerCamera>().MainCamera;
        var reach = Math.Max(0, (camera.Size.X - Size.X) / 2);
        var place = Object.Parent!.Transform.Position.X;
        Transform.LocalPosition = new Vector2(Math.Clamp(place, -reach, reach) - place, Lift + Size.Y / 2);
    }

    protected override void Draw(in StageCanvas stage)
    {
        stage.Enter(Transform.World);
        Fill.ColorF = Theme.White.Fade(0.94f * Words.Color.A);
        Edge.ColorF = Theme.Outline.Fade(Words.Color.A);
        var box = SKRect.Create(-Size.X / 2, -Size.Y / 2, Size.X, Size.Y);
        stage.Canvas.DrawRoundRect(box, Corner, Corner, Fill);
        stage.Canvas.DrawRoundRect(box, Corner, Corner, Edge);
    }
}
