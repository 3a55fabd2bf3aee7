namespace SlimeFarm;

/// <summary>The harvest: the crop falls where it stood, lucky fields give more, and sometimes a wild slime has been watching.</summary>
public sealed partial class GameStageLogic
{
    const float BonusPause = 1, NextBonusItem = 0.1f, NextBonusEntry = 0.3f;

    /// <summary>From this multiple on the field cheers.</summary>
    const int GreatMultiple = 3;

    /// <summary>Harvests one ripe field, or all of them.</summary>
    public void FarmFieldHarvesting(Data_FarmField? dataFarmField, bool msgIsBulk)
    {
        if (!msgIsBulk && dataFarmField is { IsDone: false })
        {
            UI.NpcNoti.FarmField_NotReadyToHarvest();
            return;
        }
        foreach (var field in GetFields(dataFarmField, msgIsBulk))
        {
            if (field.IsDone)
                Harvest(field);
        }
        if (msgIsBulk)
            RefreshFarmFields();
        Managers.Sound.PlaySFX("Farmfield_Havest", FieldVolume);
    }

    void Harvest(Data_FarmField field)
    {
        var (type, count) = field.GetGrowResult();
        var perPlant = count / field.Progress.Count;
        var shown = FindFieldOnStage(field);
        if (shown != null && perPlant > 0)
        {
            OnTheWay.Send(type, count);
            if (shown.HasPlants)
                shown.OnInstantHarvested += plant => DropAt(plant.Transform.Position, type, perPlant);
            else // those before them are still hopping out
                DropPieces(type, count, shown.BuildingProp.GetLocalPosition()).Forget("Dropping a crop");
        }
        var bonus = RollBonus(field.CurrentBuffData, type, count);
        TutorialBusRouter.Current?.Publish(
            new TutorialEvent(TutorialEventType.FarmField_Harvested, nameof(EBuildingType.FarmField), (field.CropGuid, count)));
        Player.Statistics.AddItemsGetCrop(count);
        TrySpawnSlimeForFarmFieldHarvesting(shown, field).Forget("Attracting a slime to a harvest");
        ShowNoteAtField(field, GameLocalization.GetProp_Building("FarmFieldHavestComplete"), GameColors.Text.Harvest);
        field.Clear();
        Player.Statistics.AddCropsHarvested(1);
        Player.EventLog.AddLog(new PlayerEvent(EPlayerEventType.FarmFieldHarvest));
        if (bonus.Count > 0)
            DropBonusItem(field, shown, bonus).Forget("Dropping the bonus of a harvest");
    }

    void DropAt(Vector2 worldPosition, EItemType type, int count)
    {
        OnTheWay.Arrive(type, count);
        var crop = new Dictionary<EItemType, int> { [type] = count };
        TryDropItemToWorld(crop, View.GORoot.Transform.ToLocal(worldPosition), pickupable: true, useChunk: true).Forget("Dropping a crop");
    }

    /// <summary>What the field's buff adds to the harvest; the first thing that it knows how to do counts.</summary>
    Dictionary<EItemType, int> RollBonus(BuffData? buff, EItemType type, int count)
    {
        var bonus = new Dictionary<EItemType, int>();
        if (buff == null)
            return bonus;
        if (buff.TrygetContentModifier("BonusGemMin", out var least) && buff.TrygetContentModifier("BonusGemMax", out var most))
            Add(EItemType.Gem, Rng.Shared.Range((int)least, (int)most + 1));
        else if (buff.TrygetContentModifier("BonusRandomCrops", out var crops) && crops >= 1)
            AddStrayCrops((int)MathF.Ceiling(crops));
        else if (buff.TrygetContentModifier("MultipleProduce", out var factor))
            Add(type, Math.Max(1, (int)MathF.Ceiling((factor - 1) * count)));
        return bonus;

        void AddStrayCrops(int amount)
        {
            var known = Data.MasterData.CropData.DataList.Where(crop => Data.Props.HasBuildingAll(crop.RequiredBuildingLevel)).ToArray();
            for (var i = 0; i < amount && known.Length > 0; i++)
                Add(known.RandomElement()!.GrowResult, 1);
        }

        void Add(EItemType item, int amount)
        {
            if (amount > 0)
                bonus.Increment(item, amount);
        }
    }

    /// <summary>Comes a moment after the crop itself, piece by piece, as often as the field's history has earned.</summary>
    async Task DropBonusItem(Data_FarmField farmfield, StagePropBuilding_FarmField? field, Dictionary<EItemType, int> bonusDropItems)
    {
        var multiple = CalculateBonusMultipleByCropHistory(farmfield); // before the field can plant itself again
        foreach (var (type, count) in bonusDropItems)
            OnTheWay.Send(type, multiple * count);
        await Clocks.Scaled.Delay(BonusPause, StageToken);
        if (multiple >= GreatMultiple)
        {
            field?.ShowGreatSuccess();
            await Clocks.Scaled.Delay(BonusPause, StageToken);
        }
        var place = field?.BuildingProp.GetLocalPosition() ?? Vector2.Zero;
        for (var round = 0; round < multiple; round++)
        {
            foreach (var (type, count) in bonusDropItems)
            {
                await DropPieces(type, count, place);
                await Clocks.Scaled.Delay(NextBonusEntry, StageToken);
            }
        }
    }

    /// <summary>Lets fall what is <see cref="OnTheWay"/>.</summary>
    async Task DropPieces(EItemType type, int count, Vector2 place)
    {
        if (type == EItemType.Gem)
        {
            OnTheWay.Arrive(type, count);
            DropGems(count, place);
            return;
        }
        var piece = new Dictionary<EItemType, int> { [type] = 1 };
        for (var i = 0; i < count; i++)
        {
            OnTheWay.Arrive(type, 1);
            foreach (var root in await TryDropItemToWorld(piece, place, pickupable: true, useChunk: true))
                Effect.BonusItemDropEffect(root.ObjectBase);
            await Clocks.Scaled.Delay(NextBonusItem, StageToken);
        }
    }
}
