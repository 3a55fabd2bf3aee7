namespace SlimeFarm;

/// <summary>Asks one question after the other. Only OK answers true; however the panel goes away otherwise, the answer is false.</summary>
public abstract class UIPanelQuestionPresenter<TView, TMessage> : UIPresenterBase<TView>, IAsksPlayer
    where TView : UIPanelQuestionView, new()
    where TMessage : QuestionMessage
{
    readonly Queue<TMessage> _messageQueue = new();
    TMessage? _currentMessage;
    bool _isShowing;

    protected UIPanelQuestionPresenter()
    {
        View.ButtonOk.Clicked = () => Answer(true);
        View.ButtonCancel.Clicked = () => Answer(false);
        View.ButtonClose = () => CompleteCurrentMessage(false);
    }

    public Task<bool> EnqueueMessage(TMessage message)
    {
        message.tcs = new TaskCompletionSource<bool>();
        _messageQueue.Enqueue(message);
        if (!_isShowing)
            ProcessQueueAsync().Forget("Showing a question");
        return message.tcs.Task;
    }

    public void AnswerAllNo()
    {
        while (_messageQueue.TryDequeue(out var waiting))
            waiting.tcs.TrySetResult(false);
        CompleteCurrentMessage(false);
    }

    protected override void OnHide() => CompleteCurrentMessage(false);

    protected abstract void Put(TMessage message);

    /// <summary>Completes when the view is gone and the next question may come.</summary>
    protected abstract Task HideView();

    async Task ProcessQueueAsync()
    {
        _isShowing = true;
        while (_messageQueue.TryDequeue(out _currentMessage))
        {
            try
            {
                await Ask(_currentMessage);
            }
            catch (Exception e)
            {
                Log.Exception(e, "A question failed");
                CompleteCurrentMessage(false);
                View.HideImmediately();
            }
        }
        _isShowing = false;
    }

    async Task Ask(TMessage message)
    {
        View.SetQuestion(message);
        Put(message);
        View.Show();
        View.FirstButton.TakeFocus();
        await Wait.NextFrame();
        await message.tcs.Task;
        await HideView();
    }

    void Answer(bool result)
    {
        _currentMessage?.IsAnswered = true;
        CompleteCurrentMessage(result);
    }

    /// <summary>The first answer counts.</summary>
    void CompleteCurrentMessage(bool result) => _currentMessage?.tcs.TrySetResult(result);
}
