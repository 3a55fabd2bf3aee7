namespace SlimeFarm;

/// <summary>The guide asks something, with the face that fits.</summary>
public sealed class UIPanelDialogBoxView : UIPanelQuestionView
{
    readonly Text _textMessage = new() { Name = "Message", Style = Theme.Dialog, Color = Theme.Ink };
    readonly UINpcPortraitImage _npcPortraitImage = new() { OwnAlign = Align.Start };

    public UIPanelDialogBoxView()
    {
        Words.Padding = new Edges(0, 16, 0, 0);
        Words.Add(_textMessage);
        Content.Children.Insert(0, _npcPortraitImage);
    }

    public void Refresh(UIPanelDialogBoxPresenter.Message message)
    {
        _textMessage.Value = message.textMessage;
        _npcPortraitImage.Type = message.npcPortraitType;
    }
}

/// <summary>Questions of the guide; she takes a breath before the next one.</summary>
public sealed class UIPanelDialogBoxPresenter : UIPanelQuestionPresenter<UIPanelDialogBoxView, UIPanelDialogBoxPresenter.Message>
{
    const float Breath = 0.1f;

    public sealed class Message : QuestionMessage
    {
        public EDialogBoxType type;
        public UINpcPortraitImage.EType npcPortraitType = UINpcPortraitImage.EType.Normal;

        public override bool MayCancel => type == EDialogBoxType.OkCancel;
    }

    protected override void Put(Message message) => View.Refresh(message);

    protected override async Task HideView()
    {
        View.Hide();
        await Wait.Until(() => !View.Visible);
        await Clocks.Real.Delay(Breath);
    }
}
