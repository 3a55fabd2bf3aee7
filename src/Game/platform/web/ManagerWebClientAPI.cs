namespace SlimeFarm;

/// <summary>The calls of the game's own server. The game never depends on an answer.</summary>
public sealed class ManagerWebClientAPI
{
    const string Migration = "WebClient::AppleSignInMigration - ";

    /// <param name="address">Scheme and host; without one nothing is sent.</param>
    public ManagerWebClientAPI(string address)
    {
        WebClient.Instance.Setup(address, "", "gateway/");
        if (address != "")
            TestPing();
    }

    public static Dictionary<string, string> BuildChannelRequestData()
    {
        var request = new Dictionary<string, string>
        {
            ["langType"] = PlatformUtil.GetSystemLanguageCode(),
            ["version"] = "1",
            ["os"] = PlatformUtil.GetOSType(),
            ["scope"] = "live",
        };
        WebClient.SafeExecute(() => AddPlatformSpecificData(request), nameof(AddPlatformSpecificData));
        return request;
    }

    public void TestPing() => WebClient.Instance.Get("/ping", null, null);

    public void LoadChannels(Action<string> onSuccess, Action<int> onFailed)
    {
        var isPosted = WebClient.SafeExecute(
            () => WebClient.Instance.Post("/api/v1/channels", BuildChannelRequestData(), onSuccess, onFailed), nameof(LoadChannels));
        if (!isPosted)
            onFailed(WebClient.NotSent);
    }

    /// <summary>Asks who an Apple account was before it was transferred. Never fails.</summary>
    public async Task<(bool Success, string? OldSub, string? PlayerId)> AppleSignInMigration(string? newSub, string? transferSub)
    {
        if (string.IsNullOrEmpty(newSub))
            return Refuse("newSub null 또는 빈 문자열입니다.");
        try
        {
            var (answer, code) = ("", default(int?));
            var request = new { newSub, transferSub = transferSub ?? "" };
            WebClient.Instance.Post("/api/v1/apple_migration", request, text => (answer, code) = (text, 0), failure => code = failure);
            await Wait.Until(() => code != null, WebClient.Instance.CancellationToken);
            return code == 0 ? ReadMigration(answer) : Refuse($"마이그레이션 요청 실패. 상태 코드: {code}");
        }
        catch (OperationCanceledException)
        {
            Log.Warning(Migration + "취소 토큰으로 인해 작업이 중단되었습니다.");
        }
        catch (Exception e)
        {
            Log.Error(Migration + "애플 로그인 마이그레이션 실패: " + e.Message);
            Log.Exception(e, nameof(AppleSignInMigration));
        }
        return default;
    }

    static void AddPlatformSpecificData(Dictionary<string, string> request)
    {
        var device = Services.Get<IDevice>();
        (request["identifier"], request["systemLangType"], request["source"]) = (device.PackageId, device.LanguageName, bool.TrueString);
    }

    /// <summary>The identifiers stay out of the log, which players send to support.</summary>
    static (bool, string?, string?) ReadMigration(string answer)
    {
        if (JsonTexts.Parse(answer) is not { } texts)
            return Refuse("응답 역직렬화 실패");
        Log.Info(Migration + "마이그레이션 성공.");
        return (true, texts.GetValueOrDefault("oldSub"), texts.GetValueOrDefault("enginePlayerId"));
    }

    static (bool, string?, string?) Refuse(string why)
    {
        Log.Error(Migration + why);
        return default;
    }
}
