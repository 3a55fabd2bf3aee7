namespace SlimeFarm;

/// <summary>Asks one question after the other. Only OK answers true; however the box goes away otherwise, the answer is false.</summary>
public sealed class UIPanelMessageBoxPresenter : UIPresenterBase<UIPanelMessageBoxView>
{
    readonly Queue<Message> _messageQueue = new();
    Message? _currentMessage;
    bool _isShowing;

    public UIPanelMessageBoxPresenter()
    {
        View.ButtonOk.Clicked = () => CompleteCurrentMessage(true);
        View.ButtonCancel.Clicked = () => CompleteCurrentMessage(false);
        View.ButtonClose = () => CompleteCurrentMessage(false);
    }

    /// <summary>One question with its answer.</summary>
    public sealed class Message
    {
        public TaskCompletionSource<bool> tcs = new();
        public string textCancel = "";
        public string textMessage = "";
        public string textOK = "";
        public string textTitle = "";
        public EMessageBoxType type;
    }

    public Task<bool> EnqueueMessage(Message message)
    {
        message.tcs = new TaskCompletionSource<bool>();
        _messageQueue.Enqueue(message);
        if (!_isShowing)
            ProcessQueueAsync().Forget("Showing a question");
        return message.tcs.Task;
    }

    protected override void OnHide() => CompleteCurrentMessage(false);

    async Task ProcessQueueAsync()
    {
        _isShowing = true;
        try
        {
            while (_messageQueue.TryDequeue(out _currentMessage))
            {
                View.SetMessage(_currentMessage);
                View.Show();
                await Wait.NextFrame();
                await _currentMessage.tcs.Task;
                View.HideImmediately();
                await Wait.NextFrame();
            }
        }
        finally
        {
            _isShowing = false;
        }
    }

    /// <summary>The first answer counts.</summary>
    void CompleteCurrentMessage(bool result) => _currentMessage?.tcs.TrySetResult(result);
}
