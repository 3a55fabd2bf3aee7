namespace SlimeFarm;

/// <summary>One line of a story; the picture to which it belongs stays until the next one.</summary>
public readonly record struct StoryLine(string Picture, string Key);

/// <summary>A page of a storybook: a large picture, and below it lines that are written letter by letter.</summary>
public class StoryBook : DialogFrame
{
    const int MostLines = 3;
    const float FadeSeconds = 0.22f;

    readonly StoryPicture _picture = new(), _pictureBefore = new();
    readonly TypedText[] _lines = new TypedText[MostLines];

    public StoryBook()
    {
        Anchors = Anchors.Center;
        var words = new Column { Grow = 1, Height = MostLines * Theme.Dialog.LineHeight };
        for (var i = 0; i < MostLines; i++)
            _lines[i] = words.Add(new TypedText { Style = Theme.Dialog, Color = Theme.Ink, Height = Theme.Dialog.LineHeight });
        Add(new Column
        {
            Anchors = Anchors.Fill, Padding = new Edges(36, 36, 36, 32), Spacing = 26, Align = Align.Stretch,
            Children =
            {
                new Control { Size = StoryPicture.Native, Children = { _pictureBefore, _picture } },
                new Row { Spacing = 24, Align = Align.End, Children = { words, Foot } },
            },
        });
    }

    /// <summary>Room for buttons beside the words.</summary>
    public Row Foot { get; } = new();

    /// <summary>Seconds for a new picture before its line begins.</summary>
    public float LookSeconds { get; init; } = 2;

    /// <summary>Seconds for a line once it stands there.</summary>
    public float ReadSeconds { get; init; } = 0.5f;

    /// <summary>The time by which the story is told.</summary>
    public Clock Clock { get; set; } = Clocks.Real;

    /// <summary>Wipes the words and shows a picture, or none.</summary>
    public void Open(string? picture)
    {
        foreach (var line in _lines)
            line.Type("");
        if (picture == null)
            _picture.Sprite = _pictureBefore.Sprite = null;
        else
            TurnTo(picture);
    }

    /// <summary>Completes when the last line stands there.</summary>
    public async Task Tell(IReadOnlyList<StoryLine> story, CancellationToken token)
    {
        Open(story[0].Picture);
        for (var i = 0; i < story.Count; i++)
        {
            if (TurnTo(story[i].Picture) && i > 0)
                await Clock.Delay(LookSeconds, token);
            var line = _lines[i];
            line.Type(GameLocalization.Get("Story", story[i].Key));
            await Wait.Until(() => !line.IsTyping, token);
            await Clock.Delay(ReadSeconds, token);
        }
    }

    bool TurnTo(string picture)
    {
        if (_picture.Sprite?.Key == picture)
            return false;
        _pictureBefore.Sprite = _picture.Sprite;
        _picture.Sprite = Assets.Sprite(picture);
        _picture.Alpha = 0;
        Tween.Kill(_picture);
        _picture.FadeTo(1, FadeSeconds);
        return true;
    }
}
