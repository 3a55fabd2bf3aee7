namespace SlimeFarm;

/// <summary>A question of the game itself.</summary>
public sealed class UIPanelMessageBoxView : UIPanelQuestionView
{
    readonly Text _textTitle = new() { Style = Theme.Name, Color = Theme.Ink };
    readonly Text _textMessage = new() { Name = "Message", Style = Theme.Dialog, Color = Theme.Ink };

    public UIPanelMessageBoxView()
    {
        Content.Padding = new Edges(44, 40, 36, 36);
        Words.Add(_textTitle);
        Words.Add(_textMessage);
    }

    public void SetMessage(UIPanelMessageBoxPresenter.Message message)
    {
        (_textTitle.Value, _textTitle.Visible) = (message.textTitle, message.textTitle != "");
        _textMessage.Value = message.textMessage;
    }
}
