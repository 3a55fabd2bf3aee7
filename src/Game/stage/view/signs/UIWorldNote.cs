namespace SlimeFarm;

/// <summary>Words on ink glass over a building, before everything else on the farm. Without words there is no glass.</summary>
public sealed class UIWorldNote : Component
{
    readonly StageText _words = new() { FontSize = 24, EdgeColor = Color.Clear };
    TextBackgroundSpriteFitter _box = null!;

    /// <summary>It is only set in letters when it is seen: most notes count down for hours without anybody pointing at them.</summary>
    public string Text
    {
        get;
        set
        {
            field = value;
            Refresh();
        }
    } = "";

    public bool IsShown { get; private set; }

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
        IsShown = show;
        Refresh();
    }

    void Refresh()
    {
        var isSeen = IsShown && Text.Length > 0;
        if (isSeen && _words.Text != Text)
            _box.SetText(Text);
        _box.Object.SetActive(isSeen);
    }
}
