namespace SlimeFarm;

/// <summary>A code that lets this device sign in once a signed-in device has confirmed it.</summary>
public sealed record SignInCodeInfo(string SignInCode, DateTimeOffset Expiration, string Identifier);
