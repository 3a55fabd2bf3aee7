namespace SlimeFarm;

/// <summary>What something costs, in gems. It warns when the player has too few.</summary>
public sealed class Price : Row
{
    readonly Text _text;

    public Price(float size = 28)
    {
        Align = Align.Center;
        Spacing = size * 0.3f;
        Children.Add(new Image("UI/gem") { Size = new Vector2(size * 1.14f) });
        _text = Add(new Text { Style = new TextStyle(size, FontWeight.ExtraBold) });
    }

    /// <summary>It floats over the farm instead of standing on a card.</summary>
    public bool IsOnGlass { get; init; }

    public void Set(int gems, int owned = int.MaxValue)
    {
        _text.Value = NumberUtils.ToWithComma(gems);
        _text.Color = (owned < gems, IsOnGlass) switch
        {
            (true, true) => GameColors.Text.Alert,
            (true, false) => Theme.Alert,
            (false, true) => Theme.White,
            _ => Theme.Price,
        };
    }

    /// <summary>For what cannot be had now anyway.</summary>
    public void SetFlat(int gems)
    {
        _text.Value = NumberUtils.ToWithComma(gems);
        _text.Color = Theme.FlatText;
    }
}
