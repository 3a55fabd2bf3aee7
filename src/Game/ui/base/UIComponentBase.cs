namespace SlimeFarm;

/// <summary>A part of a panel that brings itself up to date: a section, a row, a widget.</summary>
public abstract class UIComponentBase : Control
{
    /// <summary>Shows everything anew. An error stays in this part.</summary>
    public void RefreshForce()
    {
        try
        {
            Refresh();
        }
        catch (Exception e)
        {
            Log.Exception(e, $"Refreshing {GetType().Name} failed");
        }
    }

    public UIViewBase? GetParentView() => FindParent<UIViewBase>();

    public virtual void Refresh() { }

    protected override void OnShown() => RefreshForce();
}
