using static SlimeFarm.AccountLoginLogic;

namespace SlimeFarm.Game.Tests;

[Collection("Loop")]
public sealed class AccountTests : PlatformFixture
{
    /// <summary>Identity tokens whose claims are {"sub":"abc"} and {"sub":123,"aud":"x"}.</summary>
    const string GoodToken = "secret.eyJzdWIiOiJhYmMifQ.s", TokenWithoutSubject = "secret.eyJzdWIiOjEyMywiYXVkIjoieCJ9.s";

    readonly List<string> _heard = [];

    public AccountTests()
    {
        using var loop = FrameLoop.Enter();
        Done(InitializeAsync(null));
        OnSignIn += _heard.Add;
        OnSignFailed += failure => _heard.Add($"failed {failure?.ErrorCode}".Trim());
    }

    FakeAccount Account => Platform.Account;

    [Fact]
    public void AFailedStartIsTriedAgainAndHooksNothingTwice()
    {
        using var loop = FrameLoop.Enter();
        Account.FailingStarts = 2;
        Done(InitializeAsync(() => _heard.Add("ready")));
        Pass(5.75f);
        Assert.Empty(_heard);
        Pass(10);
        Assert.Equal("default", Account.Profile);
        Done(AutoPlatformLogin());

        Assert.Equal(["ready", "player-7"], _heard);
        Assert.Equal(("NotGuest", 2), (Stored.GetText("EngineAuthProfile"), Stored.GetInt("LastLoginType")));
    }

    [Theory]
    [InlineData(ELoginType.Guest, null, "player-7", 0), InlineData(ELoginType.CachedUser, null, "player-7", -1)]
    [InlineData(ELoginType.GameCenter, "secret", "player-7", 5), InlineData(ELoginType.Apple, GoodToken, "player-7", 4)]
    [InlineData(ELoginType.Apple, TokenWithoutSubject, "failed 104", -1), InlineData(ELoginType.Apple, "secret", "failed 104", -1)]
    [InlineData(ELoginType.Apple, null, "failed 103", -1), InlineData(ELoginType.Apple, "absent", "failed 102", -1)]
    [InlineData(ELoginType.GooglePlayGames, "", "failed 104", -1), InlineData(ELoginType.GameCenter, "absent", "", -1)]
    [InlineData(ELoginType.EngineAccount, "secret", "", -1), InlineData(ELoginType.Facebook, "secret", "", -1)]
    public void EachProviderEndsAsItsAnswerDeserves(ELoginType type, string? token, string heard, int storedType)
    {
        using var loop = FrameLoop.Enter();
        if (token != "absent")
            Account.Tokens[type] = token;
        Done(Login(type));

        Assert.Equal((heard, storedType), (string.Concat(_heard), Stored.GetInt("LastLoginType", -1)));
    }

    [Theory]
    [InlineData(EAccountFailureKind.Authentication, "failed 105"), InlineData(EAccountFailureKind.Request, "failed 106")]
    public void ARefusedSignInIsNoSuccess(EAccountFailureKind kind, string guestFailure)
    {
        using var loop = FrameLoop.Enter();
        Account.Failure = new AccountFailure(9, "no", kind);
        Done(Login(ELoginType.Guest));
        Done(LoginGoogle((isSignedIn, _) => _heard.Add($"{isSignedIn}")));

        Assert.Equal(["failed 9", guestFailure, "failed 9", "failed", "False"], _heard);
        Assert.False(Stored.Has("LastLoginType"));
    }

    [Fact]
    public void AnExpiredSessionIsResumedQuietlyWhileThereIsAToken()
    {
        using var loop = FrameLoop.Enter();
        OnSignExpired += () => _heard.Add("expired");
        Account.Expire();
        Done(Login(ELoginType.Guest));
        Account.Identities[ELoginType.Apple] = "id";
        Account.Expire();

        Assert.Equal(["expired", "player-7"], _heard);
        Assert.Equal(["sign in", "sign in"], Account.Calls);
        Assert.True(IsLinkedAccount);
    }

    [Fact]
    public void ALinkThatIsCalledOffInTheBrowserDoesNotUseAnEarlierToken()
    {
        using var loop = FrameLoop.Enter();
        Account.Tokens[ELoginType.EngineAccount] = "somebody else's";
        Done(SignInEngineAccountAsync());
        Account.Tokens.Remove(ELoginType.EngineAccount);

        Link(ELoginType.EngineAccount);

        Assert.Empty(Account.Calls);
        Assert.Equal([$"not linked {NoAuthCode}"], _heard);
    }

    [Fact]
    public void AGuestIsLinkedOnceWithAnUnusedCodeAndUnlinkedAgain()
    {
        using var loop = FrameLoop.Enter();
        Account.Tokens[ELoginType.EngineAccount] = "provider's";
        Link(ELoginType.EngineAccount);
        Link(ELoginType.GooglePlayGames);
        Link(ELoginType.EngineAccount);
        Assert.Equal((true, 2), (IsLinkedAccount, Stored.GetInt("LastLoginType")));
        Unlink(type => _heard.Add($"unlinked {type}"), null);

        Assert.Equal(["link provider's", "link code", "unlink GooglePlayGames"], Account.Calls);
        Assert.Equal(["linked EngineAccount", "linked GooglePlayGames", "unlinked GooglePlayGames"], _heard);
        Assert.Equal((false, 0), (IsLinkedAccount, Stored.GetInt("LastLoginType")));
    }

    [Fact]
    public void WhatTheServiceRefusesChangesNothing()
    {
        using var loop = FrameLoop.Enter();
        Account.Failure = new AccountFailure(3, "taken", EAccountFailureKind.AlreadyLinked);
        Link(ELoginType.GooglePlayGames);
        Account.Tokens.Clear();
        Link(ELoginType.GooglePlayGames);
        SaveLastLoginType(ELoginType.Apple);
        Unlink(null, type => _heard.Add($"still {type}"));
        DeleteAccount(() => _heard.Add("deleted"));

        Assert.Equal(["not linked 3", "failed 104", "not linked -10", "still Apple"], _heard);
        Assert.Equal((false, ELoginType.Apple), (IsLinkedAccount, LastLoginType));
    }

    [Theory]
    [InlineData(ELoginType.Guest, "sign out False"), InlineData(ELoginType.GooglePlayGames, "sign out True")]
    [InlineData(ELoginType.Max, null)]
    public void SwitchingEndsOnceWhoeverWasSignedIn(ELoginType type, string? signOut)
    {
        using var loop = FrameLoop.Enter();
        var ends = 0;
        Done(Login(type));
        SwitchAccount(() => ends++);
        Assert.Equal((1, signOut, "NotGuest", ""), (ends, Account.Calls.LastOrDefault(), Account.Profile, Account.SessionToken));
        Assert.False(Stored.Has("LastLoginType"));
        SignOut(false);
        Assert.Equal(1, ends);
    }

    [Fact]
    public void ANewDeviceSignsInWithItsCode()
    {
        using var loop = FrameLoop.Enter();
        OnSuccessCodeLinkSigninSuccess += () => _heard.Add("by code");
        CodeLink_GenerateCode((identifier, code) => _heard.Add(identifier[..3] + code.SignInCode), null);
        var polling = PollSignInWithCodeAsync();
        CancelSignInWithCode();
        Done(polling);
        Done(SignInWithCodeAsync());
        Done(Login(ELoginType.CachedUser));
        CodeLink_GenerateCode(null, () => _heard.Add("no code"));

        Assert.Equal(["GK-ABCD", "player-7", "by code", "player-7", "no code"], _heard);
    }

    [Fact]
    public void AfterARefusedCodeAnotherSignInIsNoneByCode()
    {
        using var loop = FrameLoop.Enter();
        OnSuccessCodeLinkSigninSuccess += () => _heard.Add("by code");
        Account.HasCode = false;
        Done(SignInWithCodeAsync());
        Done(Login(ELoginType.Guest));

        Assert.Equal(["player-7"], _heard);
    }

    [Theory]
    [InlineData(200, """{"identifier":"GK-1"}""", "GK-1 ABCD, confirmed"), InlineData(200, "{}", "unknown, confirmed")]
    [InlineData(503, """{"identifier":"GK-1"}""", "unknown, refused")]
    public void ASignedInDeviceConfirmsACode(int status, string body, string heard)
    {
        using var loop = FrameLoop.Enter();
        using var server = new LoopbackServer { Status = status, Body = body };
        (Settings.AuthenticationURL, Settings.AuthenticationEnvironmentHeader, Settings.CloudProjectId) = (server.Address, "Env", "farm");
        Done(Login(ELoginType.Guest));
        _heard.Clear();
        Done(CodeLink_GetSignInCodeInfoAsync("ABCD", (name, code) => _heard.Add($"{name} {code}"), () => _heard.Add("unknown")));
        Done(ConfirmCodeAsync("ABCD", () => _heard.Add("confirmed"), () => _heard.Add("refused")));

        Assert.Equal(heard, string.Join(", ", _heard));
        var (line, headers, sent) = server.Requests.Last();
        Assert.Equal("POST /v1/authentication/code-link/confirm", line);
        Assert.Equal("""{"signInCode":"ABCD","sessionToken":"secret-session"}""", sent);
        Assert.Equal(
            ("Bearer secret-access", "production", "farm", "v1"),
            (headers["Authorization"], headers["Env"], headers["ProjectId"], headers["Error-Version"]));
    }

    void Link(ELoginType type) =>
        Done(LinkServiceByType(type, linked => _heard.Add($"linked {linked}"), (_, code) => _heard.Add($"not linked {code}")));
}
