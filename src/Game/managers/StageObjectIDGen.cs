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

    /// <summary>Those of objects that come anew with each load: in a save they would only pile up.</summary>
    readonly HashSet<int> _unsaved = [];

    Rng? _chance;

    public int IssuedCount => _issued.Count;

    /// <summary>A new number, never 0.</summary>
    public int GetNextId(int key, bool isSaved = true)
    {
        _chance ??= Rng.Shared.Fork(); // a play with the same seed has the same numbers
        for (var i = 0; i < Tries; i++)
        {
            var id = $"{key}_{_issued.Count}_{_chance.Range(int.MinValue, int.MaxValue)}".ToHash32();
            if (id == 0 || !_issued.Add(id))
                continue;
            if (!isSaved)
                _unsaved.Add(id);
            return id;
        }
        throw new InvalidOperationException("[StageObjectIDGen] No free instance id was found.");
    }

    public void Delete(int instanceID)
    {
        _issued.Remove(instanceID);
        _unsaved.Remove(instanceID);
    }

    public void Clear()
    {
        _issued.Clear();
        _unsaved.Clear();
    }

    public void SaveToFile(SaveFile file) => file.Set(SaveKey, _issued.Except(_unsaved).ToHashSet());

    /// <summary>Adds the numbers of a farm to those already issued.</summary>
    public void LoadToFile(SaveFile file) => _issued.UnionWith(file.Get(SaveKey, new HashSet<int>()));
}
