using static SlimeFarm.Data_ContentSlimeCompany;

namespace SlimeFarm;

/// <summary>One of the eight steps of an outing. The leader shows an emote while it lasts.</summary>
public abstract class CompanyStep : CompanyPart
{
    readonly EBehaviorType? _emote;

    protected CompanyStep(Data_ContentSlimeCompany company, ECompanyState state, EBehaviorType? emote = null) : base(company) =>
        (company.CompanyState, _emote) = (state, emote);

    protected sealed override void Begin()
    {
        SetUp();
        if (State == EStageCommandState.Running && _emote is { } emote)
            Actor.Interaction.ShowEmote(emote);
    }

    /// <summary>Gives the leader and the members their orders. It may end the step already.</summary>
    protected abstract void SetUp();

    protected override void OnEnd(bool hasSucceeded)
    {
        if (_emote != null)
            Actor.Interaction.HideEmoji();
    }
}
