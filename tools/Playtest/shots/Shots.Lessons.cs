/*
 * Photographs the opening story and the lessons that follow it. BeginLessons starts the story and
 * hides its cut scene; LearnUntil then lets a Pupil play on until a condition holds. Most
 * conditions look at Pupil.Target, which tells what the pupil is being led to.
 */
namespace SlimeFarm.Playtest;

/// <summary>Pictures of stories and lessons.</summary>
public static partial class Shots
{
    static Shot[] OfLessons =>
    [
        new("story", p =>
        {
            Farms.BeginStory(p);
            p.Wait(5);
        }),
        new("lesson", BeginLessons),
        new("lesson-shop", p => LearnUntil(p, static () => Pupil.Target?.Control?.Name == "ui.faciliy.buy.button.farmfield")),
        new("lesson-field", p =>
            LearnUntil(p, static () => Pupil.Target?.Thing is StagePropBuilding { BuildingType: EBuildingType.FarmField })),
        new("lesson-food", p => LearnUntil(p, static () => Pupil.Target?.Control?.Name?.EndsWith("FoodCarrot") == true)),
        new("lesson-last", p => LearnUntil(p, static () => Services.Get<ManagerUI>().IsShow(EUIPanel.DialogBox))),
        new("lesson-skipping", p =>
        {
            BeginLessons(p);
            ClickNamed(p, "Hud.Options");
            p.Wait(0.6f);
            ClickNamed(p, "SkipLessons");
        }),
        new("lesson-skipped", p =>
        {
            BeginLessons(p);
            // Skipping has to be confirmed, so the options, the skip and the Ok each come up in
            // turn and need their wait.
            ClickNamed(p, "Hud.Options");
            p.Wait(0.6f);
            ClickNamed(p, "SkipLessons");
            p.Wait(0.6f);
            ClickNamed(p, "Ok");
            p.Wait(2);
        }),
        OnFarm("farm-house-story", p =>
        {
            Farms.Current.UI.ShowFarmLevelupCutScene(true, 3);
            p.Wait(6);
        }),
    ];

    static void LearnUntil(Player player, Func<bool> isThere)
    {
        BeginLessons(player);
        var pupil = new Pupil(player, float.PositiveInfinity, "");
        // The condition is tested before each act, so the pupil stops in front of the wanted step
        // without taking it. Patience bounds the loop if the condition doesn't come true.
        for (var until = Clocks.Real.Now + Lessons.Patience; !isThere() && Clocks.Real.Now < until;)
            pupil.Act();
        player.Wait(3);
    }

    static void BeginLessons(Player player)
    {
        Farms.BeginStory(player);
        // Hides the cut scene that the story opens with, which would cover the first lesson.
        Services.Get<ManagerUI>().HideUI(EUIPanel.CutScene);
        player.Wait(4);
    }
}
