namespace SlimeFarm.Playtest;

/// <summary>What scripts need to make packs, to hand them over and to see what became of them.</summary>
public static class PackSteps
{
    /// <summary>Copies all packs of one player's folder into another's, as a friend would.</summary>
    public static void Give(string from, string to)
    {
        var shared = Path.Combine(from, "Shared");
        foreach (var file in Directory.GetFiles(shared, "*", SearchOption.AllDirectories))
            new DiskFiles().Copy(file, Path.Combine(to, "Shared", Path.GetRelativePath(shared, file)));
    }

    /// <summary>Clicks the shop's card of the pack of a kind.</summary>
    public static void ClickInShop(Player player, string kind)
    {
        var guid = PackGuid.Of(Services.Get<PackLibrary>().List(static _ => true).First(item => $"{item.SteamMeta?.Kind}" == kind).Id);
        player.Click(Places.Reveal(player, Ui.Find("BuyDeco" + guid) != null ? "BuyDeco" + guid : "Scenery" + guid));
    }

    /// <summary>Counts the "packs" that are sound, the "decorations" on the farm, or the pictures out of packs in its "scenery".</summary>
    public static void Expect(string what, int count)
    {
        var found = what switch
        {
            "packs" => Services.Get<PackLibrary>().List(static _ => true).Count(static item => item.Status.IsInstalled),
            "decorations" => Farms.Current.Data.Props.GetPropsOfType<StagePropDecoration>().Count,
            "scenery" => Farms.Current.View.GOBackground.GetAllInChildren<SpriteRenderer>()
                .Count(static picture => picture is { Enabled: true, Sprite.Loose: not null }),
            _ => throw new PlaytestException($"'{what}' cannot be counted"),
        };
        if (found != count)
            throw new PlaytestException($"{what}: {found}, not {count}");
    }
}
