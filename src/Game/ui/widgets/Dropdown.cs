namespace SlimeFarm;

/// <summary>A button that shows one of several choices, and all of them when it is pressed.</summary>
public sealed class Dropdown : JellyButton
{
    Sheet? _open;

    public Dropdown() : base(icon: "UI/glyph-list")
    {
        (IconSize, Sides) = (26, 20);
        Clicked = () => _open = FindParent<UiCanvas>()!.Add(new Sheet(this));
    }

    public IReadOnlyList<string> Options
    {
        get;
        set
        {
            field = value;
            Value = Value;
        }
    } = [];

    /// <summary>Setting it tells nobody.</summary>
    public int Value
    {
        get;
        set => (field, Label) = (value, Options.ElementAtOrDefault(value) ?? "");
    }

    /// <summary>The player has chosen another one.</summary>
    public Action<int>? Changed { get; set; }

    protected override void OnHidden() => Close();

    void Close()
    {
        _open?.Remove();
        _open = null;
    }

    void Choose(int index)
    {
        Close();
        if (index == Value)
            return;
        Value = index;
        Changed?.Invoke(index);
    }

    /// <summary>Lies over the whole canvas, so that a click beside the choices puts them away, and Escape nothing else.</summary>
    sealed class Sheet : Pressable, IClosesWithEscape
    {
        readonly Dropdown _owner;
        readonly ChoiceSheet _card;

        public Sheet(Dropdown owner)
        {
            (_owner, Anchors, IsFocusScope, Focusable, Clicked) = (owner, Anchors.Fill, true, false, owner.Close);
            var choices = new Grid { Columns = 3, Cell = new Vector2(176, 54), Spacing = new Vector2(10), Padding = 18 };
            for (var i = 0; i < owner.Options.Count; i++)
            {
                var (index, isChosen) = (i, i == owner.Value);
                choices.Add(new JellyButton(owner.Options[i])
                {
                    Name = $"Choice{i}", Color = isChosen ? JellyColor.Leaf : JellyColor.Milk, FocusRank = isChosen ? 1 : 0,
                    Clicked = () => owner.Choose(index),
                });
            }
            _card = Add(new ChoiceSheet { Children = { choices } });
        }

        public int EscapeRank => IClosesWithEscape.OverPanels;

        public bool TryClose()
        {
            _owner.Close();
            return true;
        }

        protected override void OnShown()
        {
            LayoutNow();
            _card.MoveToScreen(_owner.ToScreen(new Vector2(-18, _owner.Size.Y + 10)));
            _card.KeepInside(Theme.ScreenMargin);
        }
    }
}
