namespace SlimeFarm;

/// <summary>One question with its answer.</summary>
public abstract class QuestionMessage
{
    public TaskCompletionSource<bool> tcs = new();
    public string textCancel = "";
    public string textMessage = "";
    public string textOK = "";
    public string textTitle = "";

    /// <summary>There is a button for no.</summary>
    public abstract bool MayCancel { get; }

    /// <summary>A yes cannot be undone.</summary>
    public virtual bool IsFinal => false;

    /// <summary>The player pressed one of the two buttons; the question did not just go away.</summary>
    public bool IsAnswered { get; set; }
}
