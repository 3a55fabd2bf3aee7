namespace SlimeFarm.Playtest;

/// <summary>
/// Reads what stands there and clicks what the finger shows; one who uses keys presses Enter and never touches the pointer.
/// </summary>
public sealed class Pupil(Player player, float readingSpeed, string pictures, bool usesKeys = false)
{
    /// <summary>Seconds that a hand needs to get somewhere.</summary>
    const float Way = 0.5f;

    /// <summary>Whoever has seen nothing happen tries again after so many seconds.</summary>
    const float Doubt = 2.5f;

    static readonly string[] Answers = ["StoryNext", "Ok", "Close"];

    string _read = "";
    TutorialTarget _seen;
    int _pictures;

    static ManagerUI Panels => Services.Get<ManagerUI>();

    static UIPanelTutorialFingerView? Finger =>
        Panels.TryGetView<UIPanelTutorialFingerView>(EUIPanel.TutorialFinger, out var view) && view.IsShow ? view : null;

    /// <summary>What the guide speaks of now.</summary>
    public static TutorialTarget? Target => Finger?.Target;

    /// <summary>The lessons are over, and nothing stands in the way.</summary>
    public bool IsTaught => Farms.IsPlaying() && Record.IsCompleteAll() && !Panels.IsShow(EUIPanel.DialogBox);

    static GameStageDataPlayer_Tutorial Record => Farms.Current.Data.Player.Context.Tutorial;

    /// <summary>What the guide says now.</summary>
    public string Words => Finger?.Target == null ? "" : Finger.Words;

    public string Describe() => $"{Record.CurrentRunnerId}: {Words}";

    /// <summary>Does what is due, or waits a moment.</summary>
    public void Act()
    {
        if (Finger is { Target: { } target, Words: var words })
            Follow(words, target);
        else if (Answers.Select(Ui.Find).FirstOrDefault(static button => button is { IsTouchable: true }) is { } button)
            Answer(button);
        else if (Services.Get<ManagerCursor>().CursorInteraction.Target is StageActor_Slime)
            player.Press(Key.Escape); // the strip says so to whoever has lifted the guest
        else
            player.Wait(0.2f);
    }

    void Follow(string words, TutorialTarget target)
    {
        player.Wait(0.5f);
        if (words != _read || target != _seen)
            Shoot();
        _seen = target;
        Read(words);
        if (Finger is not { Target: { } now, IsTapping: true } || now != target || Finger.Words != words)
            return;
        player.Wait(Way);
        if (!now.IsThere)
            return;
        if (!usesKeys)
            player.Click(now.Touch);
        else if (Finger?.Target == now)
            Confirm(now);
        player.WaitUntil(() => Finger?.Words != words || Finger.Target != target, Doubt);
    }

    void Answer(Control button)
    {
        Shoot();
        if (float.IsFinite(readingSpeed))
            player.Wait(button.Name == "StoryNext" ? 6 : 2);
        player.Wait(Way);
        if (usesKeys)
            player.Press(Key.Return);
        else
            player.Click(button.ToScreen(button.Size / 2));
        player.Wait(0.6f);
    }

    /// <summary>After a click the ring is gone, but Enter must still do what the finger shows.</summary>
    void Confirm(TutorialTarget target)
    {
        if (Ui.UsesKeys && !Services.Get<ManagerCursor>().IsWorking && !Keys.IsAt(target))
            throw new PlaytestException($"the focus is not where the finger points at '{Describe()}'");
        player.Press(Key.Return);
    }

    void Read(string words)
    {
        if (words == _read)
            return;
        _read = words;
        player.Wait(words.Length / readingSpeed);
    }

    void Shoot()
    {
        if (pictures.Length > 0)
            player.ShootAtRest(Path.Combine(pictures, $"{_pictures++:00}.png"));
    }
}
