namespace SlimeFarm;

/// <summary>What a tooltip says; either text may be empty.</summary>
public sealed record Tip(string Title, string Description = "");

/// <summary>Shows every <see cref="Tip"/> in the one tooltip. Richer tips come with their own class.</summary>
public class TipBox() : TipHost(new Tooltip())
{
    const float LonelyWidth = 230;

    protected new Tooltip Box => (Tooltip)base.Box;

    /// <summary>A description alone makes a narrow box.</summary>
    protected override bool Fill(object tip)
    {
        if (tip is not Tip { } text || text.Title + text.Description == "")
            return false;
        Box.Set(text.Title, text.Description);
        Box.MaxWidth = text.Title == "" ? LonelyWidth + Box.Padding.Sum.X : Tooltip.Widest;
        return true;
    }
}
