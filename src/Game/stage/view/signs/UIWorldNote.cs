namespace SlimeFarm;

/// <summary>Words in a light box over a building, before everything else on the farm. Without words there is no box.</summary>
public sealed class UIWorldNote : Component
{
    readonly StageText _words = new() { FontSize = 24, Color = Theme.Ink, EdgeColor = Color.Clear };
    TextBackgroundSpriteFitter _box = null!;
    bool _isShown;

    public string Text
    {
        get => _words.Text;
        set
        {
            if (value == _words.Text)
                return;
            _box.SetText(value);
            Refresh();
        }
    }

    /// <summary>Hangs a hidden note at a height over a building's foot, for templates.</summary>
    public static UIWorldNote Build(SceneObject thing, float height)
    {
        var place = ScreenSized.Hang(thing, "Note", height);
        var (note, box) = (new UIWorldNote(), new SceneObject("Box", place));
        note._box = box.Add(new TextBackgroundSpriteFitter { Words = note._words });
        box.Add(note._words);
        box.SetActive(false);
        return place.Add(note);
    }

    public void Show(bool show)
    {
        _isShown = show;
        Refresh();
    }

    void Refresh() => _box.Object.SetActive(_isShown && _words.Text.Length > 0);
}
