namespace SlimeFarm;

/// <summary>Lets a panel say in one expression what it is made of.</summary>
public static class ControlExtensions
{
    /// <summary>Does something with the control and goes on with it.</summary>
    public static T With<T>(this T control, Action<T> change) where T : Control
    {
        change(control);
        return control;
    }
}
