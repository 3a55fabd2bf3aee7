namespace SlimeFarm.Engine;

/// <summary>A text that appears letter by letter, in real time.</summary>
public class TypedText : Text, IUpdate
{
    double _startedAt;

    public float LettersPerSecond { get; set; } = 30;

    public bool IsTyping { get; private set; }

    /// <summary>All letters are there, typed or shown at once.</summary>
    public Action? Finished { get; set; }

    public void Type(string value)
    {
        Value = value;
        ShownLetters = 0;
        IsTyping = true;
        _startedAt = Clocks.Real.Now;
    }

    /// <summary>The player does not want to wait.</summary>
    public void ShowAll()
    {
        if (!IsTyping)
            return;
        IsTyping = false;
        ShownLetters = int.MaxValue;
        Finished?.Invoke();
    }

    void IUpdate.Update()
    {
        if (!IsTyping)
            return;
        ShownLetters = (int)((Clocks.Real.Now - _startedAt) * LettersPerSecond);
        if (ShownLetters >= Layout.LetterCount)
            ShowAll();
    }
}
