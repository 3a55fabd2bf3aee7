/*
 * Ties a guest's account to an outside identity, unties it, deletes the account or leaves it for
 * another. Linking has two halves: a provider's credential is fetched first, then Link hands it to
 * the service, records the new state and raises the result. LinkServiceByType and Unlink overwrite
 * their events, so the latest caller replaces the earlier ones. LastLoginType steers both: it must
 * be Guest to link, and it names the provider to unlink. Leaving an account ends in SwitchProfile,
 * run directly or by the sign-out event.
 */
namespace SlimeFarm;

// The identity behind the player: linking and unlinking it, deleting the account, leaving it for another.
public static partial class AccountLoginLogic
{
    /// <summary>The failure code of a link whose provider gave no credential; all others are the service's.</summary>
    public const int NoAuthCode = -10;

    /// <summary>
    /// SwitchAccount deletes these. The profile key is not among them, since SwitchProfile sets it
    /// anew.
    /// </summary>
    static readonly string[] KeysOfAccount =
        ["LAST_SELECTED_PLAYERID", "LAST_SELECTED_PLAYERID_V2", "SELECTED_SERVER_ID", "SELECTED_SERVER_ID_V2", LastLoginTypeKey];

    /// <summary>
    /// Kept in a field because SwitchProfile may run later, as a handler of an event that carries
    /// no arguments.
    /// </summary>
    static Action? _onSwitchAccountComplete;

    public static event Action<ELoginType>? OnLinkSuccess;

    public static event Action<ELoginType, int>? OnLinkFailed;

    public static event Action<ELoginType>? OnUnlinkSuccess;

    public static event Action<ELoginType>? OnUnlinkFailed;

    /// <summary>Only a guest can be linked; for anybody else nothing happens.</summary>
    public static Task LinkServiceByType(ELoginType loginType, Action<ELoginType>? onLinkSuccess, Action<ELoginType, int>? onLinkFailed)
    {
        (OnLinkSuccess, OnLinkFailed) = (onLinkSuccess, onLinkFailed);
        // The handlers are replaced before this test, so a caller who is turned away here still
        // displaces the earlier ones and hears neither result.
        if (LastLoginType != ELoginType.Guest)
            return Task.CompletedTask;
        // LoginToApple returns at once and the switch below has no arm for Apple, so the returned
        // task completes before the Apple link is decided; only the events tell the outcome.
        if (loginType == ELoginType.Apple)
            LoginToApple(LinkWithAppleAsync);
        return Guard("Linking the account", () => loginType switch
        {
            ELoginType.EngineAccount => LinkFetched(loginType, FetchEngineAccountToken(), LinkWithEngineAccountAsync),
            ELoginType.GooglePlayGames => LinkFetched(loginType, FetchGoogleCode(), LinkWithGooglePlayGamesAsync),
            ELoginType.GameCenter => LoginToGameCenter(LinkWithAppleGameCenterAsync),
            _ => Task.CompletedTask,
        });
    }

    public static Task LinkWithEngineAccountAsync(string accessToken) => Link(new AccountCredential(ELoginType.EngineAccount, accessToken));

    public static Task LinkWithGooglePlayGamesAsync(string authCode) => Link(new AccountCredential(ELoginType.GooglePlayGames, authCode));

    public static Task LinkWithAppleAsync(string idToken) => Link(new AccountCredential(ELoginType.Apple, idToken));

    public static Task LinkWithAppleGameCenterAsync(
        string signature, string teamPlayerId, string publicKeyUrl, string salt, ulong timestamp) =>
        Link(GameCenterIdentity(signature, teamPlayerId, publicKeyUrl, salt, timestamp));

    /// <summary>Unlinks the identity of the last sign-in.</summary>
    public static void Unlink(Action<ELoginType>? onSuccess, Action<ELoginType>? onFailed)
    {
        (OnUnlinkSuccess, OnUnlinkFailed) = (onSuccess, onFailed);
        // A guest or an engine account falls to the last arm: nothing is unlinked and neither
        // event is raised.
        var unlinking = LastLoginType switch
        {
            ELoginType.GooglePlayGames => UnlinkGoogleAsync(),
            ELoginType.Apple => UnlinkAppleAsync(),
            ELoginType.GameCenter => UnlinkAppleGameCenterAsync(),
            _ => Task.CompletedTask,
        };
        unlinking.Forget("Unlinking the account");
    }

    public static Task UnlinkGoogleAsync() => UnlinkFrom(ELoginType.GooglePlayGames);

    public static Task UnlinkAppleAsync() => UnlinkFrom(ELoginType.Apple);

    public static Task UnlinkAppleGameCenterAsync() => UnlinkFrom(ELoginType.GameCenter);

    /// <summary>The callback runs only when the account is gone.</summary>
    public static void DeleteAccount(Action? onComplete)
    {
        Delete().Forget("Deleting the account");

        async Task Delete()
        {
            // A failure leaves the local function here, before the callback, and ends up in the
            // task given to Forget.
            await Account.DeleteAccountAsync();
            onComplete?.Invoke();
        }
    }

    public static void SignOut(bool clearSessionToken) => Account.SignOut(clearSessionToken);

    /// <summary>A guest keeps his session: it is his only way back to his account.</summary>
    public static void SwitchAccount(Action? onComplete)
    {
        // Must be set before anything below, because SwitchProfile reads it and may run within
        // this very call.
        _onSwitchAccountComplete = onComplete;
        foreach (var key in KeysOfAccount)
            Preferences.Delete(key);
        Preferences.Save();
        // Without a session there is no sign-out to wait for, so the switch is made directly.
        if (!Account.IsSignedIn)
        {
            SwitchProfile();
            return;
        }
        // Removing the handler first keeps it subscribed once; after two calls in a row, one
        // sign-out would otherwise run the callback twice.
        OnSignOut -= SwitchProfile;
        OnSignOut += SwitchProfile;
        // Under NotGuestProfile the token is cleared; under GuestProfile the argument is false and
        // the token stays.
        SignOut(clearSessionToken: Account.Profile == NotGuestProfile);
    }

    static void SwitchProfile()
    {
        // The handler serves one sign-out only. Left in place, it would change the profile at
        // every later one.
        OnSignOut -= SwitchProfile;
        // The profile changes before the token is cleared, because a session token belongs to the
        // current profile: in the other order the guest's would be lost.
        UseProfile(NotGuestProfile);
        Account.ClearSessionToken();
        _onSwitchAccountComplete?.Invoke();
    }

    static async Task<string> FetchEngineAccountToken()
    {
        // Guard swallows an error in there and the old credential is dropped first, so a failed
        // sign-in gives an empty token, which LinkFetched reports as NoAuthCode.
        await SignInEngineAccountAsync();
        return _engineAccount?.Token ?? "";
    }

    static async Task LinkFetched(ELoginType type, Task<string> fetching, Func<string, Task> link)
    {
        // For Google an empty code has already raised OnSignFailed inside FetchGoogleCode; the
        // link's own event follows here.
        if (await fetching is { Length: > 0 } token)
            await link(token);
        else
            OnLinkFailed?.Invoke(type, NoAuthCode);
    }

    /// <summary>The game services' own sign-in runs unasked at every start, so its steps stay out of the log.</summary>
    static bool IsLogged(ELoginType type) => type != ELoginType.GooglePlayGames;

    static async Task Link(AccountCredential credential)
    {
        var type = credential.Provider;
        // No text is given to Try, so it logs nothing itself and TellLinkFailure words the failure
        // instead. Exceptions other than AccountFailure pass on to the caller.
        if (await Try(() => Account.LinkAsync(credential)) is { } failure)
        {
            if (IsLogged(type))
                TellLinkFailure(failure);
            OnLinkFailed?.Invoke(type, failure.ErrorCode);
            return;
        }
        if (IsLogged(type))
            Log.Info("Link is successful.");
        // An engine account leaves LastLoginType as it was, so a guest who links one still counts
        // as a guest for LinkServiceByType.
        if (type != ELoginType.EngineAccount)
            SaveLastLoginType(type);
        // State is set before the event, so its handlers already read the new values.
        IsLinkedAccount = true;
        OnLinkSuccess?.Invoke(type);
    }

    static void TellLinkFailure(AccountFailure failure)
    {
        if (failure.Kind == EAccountFailureKind.AlreadyLinked)
            Log.Error("This user is already linked with another account. Log in instead.");
        else
            Log.Exception(failure, "Linking the account");
    }

    static async Task UnlinkFrom(ELoginType type)
    {
        if (await Try(() => Account.UnlinkAsync(type), IsLogged(type) ? "Unlinking the account" : null) != null)
        {
            OnUnlinkFailed?.Invoke(type);
            return;
        }
        if (IsLogged(type))
            Log.Info("Unlink is successful.");
        // Being a guest again is what lets LinkServiceByType accept the player once more. The
        // session and the profile are not touched.
        SaveLastLoginType(ELoginType.Guest);
        IsLinkedAccount = false;
        OnUnlinkSuccess?.Invoke(type);
    }
}
