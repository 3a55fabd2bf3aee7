/*
 * Gets a credential from a provider and signs the player in with it. Fetch does the provider's
 * half and SignIn, for most of them, the service's; a successful sign-in records its provider as
 * the last login type. LoginToApple and LoginToGameCenter take the second half as a callback, so
 * the same fetch serves both signing in and linking. The engine account's halves are called
 * separately and meet in _engineAccount, so SignInEngineAccountAsync has to finish before
 * SignInWithEngineAccount. Failures that are to be told to listeners go through OnSignInFailed.
 */
using System.Buffers.Text;
using System.Text;
using System.Text.Json;

namespace SlimeFarm;

// The way of each provider to a sign-in.
public static partial class AccountLoginLogic
{
    /// <summary>
    /// Fail hands these to the listeners of OnSignFailed as the ErrorCode. NoUsableToken covers
    /// both a missing Google code and an Apple token without a subject.
    /// </summary>
    const int AppleError = 102, NoAppleCredential = 103, NoUsableToken = 104, GuestRefused = 105, GuestRequestFailed = 106;

    /// <summary>
    /// Written by SignInEngineAccountAsync, read for signing in and for linking; null after an
    /// attempt that failed.
    /// </summary>
    static AccountCredential? _engineAccount;

    public static async Task SignInAnonymouslyAsync()
    {
        // Kind picks the code: Request gives GuestRequestFailed, anything else GuestRefused. The
        // service's message travels in the failure, as nothing is logged here.
        if (await Try(Account.SignInAnonymouslyAsync) is { } failure)
            Fail(failure.Kind == EAccountFailureKind.Request ? GuestRequestFailed : GuestRefused,
                "Anonymous Login Failed. " + failure.Message);
        else
            SaveLastLoginType(ELoginType.Guest);
    }

    public static async Task SignInCachedUserAsync()
    {
        // The same call as a guest's, since it resumes the profile's session, but the last login
        // type is left alone so that the real provider stays remembered. Try logs every
        // AccountFailure; those not of kind Request get a second line with their code.
        if (await Try(Account.SignInAnonymouslyAsync, "Resuming the session") is { Kind: not EAccountFailureKind.Request } failure)
            Log.Error($"ErrorCode={failure.ErrorCode}, Message={failure.Message}");
    }

    /// <summary>Only the provider's half, in the browser; <see cref="SignInWithEngineAccount"/> is the other.</summary>
    public static Task SignInEngineAccountAsync() => Guard("Signing in to the player account", async () =>
    {
        _engineAccount = null; // whoever backs out of the browser must not go on as the one who was there before
        _engineAccount = await Account.GetCredentialAsync(ELoginType.EngineAccount);
    });

    public static Task SignInWithEngineAccount() => SignIn(_engineAccount ?? new AccountCredential(ELoginType.EngineAccount, ""));

    /// <param name="onComplete">Hears whether the player is signed in, and the code.</param>
    public static async Task LoginGoogle(Action<bool, string>? onComplete = null)
    {
        var code = await FetchGoogleCode();
        // An empty code stops before the service is asked, and FetchGoogleCode has already
        // reported it. The callback then hears false and an empty code; after a refusal by the
        // service it hears false and the code that was used.
        var isSignedIn = code != "" && await SignInWithGooglePlayGamesAsync(code);
        onComplete?.Invoke(isSignedIn, code);
    }

    public static async Task<bool> SignInWithGooglePlayGamesAsync(string code)
    {
        // A refusal is not logged; listeners get a null failure and the caller gets false.
        var failure = await Try(() => Account.SignInAsync(new AccountCredential(ELoginType.GooglePlayGames, code)));
        if (failure == null)
            SaveLastLoginType(ELoginType.GooglePlayGames);
        else
            OnSignInFailed(null);
        return failure == null;
    }

    /// <summary>Returns at once; the identity token goes to the callback when the player has proved himself.</summary>
    public static void LoginToApple(Func<string, Task> onToken) => COLoginToApple(onToken).Forget("Signing in with Apple");

    public static Task SignInWithAppleAsync(string idToken) => SignIn(new AccountCredential(ELoginType.Apple, idToken));

    /// <summary>Where there is no Game Center, the callback never runs.</summary>
    public static async Task LoginToGameCenter(Func<string, string, string, string, ulong, Task> onIdentity)
    {
        // The pattern needs a credential, so a failed fetch and a null answer end alike: no
        // callback, no log line, no event.
        if (await Fetch(ELoginType.GameCenter) is ({ } identity, _))
            await onIdentity(identity.Token, identity.TeamPlayerId, identity.PublicKeyUrl, identity.Salt, identity.Timestamp);
    }

    public static async Task SignInWithAppleGameCenterAsync(
        string signature, string teamPlayerId, string publicKeyUrl, string salt, ulong timestamp)
    {
        // SignIn logs a refusal but raises nothing, so the event is raised here.
        if (!await SignIn(GameCenterIdentity(signature, teamPlayerId, publicKeyUrl, salt, timestamp)))
            OnSignInFailed(null);
    }

    /// <summary>Nobody has checked the token's signature: its claims only tell whether it is worth sending.</summary>
    public static (string Subject, string TransferSubject) ParseAppleIdTokenClaims(string idToken)
    {
        // At least two parts between dots are needed and the second is taken: "a.b.c" gives "b",
        // while "abc" has no payload and yields two empty strings.
        if (idToken.Split('.') is not [_, var payload, ..])
        {
            Log.Error("유효하지 않은 JWT 형식입니다.");
            return ("", "");
        }
        try
        {
            // Text that is not base64url throws the FormatException caught below. Text that
            // decodes to something other than JSON gets past here and gives empty claims.
            var claims = Encoding.UTF8.GetString(Base64Url.DecodeFromChars(payload));
            return (ExtractJsonStringValue(claims, "sub"), ExtractJsonStringValue(claims, "transfer_sub"));
        }
        catch (FormatException e)
        {
            Log.Exception(e, "Reading an identity token");
            return ("", "");
        }
    }

    /// <summary>Empty for anything but a text member of the object itself.</summary>
    public static string ExtractJsonStringValue(string json, string key)
    {
        try
        {
            // With {"sub":"a1"}, the key "sub" gives "a1" and "aud" gives an empty string.
            // Malformed JSON takes the catch below to the same answer.
            return JsonTexts.Parse(json)?.GetValueOrDefault(key) ?? "";
        }
        catch (Exception e) when (e is JsonException or InvalidOperationException)
        {
            return "";
        }
    }

    /// <summary>
    /// The signature travels as the credential's Token, which is also where LoginToGameCenter reads
    /// it from.
    /// </summary>
    static AccountCredential GameCenterIdentity(string signature, string teamPlayerId, string publicKeyUrl, string salt, ulong timestamp) =>
        new(ELoginType.GameCenter, signature)
        {
            TeamPlayerId = teamPlayerId, PublicKeyUrl = publicKeyUrl, Salt = salt, Timestamp = timestamp,
        };

    /// <summary>
    /// Raises the event and returns; it throws nothing, so the caller has to end its own work
    /// afterwards.
    /// </summary>
    static void Fail(int code, string message) => OnSignInFailed(new AccountFailure(code, message));

    static async Task<(AccountCredential? Credential, AccountFailure? Failure)> Fetch(ELoginType provider)
    {
        var credential = default(AccountCredential);
        // Three answers are possible: a credential, a failure, or neither when the provider had
        // nothing usable. Callers must allow for the last.
        var failure = await Try(async () => credential = await Account.GetCredentialAsync(provider));
        return (credential, failure);
    }

    static async Task<bool> SignIn(AccountCredential credential)
    {
        // A refusal is logged and answered with false, leaving the last login type as it was.
        if (await Try(() => Account.SignInAsync(credential), $"Signing in with {credential.Provider}") != null)
            return false;
        Log.Info("SignIn is successful.");
        SaveLastLoginType(credential.Provider);
        return true;
    }

    /// <summary>Empty when the provider gave none. A code is good for one sign-in or one link.</summary>
    static async Task<string> FetchGoogleCode()
    {
        // A failure, a null credential and an empty token all fall through to the one report
        // below.
        if (await Fetch(ELoginType.GooglePlayGames) is ({ Token.Length: > 0 } credential, _))
        {
            Log.Info("Login with Google Play games successful.");
            return credential.Token;
        }
        Log.Info("Login Unsuccessful");
        Log.Info("Failed to retrieve Google play games authorization code");
        Fail(NoUsableToken, "Google Login Failed.\nPlease Update Google Play App.");
        return "";
    }

    static async Task COLoginToApple(Func<string, Task> onToken)
    {
        var (credential, failure) = await Fetch(ELoginType.Apple);
        // No failure does not yet mean a credential; OnAppleLoginSuccess tests for null.
        if (failure == null)
        {
            await OnAppleLoginSuccess(credential, onToken);
            return;
        }
        Log.Info("Sign-in with Apple error. Message: " + failure.Message);
        // Listeners get AppleError as the code, and the provider's own code only within the text:
        // message "no network" with code 7 becomes "no network(Code:7)".
        Fail(AppleError, $"{failure.Message}(Code:{failure.ErrorCode})");
    }

    static Task OnAppleLoginSuccess(AccountCredential? credential, Func<string, Task> onToken)
    {
        if (credential == null)
        {
            Log.Info("Sign-in with Apple error. Message: appleIDCredential is null");
            Fail(NoAppleCredential, "apple auth error");
            return Task.CompletedTask;
        }
        Log.Info("Sign-in with Apple succeeded.");
        // A token without a subject is never passed on. The callback's task is returned, so
        // COLoginToApple waits for it and its errors reach Forget.
        if (ParseAppleIdTokenClaims(credential.Token).Subject != "")
            return onToken(credential.Token);
        Log.Error("Apple ID Token에서 sub 클레임을 추출하지 못했습니다.");
        Fail(NoUsableToken, "apple token parse error");
        return Task.CompletedTask;
    }
}
