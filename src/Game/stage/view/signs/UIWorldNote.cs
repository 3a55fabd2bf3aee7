namespace SlimeFarm;

/// <summary>Words in a light box over a building, before everything else on the farm. Without words there is no box.</summary>
public sealed class UIWorldNote : Component
{
    readonly StageText _words = new() { FontSize = 24, Color = Theme.Ink, EdgeColor = Color.Clear };
    SceneObject _box = null!;
    bool _isShown;

    public string Text
    {
        get => _words.Text;
        set
        {
            _words.Text = value;
            Refresh();
        }
    }

    /// <summary>Hangs a hidden note at a height over a building's foot, for templates.</summary>
    public static UIWorldNote Build(SceneObject thing, float height)
    {
        var place = ScreenSized.Hang(thing, "Note", height);
        var note = new UIWorldNote { _box = new SceneObject("Box", place) };
        note._box.Add(new NoteBox { Words = note._words });
        note._box.Add(note._words);
        note._box.SetActive(false);
        return place.Add(note);
    }

    public void Show(bool show)
    {
        _isShown = show;
        Refresh();
    }

    void Refresh() => _box.SetActive(_isShown && _words.Text.Length > 0);
}
