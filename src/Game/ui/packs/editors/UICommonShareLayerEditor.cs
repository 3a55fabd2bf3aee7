/*
 * Turns the rows of a scenery editor into the contents of a pack and refuses pictures that break
 * its limits. A derived editor supplies the rows and draws the preview. Update passes the drift
 * speed of the rows to the small farm, while ShowOnFarm decides which sprite a slot shows there.
 * BuildPictures fills Contents by slot and CheckPictures judges what it finds there, so the
 * building has to come first.
 */
namespace SlimeFarm;

/// <summary>What the two editors of scenery have in common: their pictures come in rows, one for each slot.</summary>
public abstract class UICommonShareLayerEditor : UICommonShareEditor, IUpdate
{
    const string SizeKey = "Image size must be 16x16 ~ 512x512.", GroundSizeKey = "Image size must be 16x4 ~ 256x16.";

    /// <summary>Besides its pictures a pack holds its preview and two records.</summary>
    const int MostPictures = PackLimits.Files - 3;

    readonly FarmPreview _farm = new(PreviewSize);

    protected UICommonShareLayerEditor(string hint)
    {
        Preview.Add(new HintedPreview(_farm, PackText.Hint(hint), PackText.Hint("FrameHint")));
    }

    /// <summary>By their slots.</summary>
    public abstract IReadOnlyList<UIShareBackgroundLayerRow> Rows { get; }

    public void Update()
    {
        for (var i = 0; i < Rows.Count; i++)
            _farm.SetSpeed(Rows[i].BGLayer, Rows[i].BGScrollSpeed);
    }

    /// <summary>
    /// A slot without a row gets null.
    /// </summary>
    protected void ShowOnFarm() => _farm.Show(slot => Rows.FirstOrDefault(row => row.BGLayer == slot)?.FirstSprite);

    protected abstract Texture? BuildPreview();

    protected override void BuildPictures()
    {
        (Contents.DecorationFrame, Contents.GemPrice) = (1, 0);
        // With no row, or no picture in the first one, the price stays at 0 and the fields below
        // are not touched.
        if (Rows is not [{ BGTextures.Count: > 0 }, ..])
            return;
        Contents.PreviewTexture2D = BuildPreview();
        Contents.GemPrice = PackLimits.BackgroundPrice * Rows.Count;
        Contents.BackgroundItemTexture2D = BySlot(static row => row.BGTextures);
        Contents.BackgroundItemAnimationFrame = BySlot(static _ => 1);
        Contents.BackgroundItemScrollSpeed = BySlot(static row => row.BGScrollSpeed);
        Contents.BackgroundItemTexture2DBorder = BySlot(static row => row.GetSpriteBorder());
    }

    /// <summary>Every picture is held to what a pack may hold, not only the one that makes the preview.</summary>
    protected override Refusal? CheckPictures()
    {
        if (Contents.BackgroundItemTexture2D is not { Count: > 0 } slots)
            return new Refusal("Please load a background image first.", "No background image found.");
        if (Contents.PreviewTexture2D == null)
            return Refusal.NoPreview;
        foreach (var (slot, pictures) in slots)
        {
            // The first misfit ends the check. Its slot is named only when the pack has several.
            if (pictures.Find(picture => !PackLimits.FitsSlot(slot, picture.Size)) is { } misfit)
                return RefuseSize(slot, misfit) with { Where = slots.Count > 1 ? PackText.OfSlot(slot) + ": " : "" };
        }
        // Max would throw on an empty list, but the first check has made sure of at least one
        // slot.
        var counts = slots.Values.Select(static pictures => pictures.Count).ToArray();
        return counts.Max() > PackLimits.Frames || counts.Sum() > MostPictures ? Refusal.TooMany : null;
    }

    Refusal RefuseSize(int slot, Texture picture)
    {
        var which = Rows.Count > 1 ? $" {picture.Width}x{picture.Height}" : "";
        // The longer side is judged first, so a picture both too wide and too low is only called
        // too large.
        if (Math.Max(picture.Width, picture.Height) > PackLimits.Side)
            return new Refusal(SizeKey, "Image size must be 512x512 or smaller." + which);
        return slot == PackSlots.Ground
            ? new Refusal(GroundSizeKey, "Image size must be 16x4 or larger.")
            : new Refusal(SizeKey, "Image size must be 16x16 or larger.");
    }

    /// <summary>
    /// ToDictionary throws on a repeated key, so no two rows may have the same slot.
    /// </summary>
    Dictionary<int, T> BySlot<T>(Func<UIShareBackgroundLayerRow, T> value) => Rows.ToDictionary(static row => row.BGLayer, value);
}
