namespace SlimeFarm;

/// <summary>Why a call of the account service failed.</summary>
public enum EAccountFailureKind { Request, Authentication, AlreadyLinked }

/// <summary>A failed call of the account service or of an outside provider.</summary>
public sealed class AccountFailure(int code, string message, EAccountFailureKind kind = EAccountFailureKind.Request) : Exception(message)
{
    public int ErrorCode => code;

    public EAccountFailureKind Kind => kind;
}
