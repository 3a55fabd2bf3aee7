namespace SlimeFarm;

/// <summary>A small window to type a farm's name into.</summary>
public sealed class UIPanelSaveSlotNameChangerView() : NameChangerView(dimCancels: false);

/// <summary>Hands the name to whoever asked.</summary>
public sealed class UIPanelSaveSlotNameChangerPresenter : NameChangerPresenter<UIPanelSaveSlotNameChangerView>
{
    Action<string>? _onComplete;

    protected override void OnSetupCustomParameters()
    {
        Require(out _onComplete);
        if (Require<string>(out var name))
            View.InputField.Value = name;
    }

    protected override void Accept(string name) => _onComplete?.Invoke(name);
}
