namespace SlimeFarm;

/// <summary>A small window to type a slime's name into.</summary>
public sealed class UIPanelStageActorNameChangerView() : NameChangerView(dimCancels: true);

/// <summary>Gives an object its new name and tells everybody who shows it.</summary>
public sealed class UIPanelStageActorNameChangerPresenter : NameChangerPresenter<UIPanelStageActorNameChangerView>
{
    StageObjectBase? _target;

    protected override void OnSetupCustomParameters()
    {
        if (Require(out _target))
            View.InputField.Value = _target.ObjectName;
    }

    protected override void Accept(string name)
    {
        if (!_target.IsAlive())
            return;
        _target.ObjectName = name;
        UIMessageBroker.Publish(new UIMsgStageObjectNameChangedMessage(this, _target));
        Ctx?.UI.NpcNoti.SlimeNameChangeSuccess();
    }
}
