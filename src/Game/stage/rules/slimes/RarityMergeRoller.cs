namespace SlimeFarm;

/// <summary>How the rarity of a merged slime is drawn: a bell curve over the grades, a little above the middle of its parents.</summary>
public sealed class RarityRollConfig
{
    /// <summary>Width of the curve in grades.</summary>
    public float sigma = 0.9f;

    /// <summary>Moves the middle of the curve up.</summary>
    public float centerOffset;

    /// <summary>The same for parents of equal rarity.</summary>
    public float sameBonus = 0.35f;

    /// <summary>Part of the rarer parent's grade that is added to the middle.</summary>
    public float highWeight = 0.1f;

    /// <summary>Weight of each grade: rare ones stay rare.</summary>
    public float[]? rarityBias = [1, 0.85f, 0.65f, 0.45f, 0.25f, 0.12f];
}

/// <summary>Draws the grade of rarity that comes out of a merge.</summary>
public static class RarityMergeRoller
{
    const float SmallestSigma = 0.0001f;

    static readonly int Highest = Enum.GetValues<ERarity>().Length - 1;

    /// <param name="a">Grade of one parent.</param>
    /// <param name="b">Grade of the other.</param>
    /// <param name="cfg">Shape of the curve.</param>
    /// <param name="maxCap">So many grades the child may be above the rarer parent.</param>
    /// <param name="rng">Where the chance comes from; an own source unless given.</param>
    public static int Roll(int a, int b, RarityRollConfig cfg, int maxCap, Rng? rng = null)
    {
        var chances = GetChances(a, b, cfg, maxCap);
        var drawn = (rng ?? new Rng(Rng.Shared.Range(0, int.MaxValue))).NextDouble();
        var passed = 0.0;
        for (var grade = 0; grade < chances.Length; grade++)
        {
            passed += chances[grade];
            if (drawn <= passed)
                return grade;
        }
        return chances.Length - 1;
    }

    /// <summary>The chance of each grade that may come out, from the lowest on; together they are 1.</summary>
    public static float[] GetChances(int a, int b, RarityRollConfig cfg, int maxCap)
    {
        var chances = new float[Math.Max(0, Math.Min(Highest, Math.Max(a, b) + maxCap)) + 1];
        var sum = Weigh(chances, GetCenter(a, b, cfg), cfg);
        if (sum <= 0)
            return [1];
        for (var grade = 0; grade < chances.Length; grade++)
            chances[grade] /= sum;
        return chances;
    }

    static float GetCenter(int a, int b, RarityRollConfig cfg)
    {
        var center = cfg.centerOffset + ((a + b) * 0.5f + (a == b ? cfg.sameBonus : 0) + Math.Max(a, b) * cfg.highWeight);
        return Math.Clamp(center, 0, Highest);
    }

    static float Weigh(Span<float> weights, float center, RarityRollConfig cfg)
    {
        var sum = 0f;
        for (var grade = 0; grade < weights.Length; grade++)
        {
            var bias = cfg.rarityBias?.Length > grade ? Math.Max(0, cfg.rarityBias[grade]) : 1;
            var distance = (grade - center) / Math.Max(cfg.sigma, SmallestSigma);
            sum += weights[grade] = bias * MathF.Exp(-0.5f * distance * distance);
        }
        return sum;
    }
}
