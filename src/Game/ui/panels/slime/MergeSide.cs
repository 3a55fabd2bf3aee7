namespace SlimeFarm;

/// <summary>One of the two places in the merge panel: who is chosen for it, and below, who could be.</summary>
public sealed class MergeSide : Column
{
    const float Hop = -10, HopSeconds = 0.2f;

    readonly SlimeWell _chosen = new(120) { OwnAlign = Align.Center };
    readonly UISlimeStarGrade _stars = new(26) { Anchors = Anchors.Bottom, Position = new Vector2(0, 13) };
    readonly LongList<UISlimeMergeItem> _gridView;
    StageActor_Slime[] _slimes = [];
    StageActor_Slime? _selected;

    public MergeSide(string name)
    {
        _gridView = new LongList<UISlimeMergeItem>(static () => new UISlimeMergeItem(), (cell, index) =>
        {
            var slime = _slimes[index];
            cell.SetSlime(new(slime, slime == _selected));
            (cell.Name, cell.Clicked) = ($"{name}{slime.InstanceID}", () => Chosen(slime));
        })
        {
            Columns = 3, CellWidth = UISlimeMergeItem.CellSize.X, RowHeight = UISlimeMergeItem.CellSize.Y, Spacing = new Vector2(8),
            Padding = new Edges(2, 6, 2, 24),
        };
        (Grow, Spacing, Align) = (1, 24, Align.Stretch);
        _chosen.Add(_stars);
        Children.Add(_chosen);
        Children.Add(new ScrollPane(_gridView) { Grow = 1 });
    }

    public Action<StageActor_Slime> Chosen { get; set; } = _ => { };

    public void ScrollToSelected()
    {
        if (_selected != null)
            _gridView.GoTo(Array.IndexOf(_slimes, _selected), offset: 8);
    }

    public void Show(StageActor_Slime[] slimes, StageActor_Slime? selected)
    {
        if (selected == null)
            _chosen.ShowNobody();
        else
            _chosen.Show(selected);
        _stars.SetGrade(selected?.SlimeData.StarGrade ?? 0);
        if (selected != null && selected != _selected)
            _chosen.Picture.PunchOffset(new Vector2(0, Hop), HopSeconds, vibrato: 1);
        var isSameList = slimes.SequenceEqual(_slimes);
        (_slimes, _selected) = (slimes, selected);
        _gridView.SetCount(slimes.Length, toTop: !isSameList);
    }
}
