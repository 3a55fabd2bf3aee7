using System.Text.Json;

namespace SlimeFarm;

// Moving to a second device: it makes a code, the signed-in device confirms it, and the second one signs in with it.
// Failures go to the callbacks and not to the log: their messages may quote a token.
public static partial class AccountLoginLogic
{
    public static event Action? OnSuccessCodeLinkSigninSuccess;

    public static event Action? OnSuccessCodeLinkSigninFailed;

    public static CancellationTokenSource? CodeLinkCancellationTokenSource { get; private set; }

    /// <param name="onSuccess">Hears the identifier, by which the other device's player knows this one, and the code.</param>
    public static void CodeLink_GenerateCode(Action<string, SignInCodeInfo>? onSuccess, Action? onFail)
    {
        if (Account.IsSignedIn)
        {
            Log.Error("IsSignedIn true");
            onFail?.Invoke();
            return;
        }
        GenerateCodeAsync($"GK-{Rng.Shared.Range(1000, 9999)}", onSuccess, onFail).Forget("Making a sign-in code");
    }

    public static async Task GenerateCodeAsync(string identifier, Action<string, SignInCodeInfo>? onSuccess, Action? onFail)
    {
        var code = default(SignInCodeInfo);
        await Quietly(async () => code = await Account.GenerateCodeAsync(identifier));
        if (code != null)
            onSuccess?.Invoke(identifier, code);
        else
            onFail?.Invoke();
    }

    public static Task CodeLink_GetSignInCodeInfoAsync(string code, Action<string, string>? onSuccess, Action? onFail) =>
        Guard("Asking about a sign-in code", () => GetSignInCodeInfoAsync(code, onSuccess, onFail));

    /// <param name="onSuccess">Hears the identifier and the code.</param>
    public static async Task GetSignInCodeInfoAsync(string signInCode, Action<string, string>? onSuccess, Action? onFailed)
    {
        var reply = await PostCodeLink("info", () => new { signInCode });
        if (reply.IsSuccess && ExtractJsonStringValue(reply.Body, "identifier") is { Length: > 0 } identifier)
            onSuccess?.Invoke(identifier, signInCode);
        else
            onFailed?.Invoke();
    }

    public static async Task ConfirmCodeAsync(string signInCode, Action? onSuccess, Action? onFailed)
    {
        var reply = await PostCodeLink("confirm", () => new { signInCode, sessionToken = Account.SessionToken });
        (reply.IsSuccess ? onSuccess : onFailed)?.Invoke();
    }

    /// <summary>One attempt; the two events of the codes tell how it went.</summary>
    public static async Task SignInWithCodeAsync()
    {
        StopHearingCodeSignIn();
        Account.SignedIn += UserHasSignedIn;
        Account.SignInFailed += UserHasSignInFailed;
        if (!await Quietly(() => Account.SignInWithCodeAsync(polls: false, CancellationToken.None)))
            StopHearingCodeSignIn(); // a later sign-in by other means is none by code
    }

    public static Task PollSignInWithCodeAsync()
    {
        CodeLinkCancellationTokenSource = new CancellationTokenSource();
        return Quietly(() => Account.SignInWithCodeAsync(polls: true, CodeLinkCancellationTokenSource.Token));
    }

    public static void CancelSignInWithCode() => CodeLinkCancellationTokenSource?.Cancel();

    /// <summary>Answers whether the work ran to its end.</summary>
    static async Task<bool> Quietly(Func<Task> work)
    {
        try
        {
            await work();
            return true;
        }
        catch (Exception)
        {
            return false;
        }
    }

    static async Task<HttpReply> PostCodeLink(string step, Func<object> body)
    {
        var (settings, reply) = (PlatformSettings.Current, default(HttpReply));
        if (settings.AuthenticationURL == "")
            return reply;
        var url = $"{settings.AuthenticationURL}/v1/authentication/code-link/{step}";
        await Quietly(async () => reply = await Http.Instance.SendAsync(
            HttpMethod.Post, url, JsonSerializer.Serialize(body()), Http.JsonInUtf8, CodeLinkHeaders(settings)));
        return reply;
    }

    static (string, string)[] CodeLinkHeaders(SettingsData settings)
    {
        (string, string)[] headers =
            [("Authorization", "Bearer " + Account.AccessToken), ("ProjectId", settings.CloudProjectId), ("Error-Version", "v1")];
        var environment = settings.AuthenticationEnvironmentHeader;
        return environment == "" ? headers : [(environment, "production"), .. headers];
    }

    static void StopHearingCodeSignIn()
    {
        Account.SignedIn -= UserHasSignedIn;
        Account.SignInFailed -= UserHasSignInFailed;
    }

    static void UserHasSignedIn()
    {
        StopHearingCodeSignIn();
        OnSuccessCodeLinkSigninSuccess?.Invoke();
    }

    static void UserHasSignInFailed(AccountFailure failure)
    {
        StopHearingCodeSignIn();
        OnSuccessCodeLinkSigninFailed?.Invoke();
    }
}
