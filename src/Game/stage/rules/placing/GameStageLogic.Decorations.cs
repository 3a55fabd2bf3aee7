using static SlimeFarm.BM_DecoEditModeChange;
using static SlimeFarm.CursorInteraction;

namespace SlimeFarm;

/// <summary>Decorations: new ones, and a quiet hour in which the others can be rearranged. Nobody else is on the farm then.</summary>
public sealed partial class GameStageLogic
{
    const string DecorationPreview = "_Preview";
    const int Farewells = 4;

    /// <summary>So much of a tree may look over a roof, and nobody would find it.</summary>
    const float TreeTop = 0.09f;

    /// <summary>What a click on a decoration does; nothing in play.</summary>
    public EDecoEditMode DecoEditMode { get; private set; }

    /// <summary>Lets the player choose a place for a new decoration.</summary>
    public void PreviewDecoPurchasing(DecorationData data)
    {
        if (!Player.Setting.ShowDecos)
        {
            UI.ShowOkMessage(GameLocalization.GetDefault("HideDecosAlertUnableToNewDecos")).Forget("Explaining hidden decorations");
            return;
        }
        if (!Data.MasterData.PropData.TryGetDecorationData(DecorationPreview, out var shape))
            throw new InvalidOperationException("no deco previewData");
        var price = data.GetPricePurhcaseByGem();
        if (!CanPay(price))
            return;
        TryCancelWork();
        var preview = shape.CreateObject(View.GOObjectContainer)!.Get<StagePropDecoration_Preview>()!;
        preview.SetPreviewData(data);
        BringHand(Vector2.Zero);
        preview.SetLocalPosition(View.GetMouseLocalPosition(Vector2.Zero));
        BeginPlacing(EInteraction.PurchaseStageObject, data, preview, place => IsInGround(place) && HasGems(price));
        UI.ShowPreviewGuide(
            true, GameLocalization.GetDefault("PreviewGuideTitle_DecoBuy"), left: GameLocalization.GetDefault("ConfirmBuyForLeftClick"),
            middle: GameLocalization.GetDefault("DecoLayerToggleForSpacebar"), right: GameLocalization.Get("Panel", "Guide.BackToTheFarm"));
    }

    /// <summary>Time stands still until the player has had enough.</summary>
    public async Task ChangeDecoEditMode(EDecoEditMode mode)
    {
        TryCancelWork();
        PutCardAway();
        DecoEditMode = mode;
        SetStageForDecorating(true);
        await Wait.NextFrame(StageToken);
        Presenter.StopTimer();
        Presenter.FSM.ChangeTo<GameStagePresenterFSM_300_CursorActingForDecoMode>();
        ChooseDecoration();
    }

    public async Task TryDecoActionByEditMode(StagePropDecoration decoration, EDecoEditMode mode)
    {
        if (mode == EDecoEditMode.Move && Managers.Cursor.CursorInteraction.Type == EInteraction.DecorationChange)
            PreviewDecoMoving(decoration, ChooseDecoration, ChooseDecoration);
        else if (mode == EDecoEditMode.Delete)
            await TryRemoveDecoration(decoration);
    }

    public async Task TryDecoPropDeleteAll()
    {
        if (!await UI.ShowFinalMessage(GameLocalization.GetDefault("TryDecoPropDeleteAll")))
            return;
        foreach (var decoration in Data.Props.GetPropsOfType<StagePropDecoration>().ToArray())
            decoration.Despawn();
    }

    /// <summary>
    /// Trees stand behind the houses: who buys one there sees his gems go, and nothing for them. Who moves one doesn't see the houses.
    /// Between the posts of the lantern arch it stays in sight.
    /// </summary>
    void TellIfHidden(StagePropBase decoration)
    {
        var (depth, picture) = (decoration.GetPlaceInYard().Y, decoration.Viewer.Collider.Bounds);
        var house = Data.Props.GetPropsOfType<StagePropBuilding>().FirstOrDefault(other =>
            other.Object.Active && other.BuildingType != EBuildingType.Luminarie && other.GetPlaceInYard().Y < depth
            && other.Viewer.Collider.Bounds is var wall && wall.Contains(picture.Min) && wall.Contains(picture.Max.OffsetY(-TreeTop)));
        if (house != null)
            UI.NpcNoti.DecorationHidden(house.BuildingData.GetObjectName());
    }

    /// <summary>The next click picks a decoration.</summary>
    void ChooseDecoration()
    {
        var title = DecoEditMode == EDecoEditMode.Delete ? "PreviewGuideTitle_DeleteDecoMode" : "PreviewGuideTitle_MoveDecoMode";
        UI.ShowPreviewGuide(
            true, GameLocalization.GetDefault(title), left: GameLocalization.GetDefault("SelectForLeftClick"),
            showDeleteAll: true);
        BringHand(View.GetMouseLocalPosition(Vector2.Zero));
        Managers.Cursor.SetCursorInteraction(EInteraction.DecorationChange, null, DecorationChangeRollback, DecorationChangeRollback);
    }

    void DecorationChangeRollback()
    {
        DecoEditMode = EDecoEditMode.None;
        Managers.UI.HideUI(EUIPanel.MessageBox, EUIPanel.DialogBox);
        UI.ShowPreviewGuide(false);
        SetStageForDecorating(false);
        Presenter.ResumeTimer();
        Presenter.FSM.ChangeTo<GameStagePresenterFSM_100_Play>();
        UI.Refresh(); // perhaps nothing is left to arrange
    }

    void SetStageForDecorating(bool isDecorating)
    {
        Presenter.ShowAllActors(!isDecorating);
        Presenter.ShowAllPropsForDecoMode(!isDecorating);
        Presenter.EnableColliderDecoProp(isDecorating);
        Ui.World.Visible = !isDecorating;
    }

    async Task TryRemoveDecoration(StagePropDecoration decoration)
    {
        Managers.Sound.PlayUI("NpcNoti", 0.25f);
        if (await AskAndRemove(decoration, () => Remove(decoration)))
            Player.Statistics.AddDecoRemoved(1);
    }

    /// <summary>A pack of one's own farm sets a twin on each decoration. The twin goes first: the other one was paid for.</summary>
    void Remove(StagePropDecoration decoration)
    {
        var same = FindSameAt(decoration.Data, decoration.GetLocalPosition());
        (same.FirstOrDefault(other => Player.SteamUGC.Has(other.InstanceID)) ?? decoration).Despawn();
    }

    Task<bool> AskAndRemove(StagePropDecoration decoration, Action remove) => AskAndDo(
        decoration, GameLocalization.GetNpcNoti($"DecoPropDelete{Rng.Shared.Range(0, Farewells)}"), () => decoration.IsValid, remove);
}
