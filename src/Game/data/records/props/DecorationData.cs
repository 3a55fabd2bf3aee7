namespace SlimeFarm;

/// <summary>Something that only looks nice.</summary>
public class DecorationData : StagePropData
{
    public override string TextTable => "Prop_Deco";

    protected override string SceneName => "Decoration_" + title;
}
