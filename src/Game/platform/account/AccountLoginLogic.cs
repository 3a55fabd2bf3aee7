/*
 * Starts the account service, chooses the profile, begins sign-ins and passes the service's events
 * on to the game. InitializeAsync comes first: only when the service reports ready are the last
 * login type loaded and the session events hooked up. Login then sets the profile and hands over
 * to the provider's method. Results arrive through the static events, while Guard keeps exceptions
 * out of the returned tasks. The last login type and the profile are also written to the
 * preferences, so the next start goes on from them.
 */
namespace SlimeFarm;

/// <summary>Signs the player in to the account service, as a guest or through an outside provider, and tells what comes of it.</summary>
public static partial class AccountLoginLogic
{
    const string LastLoginTypeKey = "LastLoginType", ProfileKey = "EngineAuthProfile";
    /// <summary>
    /// Two profiles keep two session tokens apart, so signing in through a provider does not
    /// overwrite the guest's.
    /// </summary>
    const string GuestProfile = "default", NotGuestProfile = "NotGuest";
    const float InitializeRetrySeconds = 3;

    public static event Action? OnInitializedSuccess;

    /// <summary>With the player's id.</summary>
    public static event Action<string>? OnSignIn;

    /// <summary>
    /// The failure is null when a sign-in with Google Play Games or Game Center is refused, so
    /// handlers must allow for that.
    /// </summary>
    public static event Action<AccountFailure?>? OnSignFailed;

    public static event Action? OnSignOut;

    public static event Action? OnSignExpired;

    /// <summary>
    /// Changes through SaveLastLoginType, LoadLastLoginType and Reset; only the first also writes
    /// the preferences.
    /// </summary>
    public static ELoginType LastLoginType { get; private set; }

    public static bool IsLinkedAccount { get; set; }

    public static bool IsAuthorized => Account.IsAuthorized;

    static IAccountService Account => Services.Get<IAccountService>();

    static Preferences Preferences => Services.Get<Preferences>();

    /// <summary>The callback runs when the service is ready, however many attempts that takes.</summary>
    public static Task InitializeAsync(Action? onInitializedSuccess) => Guard("Starting the account service", () =>
    {
        // Kept so that InitializedFailed can pass the same callback to the next attempt.
        OnInitializedSuccess = onInitializedSuccess;
        // Every retry comes through here again. Without the removals the handlers would pile up,
        // and one failure would start several retries.
        Account.Initialized -= InitializedSuccess;
        Account.Initialized += InitializedSuccess;
        Account.InitializeFailed -= InitializedFailed;
        Account.InitializeFailed += InitializedFailed;
        // Starts in the profile last used, or in the guest's when none is stored.
        return Account.InitializeAsync(Preferences.GetText(ProfileKey, GuestProfile));
    });

    public static Task AutoPlatformLogin() => Login(ELoginType.GooglePlayGames);

    public static Task Login(ELoginType type) => Guard("Signing in", () =>
    {
        // The profile must be set before signing in, as it decides which session is resumed.
        // CachedUser matches neither branch and stays in the current one.
        if (type == ELoginType.Guest)
            UseProfile(GuestProfile);
        else if (type is ELoginType.EngineAccount or ELoginType.GooglePlayGames or ELoginType.Apple or ELoginType.GameCenter)
            UseProfile(NotGuestProfile);
        if (type == ELoginType.Apple)
            LoginToApple(SignInWithAppleAsync);
        // EngineAccount gets only its credential here, and SignInWithEngineAccount has to follow.
        // Apple was started above and runs on by itself, so its arm is the completed task.
        return type switch
        {
            ELoginType.Guest => SignInAnonymouslyAsync(),
            ELoginType.EngineAccount => SignInEngineAccountAsync(),
            ELoginType.GooglePlayGames => LoginGoogle(),
            ELoginType.GameCenter => LoginToGameCenter(SignInWithAppleGameCenterAsync),
            ELoginType.CachedUser => SignInCachedUserAsync(),
            _ => Task.CompletedTask,
        };
    });

    public static string GetPlayerId() => Account is { IsAuthorized: true, IsSignedIn: true } ? Account.PlayerId : "";

    /// <summary>Only a Google or an Apple identity counts, not those of their game services.</summary>
    public static async Task<bool> IsLinked()
    {
        try
        {
            var identities = await Account.GetIdentitiesAsync();
            // The id must not be empty either: Apple with "x" counts, Apple with "" or
            // GooglePlayGames with "x" does not.
            return identities.Any(static identity => identity is { Key: ELoginType.GoogleSignin or ELoginType.Apple, Value.Length: > 0 });
        }
        catch (Exception e)
        {
            Log.Exception(e, "Asking for the player's identities");
            // A question that fails counts as not linked.
            return false;
        }
    }

    public static void SaveLastLoginType(ELoginType type)
    {
        LastLoginType = type;
        Preferences.Set(LastLoginTypeKey, (int)type);
        Preferences.Save();
    }

    public static void LoadLastLoginType() => LastLoginType = (ELoginType)Preferences.GetInt(LastLoginTypeKey);

    /// <summary>
    /// Forgets the subscribers and the state in memory; the preferences and the service's session
    /// stay as they are.
    /// </summary>
    internal static void Reset()
    {
        (OnInitializedSuccess, OnSignIn, OnSignFailed, OnSignOut, OnSignExpired) = (null, null, null, null, null);
        (OnLinkSuccess, OnLinkFailed, OnUnlinkSuccess, OnUnlinkFailed, _onSwitchAccountComplete) = (null, null, null, null, null);
        (OnSuccessCodeLinkSigninSuccess, OnSuccessCodeLinkSigninFailed, CodeLinkCancellationTokenSource) = (null, null, null);
        (LastLoginType, IsLinkedAccount, _engineAccount) = (ELoginType.Guest, false, null);
    }

    /// <summary>What the work throws is logged, and the task completes all the same.</summary>
    static async Task Guard(string doing, Func<Task> work)
    {
        try
        {
            // The call itself is inside the try, so work that throws before returning a task is
            // caught as well.
            await work();
        }
        catch (Exception e)
        {
            Log.Exception(e, doing);
        }
    }

    /// <summary>Answers how a call failed, null when it did not. Without <paramref name="doing"/> the log hears nothing.</summary>
    static async Task<AccountFailure?> Try(Func<Task> call, string? doing = null)
    {
        try
        {
            // Only an AccountFailure becomes an answer; any other exception goes on to the caller,
            // often a Guard or a Forget.
            await call();
            return null;
        }
        catch (AccountFailure failure)
        {
            if (doing != null)
                Log.Exception(failure, doing);
            return failure;
        }
    }

    static void UseProfile(string profile)
    {
        if (Preferences.GetText(ProfileKey) != profile)
            Preferences.Set(ProfileKey, profile);
        // Stored before the switch, so the next InitializeAsync opens the same profile.
        Preferences.Save();
        Account.SwitchProfile(profile);
    }

    static void InitializedSuccess()
    {
        // Both steps come before the callback: it can read LastLoginType, and a sign-in that it
        // starts at once is already listened to.
        LoadLastLoginType();
        SetupEvents();
        OnInitializedSuccess?.Invoke();
    }

    /// <summary>
    /// Tries again after each failure, without a limit. OnInitializedSuccess is read when the delay
    /// is over, so a callback set meanwhile is the one used.
    /// </summary>
    static void InitializedFailed(Exception error) =>
        Clocks.Real.After(InitializeRetrySeconds, () => InitializeAsync(OnInitializedSuccess).Forget("Starting the account service again"));

    static void SetupEvents()
    {
        // Runs after each successful start, so each handler is removed before it is added and
        // hears an event once.
        Account.SignedIn -= OnSignedIn;
        Account.SignedIn += OnSignedIn;
        Account.SignInFailed -= OnSignInFailed;
        Account.SignInFailed += OnSignInFailed;
        Account.SignedOut -= OnSignedOut;
        Account.SignedOut += OnSignedOut;
        Account.Expired -= OnExpired;
        Account.Expired += OnExpired;
    }

    static void OnSignedIn()
    {
        // Raised before the identities are asked for, so a handler may still see the old
        // IsLinkedAccount.
        OnSignIn?.Invoke(Account.PlayerId);
        COSetLinked().Forget("Looking whether the account is linked");
    }

    /// <summary>
    /// IsAuthorized is read after the answer has come, so a player who lost his session meanwhile
    /// is not marked as linked.
    /// </summary>
    static async Task COSetLinked() => IsLinkedAccount = await IsLinked() && Account.IsAuthorized;

    static void OnSignInFailed(AccountFailure? failure) => OnSignFailed?.Invoke(failure);

    static void OnSignedOut() => OnSignOut?.Invoke();

    static void OnExpired()
    {
        Log.Info("Player session could not be refreshed and expired.");
        // With no token there is nothing to resume, and the listeners are told. Otherwise the
        // session is resumed without raising OnSignExpired.
        if (Account.SessionToken == "")
        {
            OnSignExpired?.Invoke();
            return;
        }
        OnSignIn = null; // those who waited for the first sign-in must not take this for another
        SignInCachedUserAsync().Forget("Resuming the session");
    }
}
