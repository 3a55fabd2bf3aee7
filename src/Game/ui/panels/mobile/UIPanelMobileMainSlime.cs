namespace SlimeFarm;

/// <summary>All slimes and those that look for a home on the left, the chosen one in detail on the right.</summary>
public sealed class UIPanelMobileMainSlimeView : UIViewBase
{
    public UIPanelMobileMainSlimeView()
    {
        AddDim();
        var detail = new UICommonManageSlimeDetail { Grow = 1 };
        UICommonManageSlimeList = new UICommonManageSlimeList { Grow = 1, Slime_Info_Container = detail };
        var left = new Column
        {
            Width = 604, Spacing = 12, Align = Align.Stretch, Children = { UICommonManageSlimeList, uiCommonMobileSlimeAdoptionSpecial },
        };
        Body.Add(new CenterPanel("UI/slimes")
        {
            TitleKey = "Hud.Slimes", Closed = HideNormal, ShowsGems = true,
            Children =
            {
                new Row
                {
                    Anchors = Anchors.Fill, Margin = new Edges(40, 134, 40, 36), Spacing = 24, Align = Align.Stretch,
                    Children = { left, detail },
                },
            },
        });
        Add(new UICommonPopupSorting());
    }

    public UICommonManageSlimeList UICommonManageSlimeList { get; }

    public UICommonMobileSlimeAdoption uiCommonMobileSlimeAdoptionSpecial { get; } = new() { Padding = new Edges(2, 0, 50, 0) };
}

/// <summary>Keeps the page in step with who lives on the farm and who would like to.</summary>
public sealed class UIPanelMobileMainSlimePresenter : SlimePagePresenter<UIPanelMobileMainSlimeView>
{
    Data_SlimeAdoption? _slimeAdoption;

    /// <summary>Where no advertisement can be shown, the offer that needs none takes its place.</summary>
    public void OnUpdateSlimeAdoption(Data_SlimeAdoption slimeAdoption)
    {
        var section = View.uiCommonMobileSlimeAdoptionSpecial;
        var hasAds = MediationAdsController.IsInitialized;
        section.Visible = hasAds
            ? slimeAdoption.AdoptionAdState.CandidateSlimes.Exists(static candidate => !candidate.IsAdopted)
            : slimeAdoption.IsValidBasicState;
        if (!section.IsShown)
            return;
        if (hasAds)
            section.SetupSpecial(slimeAdoption.AdoptionAdState);
        else
            section.SetupBasic(slimeAdoption.AdoptionBasicState);
    }

    protected override void OnRefresh()
    {
        if (Ctx is not { } ctx)
            return;
        Setup(View.UICommonManageSlimeList, ctx);
        OnUpdateSlimeAdoption(ctx.Logic.SlimeAdoption);
    }

    protected override void OnShow()
    {
        base.OnShow();
        _slimeAdoption = Ctx?.Logic.SlimeAdoption;
        _slimeAdoption?.OnUpdate += OnUpdateSlimeAdoption;
    }

    protected override void OnHide()
    {
        base.OnHide();
        _slimeAdoption?.OnUpdate -= OnUpdateSlimeAdoption;
    }
}
