/*
 * Photographs the decorations page, the buying and moving of decorations, and a change of scenery.
 * The helpers build on one another: OpenDecorations opens the page, ChooseTulips goes on to buy
 * there, and ArrangeTulips puts the tulips down and starts moving them. An entry calls the one
 * that gets it furthest and adds the last steps itself.
 */
namespace SlimeFarm.Playtest;

/// <summary>Pictures of decorations and scenery.</summary>
public static partial class Shots
{
    static Shot[] OfDecorations =>
    [
        OnFarm("scenery", p => OpenDecorations(p)),
        OnFarm("scenery-frames", p =>
        {
            // Frame mode is set before the page opens, so that the frames are there to be
            // revealed.
            Farms.Current.Data.Player.Context.Setting.WindowSystem.IsFrameMode = true;
            OpenDecorations(p);
            Places.Reveal(p, "SceneryMeadowFrame");
        }),
        OnFarm("scenery-wallpapers", p =>
        {
            OpenDecorations(p);
            Ui.EnumerateVisible().OfType<PageTabs>().Single().Selected = 2; // its tab is hidden
        }),
        OnFarm("decorations", p =>
        {
            OpenDecorations(p);
            ClickNamed(p, "Decorations");
        }),
        OnFarm("decorations-end", p =>
        {
            OpenDecorations(p);
            ClickNamed(p, "Decorations");
            p.Wait(0.4f);
            p.Scroll(Screen.Size / 2, -100);
        }),
        OnFarm("decorations-buying", p =>
        {
            ChooseTulips(p);
            p.Point(Farms.ToScreen(new Vector2(1, 0.1f)));
            p.Press(Key.Space);
        }),
        OnFarm("decorations-choosing", p => ArrangeTulips(p)),
        OnFarm("decorations-moving", p =>
        {
            ArrangeTulips(p);
            // Single throws unless just one decoration stands on the farm, which holds because
            // ArrangeTulips puts down one.
            var tulips = Farms.Current.Data.Props.GetPropsOfType<StagePropDecoration>().Single();
            // Aims at the middle of the drawn tulips, turned into screen coordinates by their own
            // camera, so the click meets them wherever they stand.
            p.Click(tulips.MainCamera.WorldToScreen(tulips.Viewer.Renderer.Bounds.Center));
            p.Point(Farms.ToScreen(new Vector2(1, 0.1f)));
            p.Press(Key.Equals);
            p.Press(Key.LeftArrow);
        }),
        new("decorations-full-farm", p =>
        {
            LiveOnFullFarm(p, "Meadow", dayProgress: 0.7f);
            new BM_DecoEditModeChange(BM_DecoEditModeChange.EDecoEditMode.Move).Invoke();
        }),
        OnFarm("scenery-blossom", p =>
        {
            // Marks all background pieces as bought before the page opens, so that clicking the
            // blossom set below puts it up instead of meeting a price.
            foreach (var piece in Services.Get<MasterData>().Database.GetDataList<StageBackgroundSetData>())
                Farms.Current.Data.Player.Context.Background.AddToPurchasedList(piece.guid);
            OpenDecorations(p);
            ClickNamed(p, "SceneryBlossomSet");
            p.Wait(0.2f);
            p.Press(Key.Escape);
        }),
    ];

    static void OpenDecorations(Player player)
    {
        Farms.Build(player, "Decorations", -2.3f);
        player.Click(Farms.ThingAt(-2.3f));
        // Part of the helper so that callers can click controls on the page by name straight away.
        player.Wait(0.4f);
    }

    static void ChooseTulips(Player player)
    {
        OpenDecorations(player);
        ClickNamed(player, "Decorations");
        player.Wait(0.2f);
        ClickNamed(player, "BuyDecoTulips");
    }

    /// <summary>Buys tulips, and begins to arrange them.</summary>
    static void ArrangeTulips(Player player)
    {
        ChooseTulips(player);
        // Puts the tulips down at 1.9, clear of the building at -2.3. Escape then ends the buying,
        // which must be over before the moving starts.
        player.Click(Farms.ThingAt(1.9f));
        player.Press(Key.Escape);
        player.Wait(2);
        ClickNamed(player, "MoveDecorations");
        player.Wait(0.6f);
    }
}
