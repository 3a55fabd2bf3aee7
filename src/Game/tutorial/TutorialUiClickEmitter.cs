namespace SlimeFarm;

/// <summary>Tells a running lesson of the press of a control.</summary>
public static class TutorialUiClickEmitter
{
    /// <summary>False, and nothing is told, when the lesson refuses the control.</summary>
    public static bool TryEmit(Control control, TutorialEventType eventType = TutorialEventType.UiClicked)
    {
        if (TutorialGateRouter.Current?.IsAllowed(control) == false)
        {
            UIMessageBroker.Publish(new UIMsgLessonRefused());
            return false;
        }
        TutorialBusRouter.Current?.Publish(new TutorialEvent(eventType, new TutorialUiId(control).Id));
        return true;
    }

    /// <summary>Every press is a click; this button's means something more, a panel that opens for instance.</summary>
    public static void Attach(Pressable button, TutorialEventType eventType) => button.Clicked += () => TryEmit(button, eventType);
}
