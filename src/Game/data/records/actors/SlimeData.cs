using System.Text.Json.Serialization;

namespace SlimeFarm;

/// <summary>A kind of slime in one of its two forms, baby or evolved.</summary>
public sealed class SlimeData : StageActorData
{
    const int HighestGrade = 5;

    public SlimeData() => NeedManagedInstanceId = true;

    /// <summary>1 to 5 stars.</summary>
    public int StarGrade { get; set; } = 1;

    /// <summary>What it becomes; null for a final form.</summary>
    public SlimeData? EvolveData { get; set; }

    /// <summary>Favourite foods, with the experience each gives.</summary>
    public Dictionary<FoodData, int> EvolveFavorieFoodExp { get; set; } = [];

    /// <summary>Experience from any other meal.</summary>
    public int EvolveExp { get; set; }

    public int EvolveExpMax { get; set; }

    /// <summary>Share of the maximum from which it shows what it longs for; a final form's cap.</summary>
    public float EvolveExpLimitRatio { get; set; } = 0.5f;

    public EItemType ProduceItemType { get; set; } = EItemType.Gem;

    public float ProduceAmountPerSecond { get; set; }

    public int ProduceStorageMax { get; set; }

    /// <summary>Chance of odd colours.</summary>
    public float MutateRatio { get; set; } = 0.01f;

    public Hue ColorMutation { get; set; } = new(360, 1, 1);

    public EPettingAnimationType PettingAnimationType { get; set; }

    /// <summary>It doesn't touch the ground.</summary>
    public bool IsHovering { get; set; }

    /// <summary>It comes alive when the others go to bed.</summary>
    public bool IsNightActive { get; set; }

    /// <summary>Its place in the meadow behind the title, from 1 at the left; 0 stays away.</summary>
    public int PlaceOnTitle { get; set; }

    /// <summary>The name of its set of movements.</summary>
    [JsonIgnore]
    public string Movements => IsHovering ? "hover" : "slime";

    /// <summary>Scale of the effects around it when it arrives, evolves or is sold.</summary>
    public float EvolveEffectScale { get; set; } = 1;

    /// <summary>Where the effect of its evolution ends.</summary>
    public Vector3 EvolveEffectLocalPosition { get; set; } = new(0, 0.2f, 0);

    /// <summary>Table manners; empty leaves them to its rarity.</summary>
    public List<EEatingPattern> FavoriteEattingPatterns { get; set; } = [];

    public List<BuildingData> FavoriteBuildings { get; set; } = [];

    /// <summary>Pictures of a slime that dangles from the pointer.</summary>
    public List<Sprite> CatchSprites { get; set; } = [];

    public int CatchSpritesAnimFrameSpeed { get; set; } = 8;

    /// <summary>A final form that can still gain a star.</summary>
    [JsonIgnore]
    public bool IsMergeable => EvolveData == null && StarGrade < HighestGrade;

    /// <summary>Experience from which it shows what it longs for.</summary>
    public int GetEvolveExpLimitByStarGrade() => (int)MathF.Floor(EvolveExpLimitRatio * EvolveExpMax);

    /// <summary>Gems that a buyer pays per level.</summary>
    public int GetPriceSellByGem()
    {
        var price = PriceSell.GetValueOrDefault(EItemType.Gem);
        if (price == 0)
            Log.Error($"판매 가격이 지정되어있지 않습니다. title={title} price={price}");
        return price;
    }
}

/// <summary>Odd colours: a turn of the hue in degrees, and factors of saturation and brightness.</summary>
public readonly record struct Hue(int H, float S, float V);
