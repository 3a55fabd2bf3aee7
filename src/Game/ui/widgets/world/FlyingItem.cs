namespace SlimeFarm;

/// <summary>Something that was picked up, on its way over the farm to where it is kept.</summary>
public sealed class FlyingItem : Image
{
    const float Seconds = 0.45f, Arc = 90;

    /// <summary>Both places are pixels of the window. It goes by itself when it has arrived.</summary>
    public static void Send(Sprite picture, Vector2 from, Vector2 to)
    {
        var item = Ui.World.Add(new FlyingItem { Sprite = picture, Size = new Vector2(44), Pivot = new Vector2(0.5f) });
        item.MoveToScreen(from);
        var way = Ui.World.FromScreen(to) - Ui.World.FromScreen(from);
        Tween.Value(item, 0f, 1f, Seconds, (flying, part) =>
        {
            flying.Offset = way * part - new Vector2(0, Arc * MathF.Sin(MathF.PI * part));
            flying.Scale = new Vector2(1 - 0.4f * part * part);
        }).Ease(Ease.InOutQuad).Real().OnEnd(item.Remove);
    }
}
