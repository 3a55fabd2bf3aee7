namespace SlimeFarm;

/// <summary>The editor of a whole scenery: layers without gaps from the base on, a ground and a frame.</summary>
public sealed partial class UICommonShareBackgroundSetItem : UICommonShareLayerEditor
{
    readonly RowPool<UIShareBackgroundLayerRow> _layerPool;
    List<UIShareBackgroundLayerRow> _rows = [];

    public UICommonShareBackgroundSetItem() : base("SetHint")
    {
        var list = new Column { Spacing = Theme.CardGap, Align = Align.Stretch, Padding = new Edges(2, 2, 2, 24) };
        _layerPool = new RowPool<UIShareBackgroundLayerRow>(list, NewRow);
        Tools.Add(new ScrollPane(list) { Anchors = Anchors.Fill, Margin = new Edges(0, 0, -30, 0) });
    }

    public override IReadOnlyList<UIShareBackgroundLayerRow> Rows => _rows;

    List<UIShareBackgroundLayerRow> Backgrounds => _rows.FindAll(static row => PackSlots.IsBackground(row.BGLayer));

    /// <summary>Begins anew with an empty base, ground and frame.</summary>
    public void SetupLayers() => SetupLayers(PackSlots.Base, slot => AddLayer(slot));

    /// <summary>A slot without pictures, or without its numbers, becomes an empty row.</summary>
    public async Task LoadTextureAsync(SteamSubscribedItemInfo info, BackgroundSetDataUGC content)
    {
        Dictionary<int, List<Texture>> pictures = [];
        foreach (var (slot, names) in content.CustomSpritesName)
            pictures[slot] = await SteamControllerUtil.LoadUGCSpritesAsync(info, names);
        SetupLayers(pictures.Keys.Where(PackSlots.IsBackground).DefaultIfEmpty().Max(), slot => AddLayer(
            slot, pictures.GetValueOrDefault(slot), content.ScrollSpeeds.GetValueOrDefault(slot),
            content.CustomSpriteBorders.GetValueOrDefault(slot)));
    }

    protected override void OnSetup()
    {
        if (_rows.Count == 0)
            SetupLayers();
        else
            LayerPoolSort(); // the language may have changed
    }

    protected override Task LoadTextureAsync(SteamSubscribedItemInfo info, string dataJson) =>
        LoadTextureAsync(info, PackJson.Read<BackgroundSetDataUGC>(dataJson));

    protected override Texture? BuildPreview() => BuildPreviewTexture2D(_rows);

    UIShareBackgroundLayerRow NewRow()
    {
        var row = new UIShareBackgroundLayerRow();
        row.OnLayerAdd += OnLayerAdd;
        row.OnLayerDelete += OnLayerDelete;
        row.OnLayerChanged += OnLayerChanged;
        row.OnImagesChanged += ShowOnFarm;
        return row;
    }

    void SetupLayers(int lastLayer, Action<int> add)
    {
        _layerPool.ReleaseAll();
        foreach (var slot in (int[])[.. Enumerable.Range(0, lastLayer + 1), PackSlots.Ground, PackSlots.Frame])
            add(slot);
        LayerPoolSort();
    }

    void AddLayer(int slot, List<Texture>? pictures = null, float scrollSpeed = 0, Vector4 border = default) =>
        _layerPool.Get().Setup(pictures, slot, scrollSpeed, border);

    /// <summary>Only the foremost layer has the buttons that add and delete one.</summary>
    void LayerPoolSort()
    {
        _rows = [.. _layerPool.Taken.OrderBy(static row => row.BGLayer)];
        var backgrounds = Backgrounds;
        foreach (var row in _rows)
        {
            row.BringToFront();
            row.Name = $"PackRow{row.BGLayer}";
            row.GOLayerMenu.Visible = row == backgrounds[^1];
            if (row.BGLayer == PackSlots.Ground)
                row.SetLayerForGround();
            else if (row.BGLayer == PackSlots.Frame)
                row.SetLayerForFrame();
            else
                row.SetDefaultLayer(backgrounds.Count);
        }
        ShowOnFarm();
    }

    void OnLayerAdd(UIShareBackgroundLayerRow row)
    {
        if (row.BGLayer >= PackSlots.LastLayer || _rows.Count >= PackSlots.Count)
            return;
        Shift(row.BGLayer + 1, PackSlots.LastLayer, 1);
        AddLayer(row.BGLayer + 1);
        LayerPoolSort();
    }

    void OnLayerDelete(UIShareBackgroundLayerRow row)
    {
        if (Backgrounds.Count < 2 || !PackSlots.IsBackground(row.BGLayer))
            return;
        _layerPool.Release(row);
        Shift(row.BGLayer + 1, PackSlots.LastLayer, -1);
        LayerPoolSort();
    }

    /// <summary>The layers between its old and its new slot make room. A row is offered no slots but those of layers.</summary>
    void OnLayerChanged(UIShareBackgroundLayerRow row, int from, int to)
    {
        if (to < from)
            Shift(to, from - 1, 1);
        else
            Shift(from + 1, to, -1);
        row.MoveTo(to);
        LayerPoolSort();
    }

    void Shift(int first, int last, int by)
    {
        foreach (var row in _rows.FindAll(row => row.BGLayer >= first && row.BGLayer <= last))
            row.SetLayer(row.BGLayer + by);
    }
}
