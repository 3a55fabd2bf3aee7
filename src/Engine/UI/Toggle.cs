namespace SlimeFarm.Engine;

/// <summary>Something that is on or off. In a <see cref="ToggleGroup"/> at most one is on.</summary>
public class Toggle : Pressable
{
    bool _isOn;
    ToggleGroup? _group;

    public Action<bool>? Changed { get; set; }

    public ToggleGroup? Group
    {
        get => _group;
        set
        {
            _group?.Leave(this);
            _group = value;
            value?.Join(this);
        }
    }

    /// <summary>Setting it tells everybody; <see cref="SetSilently"/> does not.</summary>
    public bool IsOn
    {
        get => _isOn;
        set => Set(value, tell: true);
    }

    /// <summary>Among tabs the keyboard begins at the chosen one.</summary>
    public override int FocusRank => _isOn && _group != null ? 1 : 0;

    protected internal override bool IsButton => true;

    public void SetSilently(bool on) => Set(on, tell: false);

    protected override void OnClick()
    {
        if (!_isOn || _group is not { AllowsNone: false })
            IsOn = !_isOn;
        base.OnClick();
    }

    /// <summary>The one that was on goes off, and says so, before the new one does.</summary>
    void Set(bool on, bool tell)
    {
        if (on == _isOn)
            return;
        if (on)
            _group?.TurnOffOthers(this, tell);
        _isOn = on;
        foreach (var behaviour in Behaviours)
            behaviour.OnToggle(on);
        if (tell)
            Changed?.Invoke(on);
    }
}

/// <summary>Toggles of which at most one is on.</summary>
public sealed class ToggleGroup
{
    readonly List<Toggle> _members = [];

    /// <summary>A click on the one that is on turns it off.</summary>
    public bool AllowsNone { get; set; }

    public Toggle? Selected => _members.Find(static m => m.IsOn);

    internal void Join(Toggle toggle) => _members.Add(toggle);

    internal void Leave(Toggle toggle) => _members.Remove(toggle);

    internal void TurnOffOthers(Toggle chosen, bool tell)
    {
        for (var i = 0; i < _members.Count; i++)
        {
            if (_members[i] == chosen || !_members[i].IsOn)
                continue;
            if (tell)
                _members[i].IsOn = false;
            else
                _members[i].SetSilently(false);
        }
    }
}
