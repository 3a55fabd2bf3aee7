/*
 * Lets the player load pictures for one slot of a scenery, type their drift speed and ask for
 * another slot. Loaded files pass through Begin and Take, which fits their size to the slot, and
 * end in Append; Setup calls Append directly, so its pictures keep their size. A choice in the
 * dropdown is only reported: BGLayer changes when SetLayer is called, which MoveTo also does. The
 * speed lives as text in the input field and is parsed whenever it is asked for.
 */
using System.Globalization;

namespace SlimeFarm;

/// <summary>
/// One slot of a scenery in an editor: its pictures and how fast they drift. About the other rows it only tells its owner.
/// </summary>
public sealed class UIShareBackgroundLayerRow : UIComponentBase
{
    const float StripHeight = 64;

    readonly Dropdown _layer = new() { Name = "PackLayer", Size = new Vector2(190, 52) };
    readonly InputField _speed = new() { Name = "PackSpeed", Size = new Vector2(104, 52), Inset = 14, MaxLength = 8 };
    readonly PackButton _load = PackButton.Small("ChoosePictures", "UI/glyph-picture");
    readonly PackButton _drop = PackButton.Small("DropPictures", "UI/glyph-delete");
    readonly SlotImage _image = new();
    readonly PanelText _empty = PackText.Hint("NoPicture"), _speedLabel = PackText.Hint("Speed");
    readonly Text _size = new() { Style = Theme.Body, Color = Theme.SoftInk, MaxLines = 1 };
    readonly Text _count = new() { Style = Theme.Body, Color = Theme.SoftInk };
    readonly PictureImport _import;
    /// <summary>
    /// Belongs to the first picture; GetSpriteBorder hands it out.
    /// </summary>
    Vector4 _border;

    public UIShareBackgroundLayerRow()
    {
        _import = new PictureImport(this);
        _empty.Anchors = Anchors.Center;
        var strip = new RoundedView { Grow = 1, Height = StripHeight, Children = { _empty, _image } };
        Children.Add(new Card { Anchors = Anchors.Fill });
        Children.Add(new Column
        {
            Anchors = Anchors.Fill, Padding = 14, Spacing = 10, Align = Align.Stretch,
            Children =
            {
                NewLine(_layer, new Control { Grow = 1 }, _speedLabel, _speed, GOLayerMenu),
                NewLine(strip, new Column { Align = Align.End, Children = { _size, _count } }, _drop, _load),
            },
        });
        GOLayerMenu.Add(PackButton.Small("DeleteLayer", "UI/glyph-minus")).Clicked = () => OnLayerDelete?.Invoke(this);
        GOLayerMenu.Add(PackButton.Small("AddLayer", "UI/glyph-plus")).Clicked = () => OnLayerAdd?.Invoke(this);
        _load.Clicked = () => LoadImages().Forget("Importing pictures");
        _drop.Clicked = DropImages;
        // BGLayer still holds the old slot here, which makes it the "from" of the event.
        _layer.Changed = slot => OnLayerChanged?.Invoke(this, BGLayer, slot);
        // While typing only the drift follows. The text is tidied on submitting or leaving the
        // field, so a half-typed "-" or "0." is not rewritten under the player's hands.
        _speed.Changed = _ => ShowSpeed();
        _speed.Submitted = _ => TidySpeed();
        _speed.Deselected = TidySpeed;
        // Needs the controls and handlers above. Nobody can listen to the row's events yet, so
        // this first round reaches no one.
        Setup(null, PackSlots.Base, 0);
    }

    public event Action<UIShareBackgroundLayerRow>? OnLayerAdd, OnLayerDelete;

    /// <summary>The player wants it in another slot: from which, to which. The owner decides.</summary>
    public event Action<UIShareBackgroundLayerRow, int, int>? OnLayerChanged;

    public event Action? OnImagesChanged;

    /// <summary>The buttons that add and delete layers.</summary>
    public Row GOLayerMenu { get; } = new() { Spacing = 8 };

    /// <summary>In the order in which they came.</summary>
    public List<Texture> BGTextures { get; } = [];

    /// <summary>The one that a farm shows.</summary>
    public Sprite? FirstSprite { get; private set; }

    public int BGLayer { get; private set; }

    /// <summary>Picture widths a second.</summary>
    public float BGScrollSpeed => ReadSpeed() ?? 0;

    public void SetLayer(int layer)
    {
        // BGLayer is assigned before the dropdown. Should the dropdown report this change, from
        // and to are the same slot.
        _layer.Value = BGLayer = layer;
        _speed.Visible = _speedLabel.Visible = PackSlots.Drifts(layer);
        ShowSpeed();
    }

    /// <summary>It may be moved among so many layers.</summary>
    public void SetDefaultLayer(int maxLayer) => Offer(maxLayer, isSelectable: true);

    public void SetLayerForGround() => Fix(PackSlots.Ground);

    public void SetLayerForFrame() => Fix(PackSlots.Frame);

    public void SetLayerForSingle() => Offer(PackSlots.Count, isSelectable: true);

    /// <summary>Begins anew, with or without pictures.</summary>
    public void Setup(IEnumerable<Texture>? pictures, int layer, float scrollSpeed, Vector4 border = default)
    {
        // The slot comes first because Append scales by it, and the old pictures go before the new
        // ones because Append knows the first by a count of 1. Three pictures raise
        // OnImagesChanged four times: once for the dropping and once for each.
        SetLayer(layer);
        DropImages();
        // BGScrollSpeed is read back from this text, so the dot must not depend on the player's
        // language, and decimals beyond the fourth are lost: 2 becomes "2.0", 0.123456 becomes
        // "0.1235".
        _speed.Value = scrollSpeed.ToString("0.0###", CultureInfo.InvariantCulture);
        ShowSpeed();
        foreach (var picture in pictures ?? [])
            Append(picture, border);
    }

    /// <summary>Of the first picture, which is the one that is drawn; zero while none is shown.</summary>
    public Vector4 GetSpriteBorder() => _image.Visible ? _border : default;

    /// <summary>Takes another slot. What was shown as ground or frame, or would be now, no longer fits and is put out of sight.</summary>
    public void MoveTo(int layer)
    {
        // Only the drawing is hidden; BGTextures and FirstSprite stay. While it is hidden
        // GetSpriteBorder gives zero.
        if (!PackSlots.IsBackground(BGLayer) || !PackSlots.IsBackground(layer))
            _image.Visible = false;
        SetLayer(layer);
    }

    static Row NewLine(params ReadOnlySpan<Control> controls)
    {
        var line = new Row { Spacing = 8, Align = Align.Center };
        foreach (var control in controls)
            line.Add(control);
        return line;
    }

    /// <summary>
    /// Counts from 0, so 3 offers the slots 0, 1 and 2.
    /// </summary>
    void Offer(int slots, bool isSelectable) =>
        (_layer.Options, _layer.Enabled) = ([.. Enumerable.Range(0, slots).Select(PackText.OfSlot)], isSelectable);

    void Fix(int slot)
    {
        // The full list of options comes first, so that the fixed slot has an entry to be shown
        // by.
        Offer(PackSlots.Count, isSelectable: false);
        SetLayer(slot);
    }

    /// <summary>
    /// Null for text that is no finite number, which BGScrollSpeed turns into 0. A number beyond
    /// the limits is pulled back to the nearer one, in either direction.
    /// </summary>
    float? ReadSpeed() =>
        float.TryParse(_speed.Value, NumberStyles.Float, CultureInfo.InvariantCulture, out var speed) && float.IsFinite(speed)
            ? Math.Clamp(speed, -PackLimits.Speed, PackLimits.Speed)
            : null;

    /// <summary>
    /// A slot that does not drift is drawn still, though BGScrollSpeed goes on giving what the
    /// field says.
    /// </summary>
    void ShowSpeed() => _image.Speed = PackSlots.Drifts(BGLayer) ? BGScrollSpeed : 0;

    void TidySpeed()
    {
        // A number out of range is replaced by the limit it was held to; text that is no number
        // stays as typed.
        if (ReadSpeed() is { } speed)
            _speed.Value = speed.ToString(CultureInfo.InvariantCulture);
    }

    void DropImages()
    {
        BGTextures.Clear();
        FirstSprite = null;
        _image.Visible = _drop.Visible = false;
        _empty.Visible = true;
        _size.Value = _count.Value = "";
        OnImagesChanged?.Invoke();
    }

    Task LoadImages() => _import.Run("SteamUGCUpload.SelectImage", many: true, Begin, Take);

    void Begin(int files)
    {
        // Comes first because it also blanks the count and hides the button that are set next.
        DropImages();
        (_count.Value, _drop.Visible) = ($"{files}/{files}", true);
    }

    void Take(Texture picture, string path)
    {
        picture.Name = PictureImport.NameOf("bgitem_", path);
        // Base, ground and frame are brought to sizes of their own; a ground picture 40 high
        // becomes 16 high, a frame 20 high becomes 32. Other slots keep the size they came with,
        // and a misfit there is left for the editor's check to refuse.
        var (width, height) = BGLayer switch
        {
            PackSlots.Base => (picture.ToNearestPowerOfTwoInRange(64, 512), picture.ClampToMultiple(64, 64, PackSlots.TallestBase)),
            PackSlots.Ground => (picture.ToNearestPowerOfTwoInRange(16, 64), Math.Clamp(picture.Height, 4, 16)),
            PackSlots.Frame => (picture.ToNearestPowerOfTwoInRange(32, 256), Math.Clamp(picture.Height, 32, 64)),
            _ => (picture.Width, picture.Height),
        };
        if (width != picture.Width || height != picture.Height)
        {
            picture = picture.ResizeTexture(width, height);
            var size = new TextArgs { ["targetW"] = width, ["targetH"] = height };
            _import.Tell(GameLocalization.GetDefault("SteamUGC.AutoImageModify", size));
            Log.Info($"[LoadImage] Resized image to {width}x{height} ({path})");
        }
        // Worked out after the resizing, so that the border belongs to the pixels that are kept.
        Append(picture, BGLayer == PackSlots.Frame ? picture.CalculateDynamicBorderFromCenter() : default);
    }

    void Append(Texture picture, Vector4 border)
    {
        BGTextures.Add(picture);
        var sprite = picture.ToSprite(border);
        // Later pictures leave the first sprite and its border alone.
        if (BGTextures.Count == 1)
            (FirstSprite, _border) = (sprite, border);
        // Outside the frame slot a picture is enlarged at most twice and shrunk to the height of
        // the strip: 16 high is drawn at 2, 64 at 1 and 128 at 0.5.
        _image.Show(sprite, BGLayer, BGLayer == PackSlots.Frame ? 1.5f : Math.Min(2, StripHeight / picture.Height));
        (_size.Value, _drop.Visible, _empty.Visible) = (PackText.OfSizes(BGTextures), true, false);
        OnImagesChanged?.Invoke();
    }
}
