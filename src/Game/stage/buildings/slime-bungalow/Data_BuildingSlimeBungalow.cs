namespace SlimeFarm;

/// <summary>The beds of a bungalow and who sleeps in them. More can be bought.</summary>
public sealed class Data_BuildingSlimeBungalow : Data_BuildingBase
{
    public int SeatCountMax { get; set; }

    /// <summary>One entry for each bed: the id of the slime in it, or 0.</summary>
    public List<int> ResidentSlimeInstanceIdList { get; set; } = [];

    public int SeatCount => ResidentSlimeInstanceIdList.Count;

    public void Initialize(int initialSeatCount) => ResidentSlimeInstanceIdList = [.. new int[initialSeatCount]];

    /// <summary>Gives a slime the first free bed; false when there is none.</summary>
    public bool Seat(int slimeInstanceID) => Replace(0, slimeInstanceID);

    public bool UnSeat(int slimeInstanceID) => Replace(slimeInstanceID, 0);

    public void AddNewSeat() => ResidentSlimeInstanceIdList.Add(0);

    public bool IsAvailableToBuyNewSlimeSeat() => SeatCount < SeatCountMax;

    public bool HasEmptySeat() => ResidentSlimeInstanceIdList.Contains(0);

    bool Replace(int resident, int successor)
    {
        var bed = ResidentSlimeInstanceIdList.IndexOf(resident);
        if (bed < 0)
            return false;
        ResidentSlimeInstanceIdList[bed] = successor;
        return true;
    }
}

/// <summary>Keeps the bungalows.</summary>
public sealed class Data_BuildingSlimeBungalowController : Data_BuildingControllerBase<Data_BuildingSlimeBungalow>
{
    /// <summary>Beds of all bungalows, taken or not.</summary>
    public int GetActiveBungalowSeatCount() => DataInstanceDic.Values.Sum(static bungalow => bungalow.SeatCount);

    /// <summary>Beds that all bungalows can have together.</summary>
    public int GetMaxBungalowSeatCount() => DataInstanceDic.Values.Sum(static bungalow => bungalow.SeatCountMax);

    public bool IsInBungalow(int slimeInstanceID) =>
        DataInstanceDic.Values.Any(bungalow => bungalow.ResidentSlimeInstanceIdList.Contains(slimeInstanceID));

    /// <summary>A slime that was still on its way when the farm was saved lives outside: its bed is free again.</summary>
    public override void AfterLoadToFile()
    {
        foreach (var (id, bungalow) in DataInstanceDic)
        {
            foreach (var resident in bungalow.ResidentSlimeInstanceIdList.Where(resident => !LivesIn(id, resident)).ToArray())
                bungalow.UnSeat(resident);
        }
    }

    protected override void OnNewInstanceGenerated(int instanceId, Data_BuildingSlimeBungalow newInstance)
    {
        var definition = MasterData.StageDefinitionData.Current;
        newInstance.Initialize(definition.BungalowSeatCount);
        newInstance.SeatCountMax = definition.BungalowSeatCountMax;
    }

    bool LivesIn(int bungalowId, int slimeId) =>
        _gameStageContext!.Data.Actors.Get(slimeId) is StageActor_Slime slime && slime.Context.BungalowInstanceId == bungalowId;
}
