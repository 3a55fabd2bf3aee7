/*
 * Tallies which plans, commands, moods, guide lines and other content turn up while a farm runs,
 * and reports what stayed away. The constructor registers the expected names by kind and
 * subscribes to commands, look-ups and gifts; Dispose undoes the subscriptions. Whatever raises no
 * event is polled: Look after each frame for ended commands, LookRound about once a second for the
 * state of actors, props and buildings. Both ways end in the shared sights, which FindMissing and
 * Print weigh against notes embedded in the assembly, while Note adds this run to a notes file.
 */
using System.Text.Json;
using R3;

namespace SlimeFarm.Playtest;

/// <summary>Counts everything that a farm can show, by kind. What never comes is dead content, or has no caller.</summary>
public sealed class FarmCensus : IDisposable
{
    /// <summary>
    /// Each kind ties the names expected in the constructor to the sightings reported later, so
    /// both sides must use the same constant.
    /// </summary>
    const string
        Plans = "plans", Commands = "commands", Manners = "manners", Moods = "moods", Health = "health", Characters = "characters",
        Bubbles = "bubbles", Lines = "lines", Buffs = "buffs", Guests = "buildings with guests", Gifts = "gifts", Meals = "meals",
        Rewards = "rewards of meals", Merchants = "merchants", Helpers = "helpers and visitors", Colors = "colours";

    const int HoursOfADay = 24;

    /// <summary>How near a slime stands to what it has come to see.</summary>
    const float Beside = 0.3f;

    /// <summary>What may stay away.</summary>
    static readonly HashSet<string> Uncalled =
    [
        // the text has it, but nothing that calls for it
        "FollowMouseCommand", "GotoNearByEmptyFieldAndPray", "SuicideCommand", "CheckItemCountInInventoryCommand", "ClothingCommand",
        "Dirty", "SickMild", "SickSevere", "Critical", "Recovered", "Dead", "Invincible", "Firefly", "NeedBuilding_CropsStand",
        "FarmGroundExpanded",

        // a slime's diary does not hear of it
        .. from deed in (string[])["Play", "IdleLookArount", "MoveToFavoritePlace"]
           from end in (string[])["Success", "Failed"]
           select $"SlimeBehavior{end}Message_{deed}",
        "SlimeBehaviorFailedMessage_Pet",

        // it has room for what it does most, and nobody is ill that often
        "SlimeBehaviorSuccessMessage_Recovery", "SlimeBehaviorFailedMessage_Recovery", "SlimeBehaviorFailedMessage_Campfire",

        // only in the lessons, with content that lacks something, or once in a thousand traps
        "MustInstallAtPreviewPosition", "FacilityNeedSelect", "FusionFailed", "SlimeTrapFailed", "SlimeTrapGreatSuccess",
    ];

    static readonly JsonSerializerOptions Indented = new() { WriteIndented = true };

    readonly Sights _sights = new();
    /// <summary>
    /// The latest name for each subject and kind, which lets a lasting state count once instead of
    /// at every look.
    /// </summary>
    readonly Dictionary<(object Subject, string Kind), string?> _last = [];
    /// <summary>
    /// Commands that have begun and whose end has not been counted yet; Begin adds them and Look
    /// takes them out.
    /// </summary>
    readonly List<IStageCommand> _running = [];
    readonly IDisposable _giftTaken;
    /// <summary>
    /// Game days watched so far, with fractions. It grows only in LookRound, so time stepped
    /// without that call is not counted.
    /// </summary>
    float _days;
    int _today;

    public FarmCensus()
    {
        var records = Services.Get<MasterData>();
        _sights.Expect(Plans, records.Database.GetDataList<AIPlan>().Select(static plan => plan.title));
        // Found by reflection, so a new concrete command is expected as soon as it exists and must
        // then either turn up or be listed in Uncalled.
        _sights.Expect(Commands, typeof(IStageCommand).Assembly.GetTypes()
            .Where(static type => !type.IsAbstract && type.IsAssignableTo(typeof(IStageCommand))).Select(static type => type.Name));
        // The enum's name is part of each entry, because different patterns may share a member
        // name.
        _sights.Expect(
            Manners, [.. Name<EEatingPattern>(), .. Name<EDancePattern>(), .. Name<ECarryingPattern>(), .. Name<ELookAroundPattern>()]);
        _sights.Expect(Moods, Enum.GetNames<EMoodType>());
        _sights.Expect(Health, Enum.GetNames<EHealthType>());
        _sights.Expect(Characters, Enum.GetNames<EPersonalityTag>());
        _sights.Expect(Bubbles, Assets.Category("Emote").Select(static emote => emote.Key));
        _sights.Expect(Lines, GameLocalization.GetKeys("NpcNoti").Select(ToLine));
        _sights.Expect(Buffs, records.BuffDataList.Select(static buff => buff.title));
        _sights.Expect(Guests, FullFarm.Kinds.Select(static kind => $"{kind}"));
        _sights.Expect(Gifts, records.DailyGiftGroup.Select(static gift => gift.title));
        _sights.Expect(Meals, records.FoodData.DataList.Select(static food => food.title));
        _sights.Expect(Rewards, records.FoodData.DataList
            .SelectMany(static food => food.ItemRewardsWhenEatComplete.Keys).Select(static item => $"{item}"));
        _sights.Expect(Merchants, records.MarketData.MarketDataList.Select(static merchant => $"{merchant.Type}"));
        _sights.Expect(Helpers, records.ActorData.NpcDataList.Select(static npc => npc.title));
        _sights.Expect(Colors, ["odd"]);
        // These events are static and hold on to the census, which goes on counting until Dispose
        // detaches it.
        CommandRunner.OnAnyCommandBegin += Begin;
        GameLocalization.OnAnyLookUp += Read;
        _giftTaken = UIMessageBroker.Receive<BM_UIComponentDailyGiftItem>().Subscribe(Take);
    }

    static GameStage Farm => Farms.Current;

    static GameStageDataContent Contents => Farm.Data.Contents.Context;

    public void Dispose()
    {
        CommandRunner.OnAnyCommandBegin -= Begin;
        GameLocalization.OnAnyLookUp -= Read;
        _giftTaken.Dispose();
    }

    /// <summary>Looks at what has ended, after every frame.</summary>
    public void Look()
    {
        // The test also does the counting: a command is handed to End in the same step that
        // removes it, so it counts once. The comparison relies on the enum's order, where every
        // state below Success is still under way.
        _running.RemoveAll(command =>
        {
            if (command.State < EStageCommandState.Success)
                return false;
            End(command);
            return true;
        });
    }

    /// <summary>Looks round the farm, once a game second or so.</summary>
    public void LookRound(float seconds = 1)
    {
        // The hour is taken before and after the clock moves, and a new one begins when the whole
        // number grows. From 0.04 to 0.05 days it goes from 0.96 to 1.2, so from hour 0 to hour 1.
        // A step across several hours still begins just one.
        var hours = (int)(HoursOfADay * _days);
        _days += seconds / Farm.Data.Player.Context.InGameTime.DayTimeSeconds;
        if ((int)(HoursOfADay * _days) > hours)
            _sights.BeginHour();
        foreach (var actor in Farm.Data.Actors.GetAll())
        {
            Note(actor, Plans, actor.BehaviorAI.CurrentPlan?.plan.title);
            Note(actor, Helpers, actor.Data.title);
            if (actor is StageActor_Slime { Context.IsInBungalow: false } slime)
                LookAt(slime);
        }
        foreach (var thing in Farm.Data.Actors.GetAll().Concat<StageObjectBase>(Farm.Data.Props.GetAll()))
        {
            // The buff itself is the subject, so a second buff of the same title on the same thing
            // counts again.
            foreach (var buff in thing.BuffController.ActiveBuffs)
                Note(buff, Buffs, buff.Data.title);
        }
        // The stand's id is the subject, so each change of merchant at one stand is a new
        // sighting.
        foreach (var (id, stand) in Contents.MarketBuildingController.DataInstanceDic)
            Note(id, Merchants, $"{stand.CurrentMarketType}");
        foreach (var field in Contents.FarmFieldController.DataInstanceDic.Values)
            Note(field, Buffs, field.CurrentBuffData?.title);
        // The rest runs once for each new day. As the field starts at zero, a farm on day 0 gets
        // there when its day first changes.
        if (_today == Farm.Data.Player.Context.InGameTime.DayIndex)
            return;
        _today = Farm.Data.Player.Context.InGameTime.DayIndex;
        _last.Clear(); // what lasts counts once a day, and who has gone is let go
        foreach (var slime in Farm.Data.Actors.Slimes)
            SlimeDiary.Read(slime); // it looks its lines up
    }

    public void Print() => _sights.Print(_days, ReadNotes());

    /// <summary>Adds what was seen to the measure for later runs.</summary>
    public void Note(string file)
    {
        // Starts from the file on disk, not from the embedded notes, so that several runs can add
        // to it one after another. The sights change the dictionary in place before it is written
        // back.
        var notes = Read(File.ReadAllText(file));
        _sights.Note(_days, notes);
        File.WriteAllText(file, JsonSerializer.Serialize(notes, Indented) + "\n");
    }

    /// <summary>
    /// What the farm shows no longer, or not yet. New content needs somebody who calls for it; what only the player brings out, one of the
    /// <see cref="Errands"/>.
    /// </summary>
    public IReadOnlyList<string> FindMissing() =>
    [
        .. _sights.FindMissing(_days, ReadNotes())
            .Where(static missing => !Uncalled.Contains(missing.Name))
            .Select(static missing => $"nobody has seen {missing.Name} ({missing.Kind})"),
    ];

    static Dictionary<string, Dictionary<string, double>> ReadNotes()
    {
        // The resource must be embedded under exactly this name; otherwise the stream is null and
        // the reader's constructor throws.
        using var notes = new StreamReader(typeof(FarmCensus).Assembly.GetManifestResourceStream("census.json")!);
        return Read(notes.ReadToEnd());
    }

    static Dictionary<string, Dictionary<string, double>> Read(string notes) =>
        JsonSerializer.Deserialize<Dictionary<string, Dictionary<string, double>>>(notes)!;

    static IEnumerable<string> Name<T>() where T : struct, Enum => Enum.GetValues<T>().Select(static manner => ToName(manner));

    /// <summary>
    /// Drops the leading E and the word Pattern, so a member of EEatingPattern becomes "Eating."
    /// followed by its own name.
    /// </summary>
    static string ToName(Enum manner) => $"{manner.GetType().Name[1..].Replace("Pattern", "", StringComparison.Ordinal)}.{manner}";

    /// <summary>A line has several wordings.</summary>
    public static string ToLine(string key) => key.TrimEnd('0', '1', '2', '3', '4', '5', '6', '7', '8', '9');

    void LookAt(StageActor_Slime slime)
    {
        Note(slime, Moods, $"{slime.Status.Mood.GetDominant()}");
        Note(slime, Health, $"{slime.FSMHealth.GetCurrentHealthType()}");
        Note(slime, Colors, slime.Context.IsColorMutation ? "odd" : null);
        // A hidden bubble gives null, which Note remembers, so the same emote counts anew when it
        // is shown again.
        Note(
            slime, Bubbles, slime.EmojiController is { Object.ActiveSelf: true } bubble ? bubble.Get<SpriteRenderer>()?.Sprite?.Key : null);
        // A slime can have several tags at once, so the tag is part of the subject; with the slime
        // alone they would overwrite each other and count at every look. The last argument is 0 up
        // to level 9 and 1 from level 10.
        foreach (var tag in slime.Context.GetPersonalityTags(2, slime.Status.Stats.Get(EStatusType.Level)!.Current >= 10 ? 1 : 0))
            Note((slime, tag), Characters, $"{tag}");
        Note(slime, Guests, FindHost(slime)?.BuildingType.ToString());
    }

    /// <summary>
    /// A perch settles it. Otherwise a slime is a guest if it stands idle under a plan to go to its
    /// favourite place, with a building of a favourite kind less than 0.3 to its side.
    /// </summary>
    static StagePropBuilding? FindHost(StageActor_Slime slime)
    {
        if (slime.Perch is { } perch)
            return perch;
        var isAtFavorite =
            slime is { CommandRunner.IsIdle: true, BehaviorAI.CurrentPlan.plan.targetEBehavior: EBehaviorType.MoveToFavoritePlace };
        return isAtFavorite
            ? Farm.Data.Props.GetPropsOfType<StagePropBuilding>().FirstOrDefault(building =>
                slime.SlimeData.FavoriteBuildings.Exists(kind => kind.eBuildingType == building.BuildingType)
                && slime.GetSideDistance(building.GetLocalPosition()) < Beside)
            : null;
    }

    /// <summary>Counts what begins, not how long it lasts.</summary>
    void Note(object subject, string kind, string? name)
    {
        // Names A, A, null, A on successive looks count twice: null is stored without being
        // counted and so parts the two stays. A subject not known yet reads as null.
        if (_last.GetValueOrDefault((subject, kind)) == name)
            return;
        _last[(subject, kind)] = name;
        if (name != null)
            _sights.See(kind, name);
    }

    void Begin(IStageCommand command)
    {
        // Base classes are seen too, so a concrete command that others derive from also counts
        // when one of those begins.
        for (var type = command.GetType(); type != null; type = type.BaseType)
            _sights.See(Commands, type.Name);
        _running.Add(command);
    }

    void End(IStageCommand command)
    {
        // The manner counts however the command ended; everything below the next check needs
        // success.
        if (command is CompositeCommand { Manner: { } manner })
            _sights.See(Manners, ToName(manner));
        if (command.State != EStageCommandState.Success)
            return;
        if (command is MoveToObjectCommand { Target: StagePropBuilding building })
            _sights.See(Guests, $"{building.BuildingType}");
        // Only a finished interaction with food is a meal, and every kind of reward which that
        // food lists is counted with it.
        if (command is not InteractCommand { Target: StagePropFood { FoodData: var food } })
            return;
        _sights.See(Meals, food.title);
        foreach (var reward in food.ItemRewardsWhenEatComplete.Keys)
            _sights.See(Rewards, $"{reward}");
    }

    void Read(string table, string key)
    {
        if (table == "NpcNoti")
            _sights.See(Lines, ToLine(key));
    }

    void Take(BM_UIComponentDailyGiftItem gift)
    {
        // The payload is the index of the chosen option on that day's gift, whose guid leads to
        // the group and its title. Messages with another payload are passed over.
        if (gift.Payload is int choice)
            _sights.See(Gifts, Farm.Data.MasterData.DailyGiftGroup.First(group =>
                group.guid == Contents.DailyGiftController.GetOrAddInstanceData(gift.DayIndex)!.Options[choice].GiftGroupGuid).title);
    }
}
