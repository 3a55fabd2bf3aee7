namespace SlimeFarm;

/// <summary>A prop that saves some values of its own.</summary>
public abstract class StagePropWithProperties<T> : StagePropBase where T : StagePropBase.PropInstancePropertiesBase, new()
{
    protected T _properties = new();

    public override void GetDataForRestore(StageObjectRestoreDataBase? data)
    {
        if (data is StagePropRestoreData prop)
            prop.Payload = _properties;
        base.GetDataForRestore(data);
    }

    public override void Restore(StageObjectRestoreDataBase? data)
    {
        if (data is StagePropRestoreData { Payload: T properties })
            _properties = properties;
        base.Restore(data);
    }
}
