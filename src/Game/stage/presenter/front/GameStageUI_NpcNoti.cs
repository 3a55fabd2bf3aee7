using System.Runtime.CompilerServices;
using static SlimeFarm.UINpcPortraitImage.EType;

namespace SlimeFarm;

/// <summary>
/// What the guide says to the player. Each line has several wordings, which take turns; some lines keep silent for a while after they were
/// said.
/// </summary>
public sealed partial class GameStageUI_NpcNoti
{
    /// <summary>Nobody is told off or alarmed right at the start.</summary>
    const double FirstSilence = 30;

    readonly GameStageUI _parent;
    readonly Dictionary<string, Queue<int>> _indexPools = [];
    readonly Dictionary<string, double> _lastExecutionTimes = [];
    string _neighbourInTheWay = "";

    public GameStageUI_NpcNoti(GameStageUI parent)
    {
        _parent = parent;
        foreach (var key in new[] { nameof(LeaveSlimeExist), nameof(DustCleanUp) })
            _lastExecutionTimes[key] = Clocks.Scaled.Now + FirstSilence;
    }

    public void ShowNpcNotiBox(UINpcPortraitImage.EType type, string noti) =>
        _parent.ManagerUI.Interactions.ShowNpcNotiBox(type, noti);

    /// <summary>Every index comes once in random order before one comes again.</summary>
    internal int NextNonRepeatingIndex(string key, int maxExclusive)
    {
        if (maxExclusive < 2)
            return 0;
        if (!_indexPools.TryGetValue(key, out var pool) || pool.Count == 0)
            _indexPools[key] = pool = new Queue<int>(Enumerable.Range(0, maxExclusive).RandomElementTake(maxExclusive));
        return pool.Dequeue();
    }

    /// <summary>Says one wording of a line; false while the line keeps silent.</summary>
    bool Say(
        UINpcPortraitImage.EType portrait, int variants = 3, TextArgs? args = null, float cooldown = 0, [CallerMemberName] string key = "")
    {
        if (!CanExecute(key, cooldown))
            return false;
        ShowNpcNotiBox(portrait, GameLocalization.GetNpcNoti($"{key}{NextNonRepeatingIndex(key, variants)}", args));
        return true;
    }

    bool CanExecute(string key, float cooldownSeconds)
    {
        var now = Clocks.Scaled.Now;
        if (_lastExecutionTimes.TryGetValue(key, out var last) && cooldownSeconds > now - last)
            return false;
        _lastExecutionTimes[key] = now;
        return true;
    }

    static UINpcPortraitImage.EType Either(UINpcPortraitImage.EType one, UINpcPortraitImage.EType other, float chanceOfOne = 0.5f) =>
        Rng.Shared.Chance(chanceOfOne) ? one : other;
}
