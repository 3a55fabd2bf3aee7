namespace SlimeFarm;

/// <summary>What two slimes of equal stars become in the merge machine, and what that costs.</summary>
public sealed partial class GameStageLogic
{
    /// <summary>Chance that two of a kind of stars, but not of a family, do as two of a family would.</summary>
    const float ChanceOfOtherWay = 0.2f;

    const float ChanceOfThirdFamily = 0.5f;
    const int HighestStarGrade = 5;

    /// <summary>Lists what may come out of a pair, and the chance of each rarity in percent; false when nothing can.</summary>
    public bool TryGetExpectMergeResult(
        StageActor_Slime? targetLeft, StageActor_Slime? targetRight,
        out List<SlimeData> expectData, out Dictionary<ERarity, int> rarityWeight)
    {
        (expectData, rarityWeight) = ([], []);
        if (targetLeft == null || targetRight == null || targetLeft == targetRight || !HaveEqualStars(targetLeft, targetRight))
            return false;
        rarityWeight = CalculateRarityDistribution(targetLeft, targetRight);
        var (left, right) = (targetLeft.SlimeData, targetRight.SlimeData);
        var isFinal = left.EvolveData == null;
        if (isFinal != (right.EvolveData == null))
            return true;
        if (left == right && !isFinal)
            expectData.Add(left.EvolveData!);
        else if (!isFinal)
            expectData.AddRange([left.EvolveData!, right.EvolveData!, .. GetEvolvable(left.StarGrade)]);
        else
            expectData.AddRange([.. GetEvolvable(left.StarGrade + 1), .. left == right ? [] : GetFinalForms(left.StarGrade)]);
        return expectData.Count > 0;
    }

    /// <summary>What the merge machine takes for two slimes of equal stars.</summary>
    public int GetMergePrice(StageActor_Slime targetLeft, StageActor_Slime targetRight)
    {
        var rarity = (ERarity)(((int)targetLeft.Context.Rarity + (int)targetRight.Context.Rarity) / 2);
        return Data.MasterData.DefaultGachaRatioData.GetNeedGemForMerge(
            Math.Clamp(targetLeft.SlimeData.StarGrade, 1, HighestStarGrade), rarity);
    }

    /// <summary>Merges two slimes for gems. A pair of which nothing can become costs nothing.</summary>
    public void TrySlimeMerge(StageActor_Slime? targetLeft, StageActor_Slime? targetRight)
    {
        if (targetLeft == null || targetRight == null || targetLeft == targetRight || !HaveEqualStars(targetLeft, targetRight))
            return;
        if (IsGoing(targetLeft) || IsGoing(targetRight)) // the farm lives on while the player chooses
        {
            UI.NpcNoti.SlimeLeaved();
            return;
        }
        if (targetLeft.Hold >= EHold.Away || targetRight.Hold >= EHold.Away)
        {
            UI.NpcNoti.DontTouchRightNow();
            return;
        }
        var stars = targetLeft.SlimeData.StarGrade;
        if (Data.Props.GetBuildingHighestLevel(EBuildingType.FarmHouse) < stars)
        {
            UI.NpcNoti.SlimeMergeFarmLevel(stars);
            return;
        }
        var price = GetMergePrice(targetLeft, targetRight);
        if (TryPay(price) && !MergeByCase(targetLeft, targetRight, stars))
            PlayerInventory.AddItem(EItemType.Gem, price);
    }

    /// <summary>Two babies of a family: the first one grows up, the other stays.</summary>
    public bool SlimeMergeCase1(StageActor_Slime targetLeft)
    {
        TrySlimeEvolve(targetLeft, showMergeCompleteEffect: true).Forget("Evolving a slime by a merge");
        return true;
    }

    /// <summary>Two grown-ups of a family: a baby with one star more.</summary>
    public bool SlimeMergeCase2(StageActor_Slime targetLeft, StageActor_Slime targetRight, int starGrade)
    {
        if (GetEvolvable(starGrade + 1).RandomElement() is { } result)
            return StartMerge(targetLeft, targetRight, result);
        UI.NpcNoti.CannotEvolveNomore();
        return false;
    }

    /// <summary>Babies of two families: one of them grows up, or another baby comes out.</summary>
    public bool SlimeMergeCase3(StageActor_Slime targetLeft, StageActor_Slime targetRight, int starGrade)
    {
        if (!Rng.Shared.Chance(ChanceOfOtherWay))
            return MergeFamilies(targetLeft, targetRight, GetEvolvable(starGrade), GetKinds(starGrade));
        var chosen = Rng.Shared.Chance(0.5f) ? targetLeft : targetRight;
        chosen.Interaction.TryEvolution();
        return true;
    }

    /// <summary>Grown-ups of two families: another grown-up comes out, or a baby with one star more.</summary>
    public bool SlimeMergeCase4(StageActor_Slime targetLeft, StageActor_Slime targetRight, int starGrade) =>
        Rng.Shared.Chance(ChanceOfOtherWay)
            ? SlimeMergeCase2(targetLeft, targetRight, starGrade)
            : MergeFamilies(targetLeft, targetRight, GetFinalForms(starGrade), GetFinalForms(starGrade));

    /// <summary>The player takes the new slime out of the machine.</summary>
    public async Task TrySlimeMerge(string dataResultFusionSlimeGuid, ERarity dataResultRarity)
    {
        if (!Data.MasterData.ActorData.TryGetData(dataResultFusionSlimeGuid, out SlimeData? kind)
            || !Data.Props.TryGetFirst(EBuildingType.SlimeMerge, out var machine)
            || await TrySpawnSlime(kind, dataResultRarity, machine.GetPlaceInYard().OffsetY(-0.1f), new Vector2(Unseen)) is not { } slime)
            return;
        Managers.Sound.PlaySFX("SlimeMerge/MergeTakeSlime0");
        Effect.ShowSlimeJumpIntoTheWorld(slime);
        Effect.ShowSlimeMergeCompleteEffect(slime);
        Player.Statistics.AddSlimeFusion(1);
        WorldMessageBroker.Publish(new ShowStageObjectHud(slime)); // a kind that the player knows gets no other card
    }

    bool MergeByCase(StageActor_Slime left, StageActor_Slime right, int stars)
    {
        var (isFamily, isFinal) = (left.SlimeData == right.SlimeData, left.SlimeData.EvolveData == null);
        if (isFinal != (right.SlimeData.EvolveData == null))
        {
            UI.NpcNoti.NeedEvolve_Fusion();
            return false;
        }
        if (isFamily)
            return isFinal ? SlimeMergeCase2(left, right, stars) : SlimeMergeCase1(left);
        return isFinal ? SlimeMergeCase4(left, right, stars) : SlimeMergeCase3(left, right, stars);
    }

    bool HaveEqualStars(StageActor_Slime left, StageActor_Slime right)
    {
        if (left.SlimeData.StarGrade == right.SlimeData.StarGrade)
            return true;
        UI.NpcNoti.SlimeMergeDifferentGrade();
        return false;
    }

    /// <summary>One of the kinds in question, or one of neither family.</summary>
    bool MergeFamilies(StageActor_Slime left, StageActor_Slime right, IEnumerable<SlimeData> kinds, IEnumerable<SlimeData> strangers)
    {
        var stranger = strangers.Where(kind => kind != left.SlimeData && kind != right.SlimeData).RandomElement();
        if ((stranger != null && Rng.Shared.Chance(ChanceOfThirdFamily) ? stranger : kinds.RandomElement()) is { } result)
            return StartMerge(left, right, result);
        UI.NpcNoti.FusionFailed();
        return false;
    }

    bool StartMerge(StageActor_Slime left, StageActor_Slime right, SlimeData result)
    {
        if (!TryFindStanding(EBuildingType.SlimeMerge, UI.NpcNoti.NeedBuilding_Fusion, out var machine))
            return false;
        if (Data.Contents.Context.SlimeMergeController.StartMerge(left, right, machine.InstanceID, result.guid, RollRarity(left, right)))
            return true;
        UI.NpcNoti.WaitAMonent();
        return false;
    }

    static ERarity RollRarity(StageActor_Slime left, StageActor_Slime right) =>
        (ERarity)RarityMergeRoller.Roll((int)left.Context.Rarity, (int)right.Context.Rarity, GetRollConfig(left, right), maxCap: 1);

    /// <summary>Happy parents have rarer children.</summary>
    static RarityRollConfig GetRollConfig(StageActor_Slime left, StageActor_Slime right)
    {
        var happy = (left.Status.GetMoodWithBuffs(EMoodType.Happy) + right.Status.GetMoodWithBuffs(EMoodType.Happy)) / 2;
        return new RarityRollConfig { centerOffset = GetMutantScore(left, right), sameBonus = 0.15f + 0.2f * happy };
    }

    /// <summary>Odd colours bring luck, the rarer the slime the more.</summary>
    static float GetMutantScore(StageActor_Slime targetLeft, StageActor_Slime targetRight)
    {
        return Score(targetLeft) + Score(targetRight);

        static float Score(StageActor_Slime slime) => (slime.Context.IsColorMutation ? 0.3f : 0.01f) * ((int)slime.Context.Rarity + 1);
    }

    static Dictionary<ERarity, int> CalculateRarityDistribution(StageActor_Slime left, StageActor_Slime right)
    {
        var (one, other) = ((int)left.Context.Rarity, (int)right.Context.Rarity);
        return RarityMergeRoller.GetChances(one, other, GetRollConfig(left, right), maxCap: 1)
            .Select(static (chance, grade) => (Rarity: (ERarity)grade, Percent: (int)MathF.Round(chance * 100)))
            .Where(static entry => entry.Percent > 0)
            .ToDictionary(static entry => entry.Rarity, static entry => entry.Percent);
    }

    /// <summary>Without the shape that only marks a place.</summary>
    IEnumerable<SlimeData> GetKinds(int starGrade) =>
        Data.MasterData.ActorData.SlimeDataList.Where(kind => kind.ShouldPersist && kind.StarGrade == starGrade);

    IEnumerable<SlimeData> GetEvolvable(int starGrade) => GetKinds(starGrade).Where(static kind => kind.EvolveData != null);

    IEnumerable<SlimeData> GetFinalForms(int starGrade) => GetKinds(starGrade).Where(static kind => kind.EvolveData == null);
}
