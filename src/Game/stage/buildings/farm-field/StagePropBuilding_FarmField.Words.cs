namespace SlimeFarm;

/// <summary>What the crop says while the pointer is on the field, and a shout when a watering went well.</summary>
public sealed partial class StagePropBuilding_FarmField
{
    const string Replot = "Replot";

    /// <summary>How a crop talks by its age in percent, each in so many wordings.</summary>
    static readonly (int UpTo, string Key, int Wordings)[] Ages =
    [
        (10, "0_10_", 3), (30, "10_30_", 3), (50, "30_50_", 3), (70, "50_70_", 3), (90, "70_90_", 3), (99, "90_100_", 3), (100, "Done", 4),
    ];

    /// <summary>The age whose words are up; none after a change of the language.</summary>
    int _age = -1;

    bool _isThirsty;
    (BuffData? Buff, int Left) _described;

    public required UIWorldNote ProgressNote { get; init; }

    public required UIWorldNote BuffNote { get; init; }

    public required StageText GreatSuccess { get; init; }

    public void ShowGreatSuccess()
    {
        HideGreatSuccess();
        GreatSuccess.Text = GameLocalization.GetProp_Building("FarmFieldGreatSuccess");
        Sequence.For(GreatSuccess)
            .Append(Tween.Scale(GreatSuccess.Transform, 1.5f, 0.5f).Ease(Ease.OutBack))
            .Join(FadeGreatSuccess(1))
            .Wait(1)
            .Append(FadeGreatSuccess(0).Ease(Ease.InQuad));
    }

    /// <summary>Not at the end of a harvest: the shout for its gifts outlasts the last plant.</summary>
    void HideGreatSuccess()
    {
        Tween.Kill(GreatSuccess);
        GreatSuccess.Transform.LocalScale = Vector2.Zero;
        GreatSuccess.Color = GreatSuccess.Color with { A = 0 };
    }

    /// <summary>It clears the field's news in every view: both grow where the view is wide.</summary>
    static StageText BuildGreatSuccess(SceneObject thing)
    {
        var place = new SceneObject("Words", ScreenSized.Hang(thing, "GreatSuccess", 0.7f));
        place.Transform.LocalPosition = new Vector2(0, 0.4f);
        return place.Add(new StageText { Color = Color.Hex("#ffe07a", 0) });
    }

    Tween FadeGreatSuccess(float to) =>
        Tween.To(GreatSuccess, static text => text.Color.A, to, 0.5f, static (text, alpha) => text.Color = text.Color with { A = alpha });

    /// <summary>What was last told about the field. When it has gone, the next planting is offered in its place.</summary>
    public FeedbackPlayer? News { get; set; }

    /// <summary>A button over the field says what it needs: that is where the words would be.</summary>
    public bool HasMenu
    {
        get;
        set
        {
            if (field == value)
                return;
            field = value;
            ShowNotes(BuildingProp.IsMouseOver());
        }
    }

    void ShowNotes(bool show)
    {
        show &= !HasMenu;
        ProgressNote.Show(show);
        BuffNote.Show(show);
    }

    void ClearNotes()
    {
        (_age, _described) = (-1, default);
        ProgressNote.Text = BuffNote.Text = "";
        ShowNotes(false);
    }

    void SayReady() => ProgressNote.Text = Say("Ready", 3);

    static string Say(string key, int wordings) =>
        GameLocalization.GetProp_Building($"FarmFieldProgress{key}{Rng.Shared.Range(0, wordings)}");

    void UpdateNotes(Data_FarmField farmField)
    {
        var percent = (int)(100 * Math.Clamp(farmField.Progress.Average(), 0, 1));
        var age = 0;
        while (percent > Ages[age].UpTo)
            age++;
        var isThirsty = farmField is { IsDone: false, IsWatered: false };
        if (age != _age || isThirsty != _isThirsty)
        {
            (_age, _isThirsty) = (age, isThirsty);
            ProgressNote.Text = Say(Ages[age].Key, Ages[age].Wordings) + (isThirsty ? TellWateringPrice(farmField) : "");
        }
        if (farmField.CurrentBuffData is { } buff && (buff, farmField.AutomateRemains) != _described)
        {
            _described = (buff, farmField.AutomateRemains);
            BuffNote.Text = Describe(buff, farmField.AutomateRemains);
        }
    }

    /// <summary>A click on the field waters it at once, so the price has to be seen before.</summary>
    string TellWateringPrice(Data_FarmField farmField) => farmField.TryGetCropData(out var crop)
        ? "\n" + GameLocalization.GetProp_Building(
            "FarmFieldWateringPrice", new TextArgs { ["gems"] = NumberUtils.ToWithComma(crop.GetWateringGemPrice(Stage.Stage.GetLevel())) })
        : "";

    /// <summary>What plants itself also tells how often it has done so.</summary>
    internal static string Describe(BuffData buff, int left) => buff.TrygetContentModifier(Replot, out var harvests)
        ? buff.BuffNameLocalized(new TextArgs { [Replot] = $"{(int)harvests - left}/{(int)harvests}" })
        : buff.GetPlantBuffName();

    void OnLocaleChanged()
    {
        (_age, _described) = (-1, default);
        if (_fsm.CurrentState == EState.Ready)
            SayReady();
        else if (_fsm.CurrentState == EState.Growing)
            UpdateNotes(FarmField!);
    }
}
