using static SlimeFarm.CursorInteraction;

namespace SlimeFarm;

/// <summary>Turns the player's click on the farm into what he is placing there.</summary>
public sealed class GameStagePresenter_Cursor : Component, IUpdate
{
    GameStagePresenter Presenter => Get<GameStagePresenter>()!;

    public void Update()
    {
        if (!Input.WentDown(PointerButton.Left) || !Input.IsPointerInside || Ui.IsPointerOver)
            return;
        var managers = Presenter.Managers;
        if (managers.Cursor.Current is { IsWorking: true, Target: not null } interaction)
            Place(interaction, managers.Camera.MainCamera.ScreenToWorld(Input.Pointer)).Forget("Placing something on the farm");
    }

    /// <summary>A refusal leaves the interaction as it is: the player may try another place.</summary>
    async Task Place(CursorInteraction interaction, Vector2 worldPosition)
    {
        var place = Presenter.View.GORoot.Transform.ToLocal(worldPosition);
        await Wait.NextFrame(Presenter.Owner.StageCancellationToken);
        if (!await TryPlace(interaction, place))
            return;
        interaction.OnComplete?.Invoke();
        if (!IsRepeated(interaction))
            Presenter.Managers.Cursor.ClearCursorInteraction();
    }

    Task<bool> TryPlace(CursorInteraction interaction, Vector2 place) => (interaction.Type, interaction.Target) switch
    {
        (EInteraction.PurchaseStageObject, StagePropData prop) => Presenter.Logic.TryPurchaseStageObject(prop, place),
        (EInteraction.PurchaseStageObject, SlimeData slime) => Presenter.Logic.TryPurchaseStageObject(slime, place),
        (EInteraction.TakeItemOutOfInventory, TakeItemOutOfInventoryContext items) =>
            Presenter.Logic.TryTakeItemOutOfInventory(items, place),
        _ => Task.FromResult(false),
    };

    /// <summary>Food is laid down piece by piece until the player has had enough.</summary>
    static bool IsRepeated(CursorInteraction interaction) =>
        interaction.Type == EInteraction.TakeItemOutOfInventory || interaction.Target is FoodData;
}
