using SkiaSharp;

namespace SlimeFarm;

/// <summary>What the window shows until the title is there: a sleeping slime, a bar that fills, and a line beneath it.</summary>
public sealed class UIPanelLoading : Control
{
    readonly Bar _imageFill = new() { Width = 560, Height = 26 };

    public UIPanelLoading()
    {
        (Name, Anchors, Solid) = ("Loading", Anchors.Fill, true);
        var sleeper = new Image("Slime/BabyBlue") { Size = new Vector2(220), Face = Assets.Sprite("Face/sleep") };
        Add(new Column { Anchors = Anchors.Center, Spacing = 24, Align = Align.Center, Children = { sleeper, _imageFill, TextMessage } });
    }

    /// <summary>It is made before any manager, by the first state of the start-up.</summary>
    public static UIPanelLoading? Instance => Services.TryGet<UIPanelLoading>(out var panel) ? panel : null;

    public Text TextMessage { get; } = new() { Style = Theme.Name, Color = Theme.InkGlassText };

    public void SetFillAmount(float amount) => _imageFill.Jump(amount);

    public void SetText(string text) => TextMessage.Value = text;

    protected override void Draw(SKCanvas canvas) => canvas.DrawColor(Theme.InkGlass);
}
