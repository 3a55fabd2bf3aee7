namespace SlimeFarm;

/// <summary>A small window to type a slime's name into.</summary>
public sealed class UIPanelStageActorNameChangerView() : NameChangerView(dimCancels: true);

/// <summary>Gives a slime its new name and tells everybody who shows it.</summary>
public sealed class UIPanelStageActorNameChangerPresenter : NameChangerPresenter<UIPanelStageActorNameChangerView>
{
    StageActor_Slime? _target;

    protected override void OnSetupCustomParameters()
    {
        if (Require(out _target))
            View.InputField.Value = _target.ObjectName;
    }

    /// <summary>A slime that has evolved meanwhile is another object, but still the one that is meant.</summary>
    protected override void Accept(string name)
    {
        if (_target == null || Ctx is not { } ctx)
            return;
        if (ctx.Data.Actors.Get(_target.InstanceID) is not { } named)
        {
            ctx.UI.NpcNoti.SlimeLeaved();
            return;
        }
        named.ObjectName = name;
        UIMessageBroker.Publish(new UIMsgStageObjectNameChangedMessage(this, named));
        ctx.UI.NpcNoti.SlimeNameChangeSuccess();
    }
}
