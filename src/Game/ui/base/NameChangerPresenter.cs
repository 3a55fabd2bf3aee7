namespace SlimeFarm;

/// <summary>Takes a name of 2 to 16 letters.</summary>
public abstract class NameChangerPresenter<TView> : UIPresenterBase<TView> where TView : NameChangerView, new()
{
    const int Shortest = 2, Longest = 16;

    protected NameChangerPresenter()
    {
        View.Button_Confirm.Clicked = Confirm;
        View.InputField.Submitted = _ => Confirm();
        View.Button_Cancel.Clicked = View.HideNormal;
    }

    protected abstract void Accept(string name);

    /// <summary>Who begins to type replaces the old name.</summary>
    protected override void OnShow()
    {
        View.InputField.TakeFocus();
        View.InputField.SelectAll();
    }

    void Confirm()
    {
        var name = View.InputField.Value.Trim();
        if (name.Length is < Shortest or > Longest)
        {
            Managers.UI.Interactions.ShowNotiBox(GameLocalization.GetDefault("SetNameLengthLimit"));
            return;
        }
        Accept(name);
        View.Hide();
    }
}
