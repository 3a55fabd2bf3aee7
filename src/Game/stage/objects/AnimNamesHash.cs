namespace SlimeFarm;

/// <summary>The movements that every actor knows, by the names of their clips.</summary>
public static class AnimNamesHash
{
    public const string Idle = "idle";
    public const string Move = "walk";
    public const string Follow = "walk";
    public const string Play = "play";
    public const string Sleep = "sleep";
    public const string Bathe = "bathe";
    public const string Eat = "eat";
    public const string Sick = "sick";
    public const string Pet = "pet";
    public const string Die = "die";

    /// <summary>Dangling from the pointer.</summary>
    public const string Catch = "catch";

    /// <summary>None for what is not one of these.</summary>
    public static string? GetClipNameByStateHash(string state) =>
        state is Idle or Move or Play or Sleep or Bathe or Eat or Sick or Pet or Die or Catch ? state : null;
}
