namespace SlimeFarm;

/// <summary>Sings to the fields around it, and shows the pointer how far its voice goes.</summary>
public sealed class StagePropBuilding_Scarecrow : StagePropBuilding_Buff<Data_BuildingScarecrow>
{
    const float SongSeconds = 5;

    public required UIWorldFeelIcon FeelIcon { get; init; }

    public required SpriteRenderer EffectRange { get; init; }

    /// <summary>For templates.</summary>
    public static void Build(SceneObject thing, StageObjectSpriteViewer viewer)
    {
        var ground = new SceneObject("Range", thing);
        ground.Add(new SortingGroup { SortingLayer = StageObjectSortingGroup.Prop_Building_Back, SortsAlone = true });
        thing.Add(new StagePropBuilding_Scarecrow
        {
            FeelIcon = UIWorldFeelIcon.Build(thing),
            EffectRange = ground.Add(new SpriteRenderer { Sprite = EffectParts.Picture("Range"), Alpha = 0 }),
        });
    }

    protected override void Hover(bool isHovered)
    {
        if (InstanceData?.CachedBuffData is not { } buff || EffectRange.Sprite is not { } picture)
            return;
        EffectRange.Transform.LocalScale = new Vector2(2 * buff.ApplyRadius / picture.WorldSize.X, 1);
        Tween.Kill(EffectRange);
        Tween.To(EffectRange, static range => range.Alpha, isHovered ? 1 : 0, 0.2f, static (range, alpha) => range.Alpha = alpha);
    }

    protected override void OnBuffed(Data_BuildingScarecrow data) => FeelIcon.ShowMelody(SongSeconds);
}
