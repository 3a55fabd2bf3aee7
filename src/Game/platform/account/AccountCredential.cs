namespace SlimeFarm;

/// <summary>An outside provider's proof of who the player is. Not a record, so that it never prints itself into a log.</summary>
/// <param name="token">The auth code, identity token or access token; of Game Center, the signature.</param>
public sealed class AccountCredential(ELoginType provider, string token)
{
    public ELoginType Provider => provider;

    public string Token => token;

    public string TeamPlayerId { get; init; } = "";

    public string PublicKeyUrl { get; init; } = "";

    public string Salt { get; init; } = "";

    public ulong Timestamp { get; init; }
}
