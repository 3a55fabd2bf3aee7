/*
 * Drives a focused text field with simulated typing, composed Hangul, clicks and shortcut keys,
 * then checks its Value and whether typing is still on. The constructor adds a field with a
 * MaxLength of 8 to the main UI and clicks inside it, so each test begins with an empty field that
 * already has the focus.
 */
namespace SlimeFarm.Engine.Tests;

[Collection("Loop")]
public sealed class TextFieldTests
{
    readonly Hand _hand = new();
    readonly HeadlessWindow _window;
    readonly TextField _field;

    public TextFieldTests()
    {
        _window = Services.Add(new HeadlessWindow());
        Services.Add<IWindow>(_window);
        _field = Ui.Main.Add(new TextField { Size = new Vector2(300, 50), MaxLength = 8 });
        _hand.Frame();
        _hand.Click(290, 20);
    }

    [Fact]
    public void ASyllableIsComposedBeforeItBelongsToTheText()
    {
        foreach (var composition in new[] { "ㅎ", "하", "한" })
            _hand.Type("", composition);
        Assert.Equal("", _field.Value);

        _hand.Type("한", "ㄱ");
        // The composition ends just before Backspace arrives. If that key also reached the text, 한
        // would be lost.
        Input.FeedComposition("");
        _hand.Hit(Key.Backspace); // takes back the new letter, not the finished syllable

        Assert.Equal("한", _field.Value);
    }

    [Fact]
    public void ClickingElsewhereKeepsTheUnfinishedSyllable()
    {
        _hand.Type("모", "찌");
        Assert.True(_window.IsTyping);

        _hand.Click(800, 800);

        Assert.Equal("모찌", _field.Value);
        Assert.False(_window.IsTyping);
        Assert.False(Ui.IsTyping);
    }

    [Fact]
    public void LettersThatDoNotFitAreNeverCutInHalf()
    {
        // Seven letters leave room for one more char, but the seedling is a surrogate pair of two,
        // so it is left out whole. Of "89" only the 8 fits.
        _hand.Type("seven77🌱");
        Assert.Equal("seven77", _field.Value);
        _hand.Type("89");
        Assert.Equal("seven778", _field.Value);
    }

    [Fact]
    public void SelectionIsReplacedCutAndPasted()
    {
        _hand.Type("Mossy");
        Input.FeedKey(Key.LeftShift, true);
        // Two steps back from the end select "sy". Cutting leaves "Mos", and pasting twice gives
        // "Mos" + "sy" + "sy".
        _hand.Hit(Key.LeftArrow);
        _hand.Hit(Key.LeftArrow);
        Input.FeedKey(Key.LeftShift, false);
        Input.FeedKey(Key.LeftControl, true);
        _hand.Hit(Key.X);
        Assert.Equal("Mos", _field.Value);
        _hand.Hit(Key.V);
        _hand.Hit(Key.V);

        Assert.Equal("Mossysy", _field.Value);
    }

    [Fact]
    public void TheKeyThatEndsEditingIsNotMeantForTheGame()
    {
        Input.FeedKey(Key.Escape, true);
        _hand.Frame();
        // Typing still counts as on in the frame that handles Escape, so game code asking in that
        // frame can ignore the key.
        Assert.True(Ui.IsTyping);
        _hand.Frame();
        Assert.False(Ui.IsTyping);
    }
}
