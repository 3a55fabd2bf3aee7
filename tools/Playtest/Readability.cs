namespace SlimeFarm.Playtest;

/// <summary>Looks at a farm now and then: how often is a field hidden, how many slimes cannot be clicked?</summary>
public sealed class Readability
{
    readonly BoxCollider[] _hits = new BoxCollider[StageHits.Most];
    (int Bad, int All) _fields;
    (int Bad, int All) _slimes;

    /// <summary>Of a hundred looks at a field, so many met something else on its middle.</summary>
    public double FieldsCovered => 100.0 * _fields.Bad / _fields.All;

    public double SlimesUnclickable => 100.0 * _slimes.Bad / _slimes.All;

    public void Look()
    {
        var farm = Farms.Current.Data;
        farm.Props.TryGet(EBuildingType.FarmField, out var fields);
        foreach (var field in fields)
        {
            var count = StageHits.At(field.Viewer.Collider.Bounds.Center, _hits);
            Count(ref _fields, count == 0 || _hits[count - 1] != field.Viewer.Collider);
        }
        foreach (var slime in farm.Actors.Slimes.Where(static slime => !slime.Context.IsInBungalow && !IsUnderPage(slime)))
            Count(ref _slimes, Hand.Find(slime) == null);
    }

    static bool IsUnderPage(StageActor_Slime slime) => Ui.Hit(slime.MainCamera.WorldToScreen(slime.Viewer.Collider.Bounds.Center)) != null;

    static void Count(ref (int Bad, int All) tally, bool isBad) => tally = (tally.Bad + (isBad ? 1 : 0), tally.All + 1);
}
