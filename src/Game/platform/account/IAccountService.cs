namespace SlimeFarm;

/// <summary>
/// The cloud authentication service and the outside providers. Calls fail with an <see cref="AccountFailure"/>; events are raised on the
/// main loop.
/// </summary>
public interface IAccountService
{
    event Action? Initialized;

    event Action<Exception>? InitializeFailed;

    event Action? SignedIn;

    event Action<AccountFailure>? SignInFailed;

    event Action? SignedOut;

    event Action? Expired;

    bool IsAvailable { get; }

    bool IsSignedIn { get; }

    bool IsAuthorized { get; }

    string Profile { get; }

    string PlayerId { get; }

    string AccessToken { get; }

    /// <summary>Of the current profile, empty without one. The service keeps it in a safe place of its own.</summary>
    string SessionToken { get; }

    Task InitializeAsync(string profile);

    void SwitchProfile(string profile);

    /// <summary>
    /// Starts an outside provider's client if need be and lets the player prove himself to it; a code is always a fresh one. Fails when the
    /// provider is absent or reports an error; null when it answers with nothing usable.
    /// </summary>
    Task<AccountCredential?> GetCredentialAsync(ELoginType provider);

    /// <summary>Resumes the profile's session when it has one.</summary>
    Task SignInAnonymouslyAsync();

    Task SignInAsync(AccountCredential credential);

    Task LinkAsync(AccountCredential credential);

    Task UnlinkAsync(ELoginType provider);

    /// <summary>The player's id at each provider that he is linked with.</summary>
    Task<IReadOnlyDictionary<ELoginType, string>> GetIdentitiesAsync();

    Task DeleteAccountAsync();

    void SignOut(bool clearSessionToken);

    void ClearSessionToken();

    Task<SignInCodeInfo> GenerateCodeAsync(string identifier);

    /// <summary>Signs in with the last generated code; when it polls, it waits for the other device's confirmation.</summary>
    Task SignInWithCodeAsync(bool polls, CancellationToken token);
}
