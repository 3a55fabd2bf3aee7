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

    static void BeginLessons(Player player)
    {
        Farms.BeginStory(player);
        Services.Get<ManagerUI>().HideUI(EUIPanel.CutScene);
        player.Wait(4);
    }
}
