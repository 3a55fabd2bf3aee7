namespace SlimeFarm;

/// <summary>One question with its answer.</summary>
public class QuestionMessage
{
    public TaskCompletionSource<bool> tcs = new();
    public string textCancel = "";
    public string textMessage = "";
    public string textOK = "";
    public string textTitle = "";
    public EMessageBoxType type;
}
