namespace SlimeFarm;

/// <summary>A helper on the page of its house: who it is, or where to hire it while it is away.</summary>
public sealed class HelperPortrait : Column
{
    const float Wide = 340;

    readonly Text _name = new() { Style = Theme.Name, Color = Theme.Ink, OwnAlign = Align.Center };
    readonly Text _note = new() { Style = Theme.Body, Color = Theme.Ink, MaxLines = 3, Align = Align.Center, Width = Wide };
    readonly string _helper, _awayText;

    public HelperPortrait(string helper, string picture, string awayText = "Helper.Away")
    {
        (_helper, _awayText, Width, Spacing) = (helper, awayText, Wide, 12);
        Children.Add(new Well(picture) { Size = new Vector2(220, 160), OwnAlign = Align.Center });
        Children.Add(_name);
        Children.Add(_note);
    }

    public void Show(bool isHere)
    {
        _name.Value = GameLocalization.Get("Actor_Slime", _helper);
        _note.Value = isHere ? GameLocalization.Get("Actor_Slime", _helper + ".Desc") : GameLocalization.Get("Panel", _awayText);
    }
}
