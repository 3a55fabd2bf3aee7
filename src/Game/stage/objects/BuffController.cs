namespace SlimeFarm;

/// <summary>
/// The buffs on one object. What a buff adds once stays when it goes; what it modifies counts while it lasts. The same buff may be there
/// several times.
/// </summary>
public sealed class BuffController(StageObjectBase owner)
{
    readonly List<BuffInstance> _activeBuffs = [];

    public event Action<BuffInstance>? OnBuffAdded;

    public event Action<BuffInstance>? OnBuffRemoved;

    public event Action<BuffInstance>? OnBuffExpired;

    public event Action<BuffData>? OnInstantBuffApplied;

    /// <summary>In order of application. What has ended stays in the list, inactive, until the next update.</summary>
    public IReadOnlyList<BuffInstance> ActiveBuffs => _activeBuffs;

    public void ApplyBuff(BuffData buffData)
    {
        AddInstantModifiers(buffData);
        if (buffData.IsInstant)
        {
            OnInstantBuffApplied?.Invoke(buffData);
            return;
        }
        var buff = new BuffInstance(buffData);
        _activeBuffs.Add(buff);
        OnBuffAdded?.Invoke(buff);
    }

    /// <summary>Ends the oldest buff of that kind; false when there is none.</summary>
    public bool RemoveBuff(BuffData buffData)
    {
        if (GetBuff(buffData) is not { } buff)
            return false;
        buff.IsActive = false;
        OnBuffRemoved?.Invoke(buff);
        return true;
    }

    /// <summary>Lets game time pass for the buffs that have a duration.</summary>
    public void Update(float deltaTime)
    {
        for (var i = 0; i < _activeBuffs.Count; i++)
        {
            var buff = _activeBuffs[i];
            if (!buff.IsActive || buff.Data.Duration <= 0)
                continue;
            buff.RemainingTime -= deltaTime;
            if (buff.RemainingTime > 0)
                continue;
            buff.IsActive = false;
            OnBuffExpired?.Invoke(buff);
        }
        _activeBuffs.RemoveAll(static buff => !buff.IsActive);
    }

    public float GetTotalStatModifier(EStatusType statusType)
    {
        var total = 0f;
        foreach (var buff in _activeBuffs)
            total += buff.IsActive ? buff.Data.GetStatModifier(statusType) : 0;
        return total;
    }

    public float GetTotalMoodModifier(EMoodType moodType)
    {
        var total = 0f;
        foreach (var buff in _activeBuffs)
            total += buff.IsActive ? buff.Data.GetMoodModifier(moodType) : 0;
        return total;
    }

    /// <summary>The factors of all buffs that know the key, multiplied; 1 without any.</summary>
    public float GetTotalContentModifier(string contentKey)
    {
        var total = 1f;
        foreach (var buff in _activeBuffs)
            total *= buff.IsActive && buff.Data.TrygetContentModifier(contentKey, out var factor) ? factor : 1;
        return total;
    }

    /// <summary>The oldest active buff of that kind.</summary>
    public BuffInstance? GetBuff(BuffData buffData) => _activeBuffs.Find(buff => buff.IsActive && buff.Data.guid == buffData.guid);

    public bool HasBuffByTitle(string title) => _activeBuffs.Exists(buff => buff.IsActive && buff.Data.title == title);

    void AddInstantModifiers(BuffData buffData)
    {
        if (owner is not StageActorBase actor)
            return;
        foreach (var (stat, change) in buffData.StatInstantModifiers)
        {
            if (actor.Status.Stats.TryGet(stat, out var unit))
                unit.AdjustStatus(change);
        }
        foreach (var (mood, change) in buffData.MoodInstantModifiers)
            actor.Status.Mood.ApplyChange(mood, change);
    }
}
