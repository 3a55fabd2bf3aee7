using static SlimeFarm.BM_WorldHud.ECmdType;

namespace SlimeFarm;

/// <summary>Zoom, width and frame of a farm that lives on the desktop. It stays for a moment after it was last wanted.</summary>
public sealed class FrameModeMenu : Grid
{
    const float StaySeconds = 3;

    /// <summary>The cells are measured in the pixels of the farm's picture.</summary>
    const float UnitsPerPixel = 4;

    readonly Dictionary<BM_WorldHud.ECmdType, IconButton> _buttons = [];
    double _staysUntil;

    public FrameModeMenu()
    {
        (Visible, Columns, Spacing) = (false, 6, new Vector2(8));
        AddButton(ZoomIn, "zoom-in", "Hud.Bigger");
        AddButton(ZoomOut, "zoom-out", "Hud.Smaller");
        AddButton(WidthUp, "plus", "Hud.Wider");
        AddButton(WidthDown, "minus", "Hud.Narrower");
        AddButton(FrameModeOn, "frame", "Hud.FrameOn");
        AddButton(FrameModeOff, "width", "Hud.FrameOff");
    }

    public Action<BM_WorldHud.ECmdType> Chosen { get; set; } = _ => { };

    public Pressable this[BM_WorldHud.ECmdType command] => _buttons[command];

    public void Show() => (Visible, _staysUntil) = (true, Clocks.Real.Now + StaySeconds);

    public void HideWhenDue() => Visible &= Clocks.Real.Now < _staysUntil;

    public void UpdateFrameModeButtons(bool isFrameMode)
    {
        _buttons[WidthUp].Visible = _buttons[WidthDown].Visible = _buttons[FrameModeOff].Visible = isFrameMode;
        _buttons[FrameModeOn].Visible = !isFrameMode;
    }

    /// <summary>The smaller the farm is drawn, the smaller its buttons.</summary>
    public void SetMenuGridLayoutGroup(int pixelPerUnit) =>
        Cell = new Vector2(UnitsPerPixel * OptionWindowSystem.GetIndexByPPU(pixelPerUnit) switch { 2 => 14, 3 => 12, 4 => 8, _ => 16 });

    void AddButton(BM_WorldHud.ECmdType command, string glyph, string name) =>
        _buttons[command] = Add(new IconButton("UI/glyph-" + glyph, 32) { Name = name, Clicked = () => Chosen(command) });
}
