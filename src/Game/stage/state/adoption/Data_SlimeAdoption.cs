using System.Text.Json.Serialization;

namespace SlimeFarm;

/// <summary>The two offers of slimes that look for a home.</summary>
public sealed class Data_SlimeAdoption : Data_ContentBase
{
    const int BasicCandidates = 3, AdCandidates = 2;

    /// <summary>Up to so many adoptions only the kinds that cost nothing come.</summary>
    const int BeginnerAdoptions = 4;

    /// <summary>An offer has changed.</summary>
    public event Action<Data_SlimeAdoption>? OnUpdate;

    public BasicAdoptionState AdoptionBasicState { get; set; } = new();

    public AdoptionAdState AdoptionAdState { get; set; } = new();

    [JsonIgnore]
    public GachaRatioData? DefaultGachaRatioData { get; set; }

    [JsonIgnore]
    public bool IsValid => DefaultGachaRatioData != null && IsValidBasicState;

    [JsonIgnore]
    public bool IsValidBasicState => AdoptionBasicState.CandidateSlimes.Count > 0;

    /// <summary>Draws new candidates when the time of the old ones is up.</summary>
    public void RefreshAdoptionBasicState() => Renew(AdoptionBasicState, BasicCandidates, (gacha, index) =>
    {
        var isFree = index == 0 || AdoptionBasicState.AdoptionCount <= BeginnerAdoptions;
        return (isFree ? gacha.RunGacha_SlimeTrapForFree() : gacha.RunGacha_SlimeTrap(), gacha.RunGacha_SlimeRarity());
    });

    public void RefreshAdoptionAdState() => Renew(AdoptionAdState, AdCandidates, static (gacha, _) =>
        (gacha.RunGacha_SlimeTrap(), (ERarity)Math.Min((int)gacha.RunGacha_SlimeTrapRarity(), (int)ERarity.Epic)));

    /// <summary>Closes the basic offer; only an adoption counts. Who was not chosen goes on.</summary>
    public void SetBasicStateAdopted(bool adopted, AdoptionSlimeData? chosen = null)
    {
        if (adopted)
            AdoptionBasicState.AdoptionCount++;
        MarkBasicState(isAdopted: true, chosen);
    }

    /// <summary>The slime that was adopted could not come: the player may choose again.</summary>
    public void TakeBackBasicAdoption()
    {
        AdoptionBasicState.AdoptionCount--;
        MarkBasicState(isAdopted: false);
    }

    void MarkBasicState(bool isAdopted, AdoptionSlimeData? chosen = null)
    {
        foreach (var candidate in AdoptionBasicState.CandidateSlimes)
            (candidate.IsAdopted, candidate.HasGoneOn) = (isAdopted, chosen != null && candidate != chosen);
        OnUpdate?.Invoke(this);
    }

    /// <summary>A draw without a result leaves its place empty.</summary>
    void Renew(AdoptionOffer offer, int count, Func<GachaRatioData, int, (SlimeData? Kind, ERarity Rarity)> draw)
    {
        if (offer.RemainCandidateTime > 0 || DefaultGachaRatioData is not { } gacha)
            return;
        offer.Clear();
        offer.RemainCandidateTime = AdoptionAdConst.MaxRemainCandidateTime;
        for (var i = 0; i < count; i++)
        {
            if (draw(gacha, i) is ({ } kind, var rarity))
                offer.CandidateSlimes.Add(new() { SlimeGuid = kind.guid, SlimeRarity = rarity, Price = kind.GetPricePurhcaseByGem() });
        }
        OnUpdate?.Invoke(this);
    }
}
