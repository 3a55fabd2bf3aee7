namespace SlimeFarm;

/// <summary>A sheet in the middle of the dimmed screen with something to answer. Derived classes fill in the words.</summary>
public abstract class UIPanelQuestionView : UIViewBase, IUpdate
{
    bool _isFinal;

    protected UIPanelQuestionView()
    {
        Children.Insert(0, new UIComponentDimForMobilePanel());
        Body.Add(new DialogFrame
        {
            Anchors = Anchors.Center, Width = 808, Closed = () => ButtonClose(),
            Children =
            {
                Content.With(content => content.Add(new Column
                {
                    Grow = 1, Spacing = 24, Align = Align.Stretch,
                    Children =
                    {
                        Words,
                        new Row { OwnAlign = Align.End, Spacing = Theme.ButtonGap, Children = { ButtonCancel, ButtonOk } },
                    },
                })),
            },
        });
    }

    public JellyButton ButtonOk { get; } = new() { Name = "Ok", Color = JellyColor.Leaf, MinWidth = 200, Height = 64 };

    public JellyButton ButtonCancel { get; } = new() { Name = "Cancel", MinWidth = 200, Height = 64 };

    /// <summary>What Enter means: OK, but no for what can't be undone.</summary>
    public JellyButton FirstButton => _isFinal ? ButtonCancel : ButtonOk;

    public Action ButtonClose { get; set; } = () => { };

    /// <summary>From left to right: whatever a derived class puts in front, then the words over the buttons.</summary>
    protected Row Content { get; } =
        new() { Anchors = Anchors.Fill, Padding = new Edges(36, 44, 36, 36), Spacing = 32, Align = Align.Stretch };

    protected Column Words { get; } = new() { Grow = 1, Spacing = 24 };

    /// <summary>A click beside the buttons has ended the focus: Enter answers all the same.</summary>
    public void Update()
    {
        if (Ui.Focused == null && FirstButton.IsInReach)
            FirstButton.TakeFocus();
    }

    public void SetQuestion(QuestionMessage message)
    {
        Content.Subject = message;
        _isFinal = message.IsFinal;
        (ButtonOk.Label, ButtonOk.Color) = (message.textOK, _isFinal ? JellyColor.Rose : JellyColor.Leaf);
        ButtonCancel.Label = message.textCancel;
        ButtonCancel.Visible = message.MayCancel;
    }
}
