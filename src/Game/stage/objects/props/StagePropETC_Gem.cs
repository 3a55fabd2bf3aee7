namespace SlimeFarm;

/// <summary>A pile of gems, the larger the more there are.</summary>
public sealed class StagePropETC_Gem : StagePropETC
{
    const float ClickDetectionRange = 50;

    protected override Perspective CreatePerspective() =>
        new() { Owner = this, LeastScale = Yard.LeastScale, Bias = -PropTemplates.GemsInFront };

    /// <summary>For up to 1, 10, 100 … gems.</summary>
    static readonly string[] Piles =
        ["Gem_01_2", "Gem_01_1", "Gem_01_0", "Gem_02_2", "Gem_02_1", "Gem_02_0", "Gem_03_2", "Gem_03_1", "Gem_03_0"];

    public int GemCount => ItemCount;

    public override void Setup(StageObjectRoot root)
    {
        base.Setup(root);
        UpdateGemSprite();
        IsPickupable = true;
    }

    public override void Restore(StageObjectRestoreDataBase? data)
    {
        base.Restore(data);
        UpdateGemSprite();
    }

    public void UpdateGemSprite()
    {
        var pile = 0;
        for (var most = 1; GemCount > most && pile < Piles.Length - 1; most *= 10)
            pile++;
        Viewer.SetSprite("Gem", Piles[pile]);
        Viewer.FitBoxCollider();
    }

    /// <summary>Picks the gems up when the pointer is near, in screen pixels.</summary>
    public void CheckMouseClickDistance()
    {
        if (Vector2.Distance(Input.Pointer, MainCamera.WorldToScreen(GetWorldPosition())) <= ClickDetectionRange)
            PickupThisItem();
    }

    public override void OnMouseLeftUp()
    {
        base.OnMouseLeftUp();
        if (IsPickupable)
            PickupThisItem();
    }

    public override bool Interact(StageActorBase actor, float deltaTime, out float progress)
    {
        progress = 0;
        if (ReservedBy != actor || !actor.Interaction.TryTakeItem(this, ItemType, ItemCount))
            return false;
        Despawn();
        progress = 1;
        return true;
    }
}
