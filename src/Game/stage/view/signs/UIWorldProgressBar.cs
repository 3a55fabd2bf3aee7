using SkiaSharp;

namespace SlimeFarm;

/// <summary>A bar over a building that waits for something, with the time that is left above it.</summary>
public sealed class UIWorldProgressBar : StageRenderer
{
    const float PixelsPerUnit = 200;

    static readonly Vector2 BarSize = new(110, 16);

    readonly StageText _time = new() { FontSize = 26, Weight = FontWeight.ExtraBold };
    float _progress;

    public override Bounds Bounds => Bounds.Around(Vector2.Zero, BarSize / PixelsPerUnit).Through(Transform.World);

    /// <summary>Hangs a hidden bar at a height over a building's foot, for templates.</summary>
    public static UIWorldProgressBar Build(SceneObject thing, float height)
    {
        var place = ScreenSized.Hang(thing, "ProgressBar", height);
        var bar = place.Add(new UIWorldProgressBar());
        var time = new SceneObject("Time", place);
        time.Transform.LocalPosition = new Vector2(0, 0.13f);
        time.Add(bar._time);
        place.SetActive(false);
        return bar;
    }

    public void Show() => Object.SetActive(true);

    public void Hide() => Object.SetActive(false);

    /// <summary>0 is empty, 1 full.</summary>
    public void SetProgress(float value) => _progress = Math.Clamp(value, 0, 1);

    /// <summary>In seconds.</summary>
    public void SetRemainTime(float remains) => _time.Text = TimeUtils.GetRemainTimeString((int)remains);

    protected override void Draw(in StageCanvas stage)
    {
        stage.Enter(Matrix3x2.CreateScale(1 / PixelsPerUnit, -1 / PixelsPerUnit) * Transform.World);
        BarPainter.Draw(stage.Canvas, SKRect.Create(-BarSize.X / 2, -BarSize.Y / 2, BarSize.X, BarSize.Y), _progress);
    }
}
