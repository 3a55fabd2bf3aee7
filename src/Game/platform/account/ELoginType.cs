namespace SlimeFarm;

/// <summary>The ways to sign in. The numbers are kept in the preferences.</summary>
public enum ELoginType
{
    Guest, EngineAccount, GooglePlayGames, GoogleSignin, Apple, GameCenter, Facebook, Steam, CodeLink, Max, CachedUser,
}
