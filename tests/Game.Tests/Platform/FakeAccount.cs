namespace SlimeFarm.Game.Tests;

/// <summary>An account service that does what it is asked and notes it, unless a test makes it fail or fall silent.</summary>
sealed class FakeAccount : IAccountService
{
    public event Action? Initialized, SignedIn, SignedOut, Expired;

    public event Action<Exception>? InitializeFailed;

    public event Action<AccountFailure>? SignInFailed;

    public List<string> Calls { get; } = [];

    /// <summary>What the providers hand out; one that is missing here is absent.</summary>
    public Dictionary<ELoginType, string?> Tokens { get; } = new() { [ELoginType.GooglePlayGames] = "code" };

    public Dictionary<ELoginType, string> Identities { get; } = [];

    public AccountFailure? Failure { get; set; }

    public int FailingStarts { get; set; }

    public bool ProvidersAreSilent { get; set; }

    /// <summary>Without one, a sign-in by code is refused outright and raises no event.</summary>
    public bool HasCode { get; set; } = true;

    public bool IsAvailable => true;

    public bool IsSignedIn { get; private set; }

    public bool IsAuthorized => IsSignedIn;

    public string Profile { get; private set; } = "";

    public string PlayerId => "player-7";

    public string AccessToken => "secret-access";

    public string SessionToken { get; private set; } = "";

    public void Expire() => Expired?.Invoke();

    public Task InitializeAsync(string profile)
    {
        Profile = profile;
        if (FailingStarts-- > 0)
            InitializeFailed?.Invoke(new IOException());
        else
            Initialized?.Invoke();
        return Task.CompletedTask;
    }

    public void SwitchProfile(string profile) => Profile = profile;

    public Task<AccountCredential?> GetCredentialAsync(ELoginType provider)
    {
        if (ProvidersAreSilent)
            return new TaskCompletionSource<AccountCredential?>().Task;
        if (!Tokens.TryGetValue(provider, out var token))
            throw new AccountFailure(7, "absent");
        return Task.FromResult(token == null ? null : new AccountCredential(provider, token));
    }

    public Task SignInAnonymouslyAsync() => SignIn("sign in");

    public Task SignInAsync(AccountCredential credential) => SignIn($"sign in {credential.Token}");

    public Task LinkAsync(AccountCredential credential) => Note($"link {credential.Token}");

    public Task UnlinkAsync(ELoginType provider) => Note($"unlink {provider}");

    public Task<IReadOnlyDictionary<ELoginType, string>> GetIdentitiesAsync() =>
        Task.FromResult<IReadOnlyDictionary<ELoginType, string>>(Identities);

    public Task DeleteAccountAsync() => Note("delete");

    public void SignOut(bool clearSessionToken)
    {
        Calls.Add($"sign out {clearSessionToken}");
        IsSignedIn = false;
        SignedOut?.Invoke();
    }

    public void ClearSessionToken() => SessionToken = "";

    public async Task<SignInCodeInfo> GenerateCodeAsync(string identifier)
    {
        await Note("make code");
        return new SignInCodeInfo("ABCD", default, identifier);
    }

    public Task SignInWithCodeAsync(bool polls, CancellationToken token) =>
        polls ? Wait.Until(() => false, token)
            : HasCode ? SignIn("sign in by code")
            : throw new AccountFailure(1, "secret code is missing");

    Task Note(string call)
    {
        Calls.Add(call);
        return Failure == null ? Task.CompletedTask : Task.FromException(Failure);
    }

    Task SignIn(string call)
    {
        if (Failure != null)
        {
            SignInFailed?.Invoke(Failure);
            return Note(call);
        }
        (IsSignedIn, SessionToken) = (true, "secret-session");
        SignedIn?.Invoke();
        return Note(call);
    }
}
