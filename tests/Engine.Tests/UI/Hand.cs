namespace SlimeFarm.Engine.Tests;

/// <summary>A player's hand on an empty interface: points at window pixels, presses, turns the wheel and types.</summary>
sealed class Hand
{
    public Hand()
    {
        FrameLoop.Reset();
        Screen.Size = Screen.Reference;
        Frame();
    }

    public void Frame(int count = 1)
    {
        for (var i = 0; i < count; i++)
            FrameLoop.Step(0.02f);
    }

    public Hand Point(float x, float y)
    {
        Input.FeedPointer(new Vector2(x, y));
        Frame();
        return this;
    }

    public Hand Press(PointerButton button = PointerButton.Left)
    {
        Input.FeedButton(button, true);
        Frame();
        return this;
    }

    public Hand LetGo(PointerButton button = PointerButton.Left)
    {
        Input.FeedButton(button, false);
        Frame();
        return this;
    }

    public void Click(float x, float y) => Point(x, y).Press().LetGo();

    public void Wheel(float notches)
    {
        Input.FeedWheel(notches);
        Frame(20);
    }

    public void Hit(Key key)
    {
        Input.FeedKey(key, true);
        Frame();
        Input.FeedKey(key, false);
        Frame();
    }

    public void Type(string text, string composition = "")
    {
        Input.FeedText(text);
        Input.FeedComposition(composition);
        Frame();
    }
}
