namespace SlimeFarm;

public sealed partial class GameStageLogic
{
    /// <summary>So many piles nearby, and new gems come in a few large ones.</summary>
    const int GemCrowd = 50;

    const float CrowdReach = 2;
    const int CrowdPiles = 5, SmallestCrowdPile = 1000;

    /// <summary>How far piles of one drop lie to each side of its place, and before and behind it.</summary>
    static readonly Vector2 Scatter = new(0.2f, 0.09f);

    static readonly int[] GemChunkSizes = [1000000, 100000, 10000, 1000, 100, 10, 1];

    /// <summary>Lets items fall onto the farm, where they can be picked up.</summary>
    /// <param name="items">What falls; the caller may change them at once.</param>
    /// <param name="localPosition">Where.</param>
    /// <param name="pickupable">The player may take them.</param>
    /// <param name="useChunk">Gems fall in several piles, foods piece by piece.</param>
    public async Task<List<StageObjectRoot>> TryDropItemToWorld(
        IReadOnlyDictionary<EItemType, int> items, Vector2 localPosition, bool pickupable, bool useChunk)
    {
        var made = new List<StageObjectRoot>();
        var place = View.ClampPositionInBackground(localPosition);
        var falling = items.Where(item => item.Value > 0 && Data.MasterData.PropData.TryGetItemData(item.Key, out _)).ToArray();
        foreach (var (type, count) in falling)
            OnTheWay.Send(type, count);
        foreach (var (type, count) in falling)
        {
            Data.MasterData.PropData.TryGetItemData(type, out var data);
            if (data is EtcData)
                DropPiles();
            else
                await DropPieces();

            void DropPiles()
            {
                foreach (var (size, offset) in useChunk ? SplitIntoPiles(type, count, place) : [(count, Vector2.Zero)])
                    Make(size, place + offset);
            }

            async Task DropPieces()
            {
                for (var left = count; left > 0; left -= useChunk ? 1 : count)
                {
                    Make(useChunk ? 1 : count, place with { Y = 0 }); // food lies on the lane, where everybody comes by
                    await made[^1].WaitForObject(StageToken);
                }
            }

            void Make(int size, Vector2 at)
            {
                OnTheWay.Arrive(type, size);
                made.AddRange(Presenter.Creator.Create(data!, 1, at, customUserData: new DropItem(type, size, pickupable)));
            }
        }
        return made;
    }

    List<(int Size, Vector2 Offset)> SplitIntoPiles(EItemType type, int count, Vector2 place) =>
        type == EItemType.Gem && IsCrowdedWithGems(place) ? SplitIntoFew(count) : SplitByDecades(count);

    bool IsCrowdedWithGems(Vector2 place) =>
        Data.Props.GetPropsOfType<StagePropETC_Gem>().Count(gem => Vector2.Distance(gem.GetLocalPosition(), place) < CrowdReach) > GemCrowd;

    static List<(int Size, Vector2 Offset)> SplitIntoFew(int count)
    {
        var piles = new List<(int, Vector2)>(CrowdPiles);
        var size = Math.Max((count + CrowdPiles - 1) / CrowdPiles, SmallestCrowdPile);
        for (; count > 0; count -= size)
            piles.Add((Math.Min(size, count), Vector2.Zero));
        return piles;
    }

    /// <summary>
    /// 1234 becomes 1000, 100, 100, 10, 10, 10 and four ones. A round thousand loses a random part first: one pile looks poor.
    /// </summary>
    static List<(int Size, Vector2 Offset)> SplitByDecades(int count)
    {
        var piles = new List<(int, Vector2)>();
        foreach (var size in GemChunkSizes)
        {
            if (count >= 1000 && count == size)
                Add(Rng.Shared.Range(0, count / 3));
            while (count >= size)
                Add(size);
        }
        return piles;

        void Add(int size)
        {
            if (size > 0)
                piles.Add((size, Scatter * new Vector2(Rng.Shared.Range(-1f, 1f), Rng.Shared.Range(-1f, 1f))));
            count -= size;
        }
    }
}
