namespace SlimeFarm;

/// <summary>What the pages of options are made of.</summary>
public static class OptionLines
{
    const float LabelWidth = 210, LineHeight = 68;

    public static Column Group(params Control[] lines) =>
        new Column { Grow = 1, Align = Align.Stretch }.With(group => Array.ForEach(lines, line => group.Add(line)));

    public static PanelText Heading(string key) => new(key, Theme.Name) { Height = 50 };

    public static Control Gap() => new() { Height = 24 };

    public static Row Line(string label, params Control[] controls) =>
        Line([new PanelText(label, Theme.Notice, Theme.SoftInk) { Width = LabelWidth }, .. controls]);

    public static Row Line(params Control[] controls) =>
        new Row { Height = LineHeight, Spacing = Theme.ButtonGap, Align = Align.Center }
            .With(line => Array.ForEach(controls, control => line.Add(control)));

    /// <summary>For an option that works, but changes nothing in a game that fills its window: no player is to see it.</summary>
    public static T Dormant<T>(T option) where T : Control => option.With(static control => control.Visible = false);
}
