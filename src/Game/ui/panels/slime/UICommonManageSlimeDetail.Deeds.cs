namespace SlimeFarm;

/// <summary>What the player does with the slime.</summary>
public sealed partial class UICommonManageSlimeDetail
{
    const int Wordings = 3;

    /// <summary>A slime that has left can't be asked any more.</summary>
    void Act(Action<StageActor_Slime> deed)
    {
        if (_slime is not { IsValid: true } slime)
            return;
        if (slime.Context.IsLeaved)
            Ctx?.UI.NpcNoti.SlimeLeaved();
        else
            deed(slime);
    }

    void Rename(StageActor_Slime slime) => Ctx?.UI.Show(EUIPanel.StageActorNameChanger, slime);

    static void OpenEvolution(StageActor_Slime slime) => new BM_UIPanelOpen(EUIPanel.StageActorSlimeEvolve, false, slime).Invoke();

    /// <summary>Without a machine on the farm the player learns the other way.</summary>
    void OpenMerge(StageActor_Slime slime)
    {
        if (Ctx?.Data.Props.FindStanding(EBuildingType.SlimeMerge) != null)
            new BM_UIPanelOpen(EUIPanel.StageActorSlimeMerge, false, slime).Invoke();
        else
            Ctx?.UI.ShowOkMessage(GameLocalization.GetDefault("HowToMergeSlimes")).Forget("Explaining merges");
    }

    void ToggleFavorite(StageActor_Slime slime)
    {
        slime.Context.IsFavorite = !slime.Context.IsFavorite;
        RefreshForce();
        UIMessageBroker.Publish(new UIMsgManageSlimeListUpdate(this, slime));
    }

    /// <summary>To bed, or back to the others.</summary>
    void Archive(StageActor_Slime slime) =>
        PublishButtonMethod(new BM_SlimeArchive(slime, !slime.Context.IsInBungalow), success: () => Gone?.Invoke());

    async Task Sell(StageActor_Slime slime)
    {
        var question = GameLocalization.GetNpcNoti(
            $"SlimeSellQuestion{Rng.Shared.Range(0, Wordings)}", new TextArgs { ["slimename"] = new TaggedText(Introduce(slime)) });
        if (Ctx is not { } ctx || !await ctx.Logic.AskAndDo(slime, question, IsStillHere, new BM_SlimeSell(slime).Invoke))
            return;
        Lose();
        GetParentPresenter()?.Refresh();

        bool IsStillHere()
        {
            if (slime.Context.IsLeaved)
                ctx.UI.NpcNoti.SlimeLeaved();
            return slime is { IsValid: true, Context.IsLeaved: false };
        }
    }

    /// <summary>Nobody should sell the wrong one: rarity, name, stars and level, and what it brings.</summary>
    static string Introduce(StageActor_Slime slime)
    {
        var rarity = slime.Context.Rarity;
        var final = slime.SlimeData.EvolveData == null ? " " + GameLocalization.GetDefault("Evolution Complete") : "";
        var level = NumberUtils.ToLevel(slime.GetLevel());
        return $"""
            <b>{RichText.Escape(slime.ObjectName)}</b>{(slime.Context.IsFavorite ? " ♥" : "")}
            {GameLocalization.GetRarity(rarity.ToString())} {new string('★', slime.SlimeData.StarGrade)} {level}{final}
            {GameLocalization.Get("Actor_Slime", "Selling price")}: {NumberUtils.ToWithComma(slime.GetPriceSellByGem())}


            """;
    }
}
