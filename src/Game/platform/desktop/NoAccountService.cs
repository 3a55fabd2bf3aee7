/*
 * Stands in for accounts where the platform has none. InitializeAsync succeeds and raises
 * Initialized, so a start-up that waits for it can go on, while sign-in, linking and the other
 * account requests end in a failed task. Signing out and clearing the token do nothing.
 */
namespace SlimeFarm;

/// <summary>A platform without accounts: ready at once, never signed in.</summary>
public sealed class NoAccountService : IAccountService
{
    public event Action? Initialized;

    /// <summary>
    /// The empty accessors discard handlers, because this event and the four after it are never
    /// raised.
    /// </summary>
    public event Action<Exception>? InitializeFailed { add { } remove { } }

    public event Action? SignedIn { add { } remove { } }

    public event Action<AccountFailure>? SignInFailed { add { } remove { } }

    public event Action? SignedOut { add { } remove { } }

    public event Action? Expired { add { } remove { } }

    public bool IsAvailable => false;

    public bool IsSignedIn => false;

    public bool IsAuthorized => false;

    public string Profile { get; private set; } = "";

    public string PlayerId => "";

    public string AccessToken => "";

    public string SessionToken => "";

    public Task InitializeAsync(string profile)
    {
        // The profile is set before the event, so handlers already see the new one; they run
        // before this method returns.
        Profile = profile;
        Initialized?.Invoke();
        return Task.CompletedTask;
    }

    public void SwitchProfile(string profile) => Profile = profile;

    public Task<AccountCredential?> GetCredentialAsync(ELoginType provider) => Refuse<AccountCredential?>();

    /// <summary>
    /// The bool is only a filler, as a Task&lt;T&gt; also passes for a plain Task.
    /// </summary>
    public Task SignInAnonymouslyAsync() => Refuse<bool>();

    public Task SignInAsync(AccountCredential credential) => Refuse<bool>();

    public Task LinkAsync(AccountCredential credential) => Refuse<bool>();

    public Task UnlinkAsync(ELoginType provider) => Refuse<bool>();

    public Task<IReadOnlyDictionary<ELoginType, string>> GetIdentitiesAsync() => Refuse<IReadOnlyDictionary<ELoginType, string>>();

    public Task DeleteAccountAsync() => Refuse<bool>();

    public void SignOut(bool clearSessionToken) { }

    public void ClearSessionToken() { }

    public Task<SignInCodeInfo> GenerateCodeAsync(string identifier) => Refuse<SignInCodeInfo>();

    public Task SignInWithCodeAsync(bool polls, CancellationToken token) => Refuse<bool>();

    /// <summary>
    /// The failure sits in the task, so it surfaces where the caller awaits, not at the call.
    /// </summary>
    static Task<T> Refuse<T>() => Task.FromException<T>(new AccountFailure(0, "not available"));
}
