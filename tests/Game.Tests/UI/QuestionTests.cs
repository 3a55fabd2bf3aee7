namespace SlimeFarm.Game.Tests.UI;

/// <summary>Questions of the game and of its guide, asked all at once.</summary>
[Collection("Loop")]
public sealed class QuestionTests
{
    readonly ManagerUI _ui;

    public QuestionTests()
    {
        WholeGame.StartWith();
        _ui = Services.Get<ManagerUI>();
    }

    [Theory]
    [InlineData(EUIPanel.MessageBox)]
    [InlineData(EUIPanel.DialogBox)]
    public void EachQuestionWaitsForItsTurnAndGetsItsOwnAnswer(EUIPanel panel)
    {
        using var loop = FrameLoop.Enter();
        var answers = new[] { Ask(panel), Ask(panel), Ask(panel) };
        Pass(1);

        Press("Ok");
        Press("Ok"); // comes too early for the next question
        Assert.Equal([true, null, null], answers.Select(Answer));

        Pass(1);
        _ui.HideUI(panel);
        Pass(1);
        Assert.Equal([true, false, null], answers.Select(Answer));

        _ui.Refresh();
        Assert.Null(Answer(answers[2]));
        Press("Cancel");
        Pass(1);
        Assert.Equal([true, false, false], answers.Select(Answer));
        Assert.False(_ui.IsShow(panel));
    }

    [Theory]
    [InlineData(EUIPanel.MessageBox)]
    [InlineData(EUIPanel.DialogBox)]
    public void EnterMeansOkAlsoAfterAClickBesideTheQuestion(EUIPanel panel)
    {
        using var loop = FrameLoop.Enter();
        var answer = Ask(panel);
        Pass(1);
        Input.FeedPointer(new Vector2(5, 5));
        Input.FeedButton(PointerButton.Left, true);
        Pass(0.1f);
        Input.FeedButton(PointerButton.Left, false);
        Pass(0.1f);
        Assert.Null(Answer(answer));

        Press(Key.Return);
        Assert.True(Answer(answer));
    }

    [Fact]
    public void EnterMeansNoToWhatCannotBeUndone()
    {
        using var loop = FrameLoop.Enter();
        var answer = _ui.Interactions.ShowMessageBox(EMessageBoxType.Final, "?");
        Pass(1);

        Press(Key.Return);
        Assert.False(Answer(answer));
    }

    [Fact]
    public void WhoAnswersWithTheKeyboardGoesOnWhereHeWas()
    {
        using var loop = FrameLoop.Enter();
        var button = Ui.Main.Add(new JellyButton("?") { Clicked = static () => { } });
        Press(Key.Tab);
        var before = Ui.Focused;
        var answer = Ask(EUIPanel.DialogBox);
        Pass(1);
        Press(Key.Return);
        Pass(1);
        Assert.True(Answer(answer));
        Assert.NotNull(before);
        Assert.Same(before, Ui.Focused);
        button.Remove();
    }

    [Fact]
    public void EnterAfterEnterIsNoAnswer()
    {
        using var loop = FrameLoop.Enter();
        Task<bool>[]? answers = null;
        var button = Ui.Main.Add(new JellyButton("?")
        {
            Clicked = () => answers ??= [Ask(EUIPanel.DialogBox), Ask(EUIPanel.DialogBox)],
        });
        button.Focus();
        PressOften();
        Assert.Equal([null, null], answers!.Select(Answer));

        Pass(0.5f);
        PressOften();
        Assert.Equal([true, null], answers!.Select(Answer));
        button.Remove();

        static void PressOften()
        {
            for (var presses = 0; presses < 5; presses++)
                Press(Key.Return);
        }
    }

    [Fact]
    public void ANewNoticeStaysItsFullTime()
    {
        _ui.Interactions.ShowNotiBox("One");
        Pass(2.9f);
        _ui.Interactions.ShowNotiBox("Two");
        Pass(2.9f);
        Assert.True(_ui.IsShow(EUIPanel.NotiBox));
        Pass(0.5f);
        Assert.False(_ui.IsShow(EUIPanel.NotiBox));
    }

    Task<bool> Ask(EUIPanel panel) => panel == EUIPanel.MessageBox
        ? _ui.Interactions.ShowMessageBox(EMessageBoxType.OkCancel, "?")
        : _ui.TryGetPresenter<UIPanelDialogBoxPresenter>(panel, out var box) ? box.EnqueueMessage(new() { textMessage = "?" }) : null!;

    static bool? Answer(Task<bool> task) => task.IsCompleted ? task.Result : null;

    static void Press(string button) => (Ui.Find(button) as Pressable)?.Click();

    static void Press(Key key)
    {
        Input.FeedKey(key, true);
        Pass(0.1f);
        Input.FeedKey(key, false);
        Pass(0.1f);
    }

    static void Pass(float seconds)
    {
        for (var time = 0f; time < seconds; time += 0.05f)
            FrameLoop.Step(0.05f);
    }
}
