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

    /// <summary>No buff is ever refused.</summary>
    public bool ApplyBuff(BuffData buffData)
    {
        if (buffData.IsInstant)
        {
            ApplyInstantBuff(buffData);
            return true;
        }
        var buff = new BuffInstance(buffData);
        _activeBuffs.Add(buff);
        AddInstantModifiers(buffData);
        OnBuffAdded?.Invoke(buff);
        return true;
    }

    /// <summary>Only what the buff adds once; nothing stays.</summary>
    public void ApplyInstantBuff(BuffData buffData)
    {
        AddInstantModifiers(buffData);
        OnInstantBuffApplied?.Invoke(buffData);
    }

    /// <summary>Ends the oldest buff of that kind; false when there is none.</summary>
    public bool RemoveBuff(BuffData buffData)
    {
        if (GetBuff(buffData) is not { } buff)
            return false;
        Remove(buff);
        return true;
    }

    public void RemoveAllBuffs() => _activeBuffs.FindAll(static buff => buff.IsActive).ForEach(Remove);

    /// <summary>Lets game time pass for the buffs that have a duration.</summary>
    public void Update(float deltaTime)
    {
        foreach (var buff in _activeBuffs)
        {
            if (buff.IsActive)
                buff.UpdateTime(deltaTime);
        }
        for (var i = 0; i < _activeBuffs.Count; i++) // only now: who hears of it may give a new buff, which keeps its whole time
        {
            if (_activeBuffs[i].HasRunOut)
                OnBuffExpired?.Invoke(_activeBuffs[i]);
        }
        _activeBuffs.RemoveAll(static buff => !buff.IsActive);
    }

    public float GetTotalStatModifier(EStatusType statusType)
    {
        var total = 0f;
        foreach (var buff in _activeBuffs)
            total += buff.IsActive ? buff.Data.GetStatModifier(statusType) * buff.StackCount : 0;
        return total;
    }

    public float GetTotalMoodModifier(EMoodType moodType)
    {
        var total = 0f;
        foreach (var buff in _activeBuffs)
            total += buff.IsActive ? buff.Data.GetMoodModifier(moodType) * buff.StackCount : 0;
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
    public BuffInstance? GetBuff(BuffData buffData) => GetBuff(buffData.guid);

    public BuffInstance? GetBuff(string buffGuid) => _activeBuffs.Find(buff => buff.IsActive && buff.Data.guid == buffGuid);

    public bool HasBuff(BuffData buffData) => HasBuff(buffData.guid);

    public bool HasBuff(string buffGuid) => GetBuff(buffGuid) != null;

    public bool HasBuffType(EBuffType buffType) => _activeBuffs.Exists(buff => buff.IsActive && buff.Data.BuffType == buffType);

    public bool HasBuffByTitle(string title)
    {
        foreach (var buff in _activeBuffs)
        {
            if (buff.IsActive && buff.Data.title == title)
                return true;
        }
        return false;
    }

    /// <summary>Over all buffs of that kind.</summary>
    public int GetTotalStackCount(BuffData buffData) =>
        _activeBuffs.Where(buff => buff.IsActive && buff.Data.guid == buffData.guid).Sum(static buff => buff.StackCount);

    public int GetActiveBuffCount() => _activeBuffs.Count(static buff => buff.IsActive);

    public int GetBuffStackCount(BuffData buffData) => GetBuff(buffData)?.StackCount ?? 0;

    public float GetBuffRemainingTime(BuffData buffData) => GetBuff(buffData)?.RemainingTime ?? 0;

    void Remove(BuffInstance buff)
    {
        buff.Deactivate();
        OnBuffRemoved?.Invoke(buff);
    }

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
