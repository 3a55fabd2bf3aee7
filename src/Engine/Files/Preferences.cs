namespace SlimeFarm.Engine;

/// <summary>Small settings that belong to the machine, not to a save. A crash after <see cref="Save"/> loses none of them.</summary>
public sealed class Preferences : IDisposable
{
    readonly IFiles _files;
    readonly string _path;
    readonly SaveFile _values = new();
    bool _isChanged;

    public Preferences(IFiles files, string path)
    {
        _files = files;
        _path = path;
        try
        {
            _values = SaveFile.Open(files, path);
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            Log.Exception(e, "The preferences cannot be read and start anew");
        }
    }

    public bool Has(string key) => _values.Has(key);

    public int GetInt(string key, int missing = 0) => Get(key, missing);

    public float GetFloat(string key, float missing = 0) => Get(key, missing);

    public string GetText(string key, string missing = "") => Get(key, missing);

    public void Set(string key, int value) => Change(key, value);

    public void Set(string key, float value) => Change(key, value);

    public void Set(string key, string value) => Change(key, value);

    public void Delete(string key)
    {
        _values.Remove(key);
        _isChanged = true;
    }

    /// <summary>Writes them now.</summary>
    public void Save()
    {
        if (!_isChanged)
            return;
        try
        {
            _values.Write(_files, _path);
            _isChanged = false;
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            Log.Exception(e, "The preferences cannot be written");
        }
    }

    public void Dispose() => Save();

    /// <summary>A value of another kind counts as missing.</summary>
    T Get<T>(string key, T missing) => _values.TryGet<T>(key, out var value) ? value : missing;

    void Change<T>(string key, T value)
    {
        _values.Set(key, value);
        _isChanged = true;
    }
}
