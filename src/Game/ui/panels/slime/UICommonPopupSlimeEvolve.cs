/*
 * Shows a slime beside its next form, with a gauge of its evolution progress and a row of foods
 * below. Setup does all the work at each call and reads the slime's experience once, so it must be
 * called again to show progress. Open wishes take the place of the favorite foods; only without
 * wishes does ShowFoods list those, with the share of the way that each one brings.
 */
namespace SlimeFarm;

/// <summary>How far a slime has come towards its next form, and what brings it there.</summary>
public sealed class UICommonPopupSlimeEvolve : Column
{
    /// <summary>
    /// Hints is tied to the numbered text keys "Evolve.Hint0" and up. A food that gives less than
    /// SmallestBonus isn't listed.
    /// </summary>
    const int Hints = 3, SmallestBonus = 2;
    const float BounceFrom = 0.95f;

    readonly UISlimeItem _slimeLeft = new(170, 26);
    readonly UISlimeItem _slimeEvolve = new(170, 26);
    readonly SlimeGauge _guage = new(new PanelText("Slime.Evolution", Theme.Body, Theme.SoftInk));
    readonly Text _textNeeds = new() { Style = Theme.Body, Color = Theme.SoftInk, Align = Align.Center, OwnAlign = Align.Center };
    readonly Text _textFoods = new() { Style = Theme.Button, Color = Theme.Ink, Align = Align.Center, OwnAlign = Align.Center };
    readonly FavoriteFoods _favoriteFoods = new();

    public UICommonPopupSlimeEvolve()
    {
        (Spacing, Align) = (20, Align.Stretch);
        var arrow = new Image("UI/glyph-arrow") { Size = new Vector2(52), Silhouette = Theme.SoftInk };
        Add(new Row { Spacing = 18, Align = Align.Center, OwnAlign = Align.Center, Children = { _slimeLeft, arrow, _slimeEvolve } });
        Add(_guage);
        Add(_textNeeds);
        Add(new Column { Spacing = 8, Align = Align.Stretch, Children = { _textFoods, _favoriteFoods } });
    }

    public void Setup(StageActor_Slime targetSlime, GameStageDataPlayer_SlimeBook slimeBook)
    {
        var (kind, exp) = (targetSlime.SlimeData, targetSlime.Context.EvolveExp);
        // A kind without a next form leaves the controls as they were.
        if (kind.EvolveData is not { } next)
            return;
        _slimeLeft.Setup(kind, isUnknown: !slimeBook.HasWithoutRarity(kind.guid));
        _slimeEvolve.Setup(next, isUnknown: !slimeBook.HasWithoutRarity(next.guid));
        // Math.Max prevents a division by zero, and the clamp keeps a surplus at a full gauge: 30
        // of 40 is 0.75, 50 of 40 is 1.
        var ratio = Math.Clamp(exp / (float)Math.Max(1, kind.EvolveExpMax), 0, 1);
        _guage.Set(ratio, NumberUtils.ToPercent(ratio));
        // The bounce covers only the last twentieth: for 0.75 it starts at 0.7125.
        _guage.Spring(BounceFrom * ratio, ratio, Ease.OutBounce);
        _textNeeds.Visible = exp > kind.GetEvolveExpLimitByStarGrade();
        var wishes = targetSlime.GetOpenWishes();
        _textNeeds.Value = GameLocalization.Get(
            "Panel", wishes.Count > 0 ? "Evolve.HowToFeed" : $"Evolve.Hint{Rng.Shared.Range(0, Hints)}");
        _textFoods.Value = GameLocalization.Get("Panel", wishes.Count > 0 ? "Evolve.Wishes" : "Tooltip.Loves");
        if (wishes.Count > 0)
            _favoriteFoods.Show(wishes);
        else
            ShowFoods(kind);
        // Read after either branch has filled the row, so that the heading goes when the row does.
        _textFoods.Visible = _favoriteFoods.Visible;
    }

    void ShowFoods(SlimeData kind)
    {
        var bonuses = kind.EvolveFavorieFoodExp;
        foreach (var item in _favoriteFoods.Show(bonuses.Keys.Where(food => bonuses[food] >= SmallestBonus)))
        {
            // A bonus of 5 with an EvolveExpMax of 40 is a share of 0.125.
            var share = NumberUtils.ToPercent(bonuses[item.FoodData!] / (float)kind.EvolveExpMax);
            var bonus = GameLocalization.GetDefault("Evolution Bonus", new TextArgs { ["ratio"] = share });
            item.ToolTipTrigger.CustomDescription += "\n" + bonus;
            item.ToolTipTrigger.CustomData = new(Food: item.FoodData);
        }
    }
}
