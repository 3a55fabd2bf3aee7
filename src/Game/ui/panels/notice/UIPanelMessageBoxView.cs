namespace SlimeFarm;

/// <summary>A question in the middle of the dimmed screen.</summary>
public sealed class UIPanelMessageBoxView : UIViewBase
{
    readonly Text _textTitle = new() { Style = Theme.Name, Color = Theme.Ink };
    readonly Text _textMessage = new() { Style = Theme.Dialog, Color = Theme.Ink, MaxWidth = 700 };

    public UIPanelMessageBoxView()
    {
        Children.Insert(0, new Dim());
        Body.Add(new DialogFrame
        {
            Anchors = Anchors.Center, Width = 808, Closed = () => ButtonClose(),
            Children =
            {
                new Column
                {
                    Anchors = Anchors.Fill, Padding = new Edges(44, 40), Spacing = 24,
                    Children =
                    {
                        _textTitle,
                        _textMessage,
                        new Row { OwnAlign = Align.End, Spacing = Theme.ButtonGap, Children = { ButtonCancel, ButtonOk } },
                    },
                },
            },
        });
    }

    public JellyButton ButtonOk { get; } = new() { Name = "Ok", Color = JellyColor.Leaf, MinWidth = 170, Height = 64 };

    public JellyButton ButtonCancel { get; } = new() { Name = "Cancel", MinWidth = 170, Height = 64 };

    public Action ButtonClose { get; set; } = () => { };

    public void SetMessage(UIPanelMessageBoxPresenter.Message message)
    {
        (_textTitle.Value, _textTitle.Visible) = (message.textTitle, message.textTitle != "");
        _textMessage.Value = message.textMessage;
        ButtonOk.Label = message.textOK;
        ButtonCancel.Label = message.textCancel;
        ButtonCancel.Visible = message.type == EMessageBoxType.OkCancel;
    }
}
