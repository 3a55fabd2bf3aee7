namespace SlimeFarm;

/// <summary>
/// A menu over a building, pushed inward at the edges of the screen. The keyboard stays in a menu that it has opened, until Escape.
/// </summary>
public abstract class UIWorldBuildingMenuBase : UIWorldMenuBase, IUpdate
{
    const float Rise = 10, RiseSeconds = 0.22f, NextButton = 0.1f;

    /// <summary>Between the menu and the roof below it.</summary>
    const float Gap = 12;

    /// <summary>What the row of buttons at the top of the screen takes.</summary>
    const float Headroom = 110;

    UIWorldFarmhouseGemCounter? _gems;

    protected UIWorldBuildingMenuBase()
    {
        Pivot = new Vector2(0.5f, 1);
        Buttons = Add(new Row { Spacing = 15 });
    }

    /// <summary>What the menu stands over.</summary>
    public StagePropBuilding? Building { get; protected set; }

    public override int EscapeRank => 1;

    protected Row Buttons { get; }

    /// <summary>False for menus that only repeat what Enter does on their building.</summary>
    protected virtual bool KeepsKeyboard => true;

    public override void Show()
    {
        base.Show();
        IsFocusScope = KeepsKeyboard && Ui.UsesKeys;
        _gems = Ui.Find<UIWorldFarmhouseGemCounter>();
        BringToFront();
        LetButtonsRise();
    }

    /// <summary>All buildings of a kind share one menu: it moves to the one that was clicked.</summary>
    public void Toggle(StagePropBuilding building)
    {
        if (Building == building)
        {
            Toggle();
            return;
        }
        Building = building;
        Show();
    }

    public override bool TryClose()
    {
        var wasSeen = Buttons.Children.Any(static button => button.Visible);
        return base.TryClose() && wasSeen;
    }

    public virtual void Update()
    {
        if (!Building.IsAlive() || !Building.Object.Active)
        {
            Hide();
            return;
        }
        MoveToScreen(Building.MainCamera.WorldToScreen(new Vector2(Building.Transform.Position.X, GetRoof(Building))));
        Position -= new Vector2(0, Gap);
        KeepInside(Theme.ScreenMargin);
        if (_gems is { IsShown: true })
            StayClearOf(_gems);
        if (Position.Y - Size.Y < Headroom)
            HangBelow(Building);
    }

    /// <summary>The height in the world over which the menu stands.</summary>
    protected virtual float GetRoof(StagePropBuilding building) => building.Viewer.Renderer.Bounds.Max.Y;

    /// <summary>A tall menu, like the baits of a full kitchen, finds more room over the lawn.</summary>
    void HangBelow(StagePropBuilding building)
    {
        MoveToScreen(building.MainCamera.WorldToScreen(building.Transform.Position));
        Position += new Vector2(0, Gap + Size.Y);
        KeepInside(Theme.ScreenMargin);
    }

    /// <summary>
    /// The count over the farm house is as wide as its number, and may reach over the neighbours: the menu rises above it.
    /// </summary>
    protected virtual void StayClearOf(UIWorldFarmhouseGemCounter gemCounter)
    {
        var count = gemCounter.Counter;
        var gems = new Bounds(Parent!.FromScreen(count.ToScreen(Vector2.Zero)), Parent.FromScreen(count.ToScreen(count.Size)));
        var corner = Position - Pivot * Size;
        if (gems.Touches(new Bounds(corner - new Vector2(Gap), corner + Size + new Vector2(Gap))))
            Position = Position with { Y = gems.Min.Y - Gap };
    }

    void LetButtonsRise()
    {
        var delay = 0f;
        foreach (var button in Buttons.Children)
        {
            if (!button.Visible)
                continue;
            Tween.Kill(button);
            (button.Offset, button.Alpha) = (new Vector2(0, Rise), 0);
            button.ShiftTo(Vector2.Zero, RiseSeconds).After(delay);
            button.FadeTo(1, RiseSeconds).After(delay);
            delay += NextButton;
        }
    }
}
