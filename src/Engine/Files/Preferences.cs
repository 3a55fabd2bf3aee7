namespace SlimeFarm.Engine;

/// <summary>Small settings that belong to the machine, not to a save. A crash after <see cref="Save"/> loses none of them.</summary>
public sealed class Preferences(IFiles files, string path) : IDisposable
{
    readonly KeptFile _file = new(files, path);

    /// <summary>Answers that were given because nothing could be read. To set them again is nobody's choice and changes nothing.</summary>
    readonly Dictionary<string, object> _guesses = [];

    public bool Has(string key) => _file.Has(key);

    public int GetInt(string key, int missing = 0) => Get(key, missing);

    public float GetFloat(string key, float missing = 0) => Get(key, missing);

    public string GetText(string key, string missing = "") => Get(key, missing);

    public void Set(string key, int value) => Change(key, value);

    public void Set(string key, float value) => Change(key, value);

    public void Set(string key, string value) => Change(key, value);

    /// <summary>For a text that grows: what could not be read yet is still in it when this reaches the disk.</summary>
    public void Change(string key, Func<string, string> change) =>
        _file.Change(values => values.Set(key, change(values.TryGet<string>(key, out var text) ? text : "")));

    public void Delete(string key) => _file.Change(values => values.Remove(key));

    /// <summary>Writes them now.</summary>
    public void Save() => _file.TrySave();

    public void Dispose() => Save();

    /// <summary>A value of another kind counts as missing.</summary>
    T Get<T>(string key, T missing) where T : notnull
    {
        if (_file.TryGet<T>(key, out var value))
            return value;
        if (!_file.IsRead)
            _guesses[key] = missing;
        return missing;
    }

    void Change<T>(string key, T value) where T : notnull
    {
        if (_guesses.TryGetValue(key, out var guess) && guess.Equals(value))
            return;
        _guesses.Remove(key);
        _file.Change(values => values.Set(key, value));
    }
}
