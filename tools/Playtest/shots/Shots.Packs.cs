/*
 * Names the screens about packs and the clicks that lead to each, on the new farm that OnFarm
 * begins. OpenPacksAnd is the road they share: decorations, then packs, then the names it is given
 * in turn. OpenEditor goes on to the empty editor of one kind, and FillEditor fills whichever
 * editor is open. MakeAllPacks publishes a pack of each kind but the first enum value, and only
 * then presses its own clicks.
 */
namespace SlimeFarm.Playtest;

/// <summary>Pictures of the editors and lists of packs, empty and filled.</summary>
public static partial class Shots
{
    /// <summary>
    /// The range [1..] leaves out the first value of EPackKind, and each other kind gives two
    /// shots, so BackgroundSet yields packs-BackgroundSet-empty and packs-BackgroundSet.
    /// </summary>
    static Shot[] OfPacks =>
    [
        OnFarm("packs-page-empty", OpenPacks),
        OnFarm("packs-all-empty", p => OpenPacksAnd(p, "PackManager")),
        OnFarm("packs-mine-empty", p => OpenPacksAnd(p, "PackManager", "Packs.Mine", "PackCreateNew")),
        .. Enum.GetValues<EPackKind>()[1..].SelectMany(static kind => (Shot[])
        [
            OnFarm($"packs-{kind}-empty", p => OpenEditor(p, kind)),
            OnFarm($"packs-{kind}", p =>
            {
                OpenEditor(p, kind);
                FillEditor(p, kind);
            }),
        ]),
        OnFarm("packs-slots", p =>
        {
            OpenEditor(p, EPackKind.BackgroundItem);
            Places.Press(p, "PackLayer");
        }),
        OnFarm("packs-mine", p => MakeAllPacks(p)),
        OnFarm("packs-change", p => MakeAllPacks(p, "PackOfBackgroundSet/PackModify")),
        OnFarm("packs-all", p =>
        {
            // Written first, because MakeAllPacks reloads the library after its last pack and the
            // file must lie there by then.
            Services.Get<IFiles>().Write(Path.Combine(DataFolder.Shared, "4711", Pack.MetaFile), "?"u8);
            MakeAllPacks(p, "Packs.Browse", "PackOfDecorationItem/PackUnsubscribe");
            p.Point(Places.Find("PackOfBackgroundSet"));
        }),
        OnFarm("packs-page", p => MakeAllPacks(p, "Close", "PackOfBackgroundSet/PackApply")),
        OnFarm("packs-shop", p => MakeAllPacks(p, "Close", "Scenery")),
        OnFarm("packs-farm", p =>
        {
            MakeAllPacks(p, "Close", "PackOfBackgroundSet/PackApply", "Decorations");
            PackSteps.ClickInShop(p, nameof(EPackKind.DecorationItem));
            p.Click(Farms.ToScreen(new Vector2(1.5f, 0)));
            p.Press(Key.Escape);
            p.Wait(2);
            Places.Press(p, "Close");
        }),
    ];

    static void OpenPacks(Player player) => OpenPacksAnd(player);

    static void OpenPacksAnd(Player player, params string[] clicks)
    {
        OpenDecorations(player);
        Places.Press(player, ["Decorations.Packs", .. clicks]);
    }

    static void OpenEditor(Player player, EPackKind kind) =>
        OpenPacksAnd(player, "PackManager", "Packs.Mine", "PackCreateNew", $"PackKind.{kind}");

    static void MakeAllPacks(Player player, params string[] clicks)
    {
        OpenPacksAnd(player, "PackManager", "Packs.Mine");
        foreach (var kind in Enum.GetValues<EPackKind>()[1..])
        {
            Places.Press(player, "PackCreateNew", $"PackKind.{kind}");
            FillEditor(player, kind);
            Places.Press(player, "PackPublish");
        }
        // The clicks that follow may name a pack, such as PackOfBackgroundSet/PackModify, so the
        // library is read again and given time first.
        Services.Get<PackLibrary>().Reload();
        player.Wait(4);
        Places.Press(player, clicks);
    }

    static void FillEditor(Player player, EPackKind kind)
    {
        switch (kind)
        {
            case EPackKind.DecorationItem:
                Load("PackChoosePictures", "flag1", "flag2", "flag3", "flag4");
                break;
            case EPackKind.BackgroundItem:
                Places.Press(player, "PackLayer", "Choice2");
                Load("PackChoosePictures", "hills");
                break;
            case EPackKind.BackgroundSet:
                // Both layers are added before any picture is loaded, as the rows are found by
                // slot: slot 12 presses PackRow12/PackChoosePictures.
                Places.Press(player, "PackAddLayer", "PackAddLayer");
                foreach (var (slot, picture) in ((int, string)[])[(12, "frame"), (11, "ground"), (2, "hills"), (1, "clouds"), (0, "sky")])
                    Load($"PackRow{slot}/PackChoosePictures", picture);
                break;
        }
        Type("PackTitle", kind == EPackKind.DecorationItem ? "A flag for the <b>best</b> of all farms" : "Evening walk");
        Type("PackDescription", "Painted on a rainy day, for all who stay up late with their slimes.");
        Places.Press(player, "PackReview");

        void Load(string button, params string[] pictures)
        {
            // The pictures are picked before the press, so that the choice is ready when the
            // button asks for it.
            Doodles.Pick(player, pictures);
            Places.Press(player, button);
        }

        void Type(string field, string text)
        {
            // FeedText names no field, so the press has to put the focus there first, and the step
            // lets the text arrive before the next press.
            Places.Press(player, field);
            Input.FeedText(text);
            player.Step();
        }
    }
}
