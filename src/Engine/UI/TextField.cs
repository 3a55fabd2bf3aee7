using SkiaSharp;

namespace SlimeFarm.Engine;

/// <summary>One line of text that the player edits: caret, selection, clipboard, and syllables that are still being composed.</summary>
public class TextField : Pressable
{
    const double BlinkSeconds = 0.53;

    static readonly SKPaint Paint = new() { IsAntialias = true };

    string _value = "";
    string _composition = "";
    bool _isComposing;
    TextLayout? _layout;
    TextStyle _style = new(25);
    int _caret;
    int _anchor;
    float _shift;
    double _changedAt;

    public Action<string>? Changed { get; set; }

    /// <summary>Enter was pressed.</summary>
    public Action<string>? Submitted { get; set; }

    public Action? Selected { get; set; }

    public Action? Deselected { get; set; }

    /// <summary>In UTF-16 units.</summary>
    public int MaxLength { get; set; } = 100;

    public TextStyle Style
    {
        get => _style;
        set => Change(ref _style, value);
    }

    /// <summary>Room between the edges and the text.</summary>
    public float Inset { get; set; }

    public Color Color { get; set; } = Color.Black;

    public Color SelectionColor { get; set; } = new(0.6f, 0.8f, 1);

    /// <summary>Setting it tells nobody; the caret goes to the end.</summary>
    public string Value
    {
        get => _value;
        set => Put(value, value.Length);
    }

    public bool IsEditing => Ui.Focused == this;

    (int Start, int End) Selection => (Math.Min(_caret, _anchor), Math.Max(_caret, _anchor));

    protected internal override bool HoldsPointer => true;

    protected internal override bool RepeatsKeys => true;

    public void SelectAll() => (_anchor, _caret) = (0, _value.Length);

    /// <summary>Takes what was typed since the last frame; called before the frame's keys.</summary>
    internal void Type()
    {
        var typed = Input.TypedText;
        // the key that ended a composition without leaving a text was meant for the composition
        _isComposing = Input.Composition != "" || _composition != "" && typed == "";
        SetComposition(Input.Composition);
        if (typed != "")
            Insert(typed);
    }

    protected internal override void OnFocused()
    {
        _changedAt = Clocks.Real.Now;
        if (Services.TryGet<IWindow>(out var window))
            window.SetTextInput((new(ScreenBounds.Left, ScreenBounds.Top), new(ScreenBounds.Width, ScreenBounds.Height)));
        Selected?.Invoke();
    }

    /// <summary>A syllable that was still being composed belongs to the text: clicking "OK" must not cut a name short.</summary>
    protected internal override void OnFocusLost()
    {
        var unfinished = _composition;
        SetComposition("");
        if (unfinished != "")
            Insert(unfinished);
        _anchor = _caret;
        if (Services.TryGet<IWindow>(out var window))
            window.SetTextInput(null);
        Deselected?.Invoke();
    }

    protected override void OnPress(Vector2 point)
    {
        UiKeyboard.Focus(this, show: false);
        _caret = _anchor = CharacterAt(point);
        _changedAt = Clocks.Real.Now;
    }

    protected internal override void OnPressMove(Vector2 point) => _caret = CharacterAt(point);

    protected internal override bool OnKey(Key key)
    {
        if (_isComposing)
            return true;
        var shift = Input.IsHeld(Key.LeftShift) || Input.IsHeld(Key.RightShift);
        if (Input.IsHeld(Key.LeftControl) || Input.IsHeld(Key.RightControl) || Input.IsHeld(Key.LeftMeta))
            return OnCommand(key);
        switch (key)
        {
            case Key.LeftArrow:
                MoveCaret(_caret != _anchor && !shift ? Selection.Start : Before(_caret), shift);
                return true;
            case Key.RightArrow:
                MoveCaret(_caret != _anchor && !shift ? Selection.End : After(_caret), shift);
                return true;
            case Key.Home or Key.UpArrow:
                MoveCaret(0, shift);
                return true;
            case Key.End or Key.DownArrow:
                MoveCaret(_value.Length, shift);
                return true;
            case Key.Backspace:
                Delete(Before(_caret));
                return true;
            case Key.Delete:
                Delete(After(_caret));
                return true;
            case Key.Return or Key.KeypadEnter:
                Submitted?.Invoke(_value);
                return true;
            case Key.Escape:
                UiKeyboard.Focus(null, UiKeyboard.ShowsFocus);
                return false; // it closes the window of the field as well
            default:
                return key != Key.Tab;
        }
    }

    protected override Vector2 MeasureContent(float maxWidth) => new(200, _style.LineHeight + 2 * Inset);

    protected override void Draw(SKCanvas canvas)
    {
        var (start, end) = Selection;
        var caret = _caret + _composition.Length;
        _layout ??= TextLayout.Create(_value.Insert(start, _composition), _style, rich: false);
        KeepCaretInView(_layout.CaretAt(caret));
        var top = (Size.Y - _style.LineHeight) / 2;
        canvas.Save();
        canvas.ClipRect(new SKRect(Inset - 2, 0, Size.X - Inset + 2, Size.Y));
        canvas.Translate(Inset - _shift, top);
        if (IsEditing && start != end)
            Mark(canvas, start, end, 0, SelectionColor);
        if (_composition != "")
            Mark(canvas, start, start + _composition.Length, _style.LineHeight - 4, Color);
        Paint.ColorF = Color;
        _layout.Draw(canvas, 0, 0, Paint);
        if (IsEditing && (Clocks.Real.Now - _changedAt) % (2 * BlinkSeconds) < BlinkSeconds)
            canvas.DrawRect(_layout.CaretAt(caret), _style.LineHeight * 0.12f, 3, _style.LineHeight * 0.76f, Paint);
        canvas.Restore();
    }

    void Mark(SKCanvas canvas, int start, int end, float top, Color color)
    {
        Paint.ColorF = color;
        canvas.DrawRect(new SKRect(_layout!.CaretAt(start), top, _layout.CaretAt(end), _style.LineHeight), Paint);
    }

    void KeepCaretInView(float caret)
    {
        var room = Size.X - 2 * Inset;
        _shift = Math.Clamp(_shift, Math.Max(0, caret + 3 - room), Math.Max(0, caret));
        if (!IsEditing || _layout!.Size.X + 3 <= room) // a text is read from its beginning
            _shift = 0;
    }

    bool OnCommand(Key key)
    {
        if (key == Key.A)
            SelectAll();
        if (key is Key.C or Key.X or Key.V && Services.TryGet<IWindow>(out var window))
            UseClipboard(key, window);
        return true;
    }

    void UseClipboard(Key key, IWindow window)
    {
        if (key == Key.V)
        {
            Insert(window.Clipboard);
            return;
        }
        var (start, end) = Selection;
        if (start == end)
            return;
        window.Clipboard = _value[start..end];
        if (key == Key.X)
            Insert("");
    }

    /// <summary>Replaces the selection; what is too long is cut, never within a letter.</summary>
    void Insert(string text)
    {
        text = string.Concat(text.Where(static c => !char.IsControl(c)));
        var (start, end) = Selection;
        var room = Math.Max(0, MaxLength - (_value.Length - (end - start)));
        if (text.Length > room)
            text = text[..(room > 0 && char.IsHighSurrogate(text[room - 1]) ? room - 1 : room)];
        Edit(_value.Remove(start, end - start).Insert(start, text), start + text.Length);
    }

    void Delete(int to)
    {
        if (_caret == _anchor)
            _anchor = to;
        Insert("");
    }

    void Edit(string value, int caret)
    {
        var isNew = value != _value;
        Put(value, caret);
        if (isNew)
            Changed?.Invoke(_value);
    }

    void Put(string value, int caret)
    {
        _value = value;
        _caret = _anchor = caret;
        _changedAt = Clocks.Real.Now;
        ForgetLayout();
    }

    void SetComposition(string composition)
    {
        if (composition == _composition)
            return;
        _composition = composition;
        ForgetLayout();
    }

    void ForgetLayout()
    {
        _layout?.Dispose();
        _layout = null;
    }

    void MoveCaret(int to, bool select)
    {
        _caret = to;
        if (!select)
            _anchor = to;
        _changedAt = Clocks.Real.Now;
    }

    int CharacterAt(Vector2 point) => _layout?.CharacterAt(point.X - Inset + _shift, _value.Length) ?? _value.Length;

    int Before(int at) => Math.Max(0, at - (at > 1 && char.IsLowSurrogate(_value[at - 1]) ? 2 : 1));

    int After(int at) => Math.Min(_value.Length, at + (at < _value.Length && char.IsHighSurrogate(_value[at]) ? 2 : 1));
}
