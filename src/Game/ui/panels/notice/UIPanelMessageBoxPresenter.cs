namespace SlimeFarm;

/// <summary>Questions of the game itself; the next one follows at once.</summary>
public sealed class UIPanelMessageBoxPresenter : UIPanelQuestionPresenter<UIPanelMessageBoxView, UIPanelMessageBoxPresenter.Message>
{
    public sealed class Message : QuestionMessage
    {
        public EMessageBoxType type;

        public override bool MayCancel => type != EMessageBoxType.OkOnly;

        public override bool IsFinal => type == EMessageBoxType.Final;
    }

    protected override void Put(Message message) => View.SetMessage(message);

    protected override Task HideView()
    {
        View.HideImmediately();
        return Wait.NextFrame();
    }
}
