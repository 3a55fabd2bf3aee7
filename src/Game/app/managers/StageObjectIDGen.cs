namespace SlimeFarm;

/// <summary>Gives every object on the stage a number that no other has; the numbers are saved with the farm.</summary>
public sealed class StageObjectIDGen
{
    const string SaveKey = "StageObjectIDGen_IssuedIds";
    const int Tries = 20;

    public static readonly int Nomanaged = "Nomanaged".ToHash32();
    public static readonly int SlimeData = "SlimeData".ToHash32();
    public static readonly int PropData = "PropData".ToHash32();

    readonly HashSet<int> _issued = [];
    Rng? _chance;

    public int IssuedCount => _issued.Count;

    /// <summary>A new number, never 0.</summary>
    public int GetNextId(int key)
    {
        _chance ??= Rng.Shared.Fork(); // a play with the same seed has the same numbers
        for (var i = 0; i < Tries; i++)
        {
            var id = $"{key}_{_issued.Count}_{_chance.Range(int.MinValue, int.MaxValue)}".ToHash32();
            if (id != 0 && _issued.Add(id))
                return id;
        }
        throw new InvalidOperationException("[StageObjectIDGen] No free instance id was found.");
    }

    public void Delete(int instanceID) => _issued.Remove(instanceID);

    public void Clear() => _issued.Clear();

    public void SaveToFile(SaveFile file) => file.Set(SaveKey, _issued);

    /// <summary>Adds the numbers of a farm to those already issued.</summary>
    public void LoadToFile(SaveFile file) => _issued.UnionWith(file.Get(SaveKey, new HashSet<int>()));
}
