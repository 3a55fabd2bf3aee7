namespace SlimeFarm;

/// <summary>The ways to other players and to the makers. An address that the content does not name has no button.</summary>
public sealed class UIPanelFarmHouseSupportView : UIViewBase
{
    readonly List<(JellyButton Button, string Key)> _buttons = [];

    public UIPanelFarmHouseSupportView()
    {
        var list = new Column
        {
            Anchors = Anchors.Fill, Margin = new Edges(60, 140, 60, 40), Spacing = Theme.ButtonGap, Align = Align.Stretch,
        };
        foreach (var (key, icon, address) in FindAddresses())
        {
            var button = list.Add(new JellyButton(icon: icon) { Name = key, Height = 70 });
            button.Clicked = key == "Support.ShopPage"
                ? static () => UIMessageBroker.Publish(new BM_ChangeSetting(BM_ChangeSetting.ECommandType.OpenSteam))
                : () => Services.Get<IWindow>().Open(address);
            _buttons.Add((button, key));
        }
        AddDim();
        Body.Add(new MilkPanel(icon: "UI/heart")
        {
            TitleKey = "FarmHouse.Support", Anchors = Anchors.Center, Width = 560, Closed = HideNormal, Children = { list },
        });
    }

    /// <summary>Without any address there is no such page.</summary>
    public static bool HasAddresses => FindAddresses().Any();

    protected override void OnRefresh()
    {
        foreach (var (button, key) in _buttons)
            button.Label = GameLocalization.Get("Panel", key);
    }

    static IEnumerable<(string Key, string Icon, string Address)> FindAddresses()
    {
        var (player, settings) = (Services.Get<MasterData>().DefaultPlayerData, Services.Get<MasterData>().DefaultSettings);
        IEnumerable<(string Key, string Icon, string Address)> all =
        [
            ("Support.Chat", "UI/glyph-chat", player.DiscodeURL), ("Support.ShopPage", "UI/shop", settings.StorePageURL),
            ("Support.EMail", "UI/glyph-edit", settings.SupportMail), ("Support.Website", "UI/glyph-globe", settings.WebsiteURL),
        ];
        return all.Where(static entry => entry.Address != "");
    }
}

public sealed class UIPanelFarmHouseSupportPresenter : UIPresenterBase<UIPanelFarmHouseSupportView>;
