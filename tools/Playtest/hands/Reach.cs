using static SlimeFarm.CursorInteraction;

namespace SlimeFarm.Playtest;

/// <summary>Counts what the hand has met, by kind: what it never meets, it never disturbs.</summary>
public sealed class Reach : IDisposable
{
    const string
        Panels = "panels", Pranks = "pranks", Commands = "commands", Pointer = "uses of the pointer", Counts = "counted by the farm",
        Lines = "lines of the guide";

    readonly Sights _sights = new();
    readonly IDisposable _panels, _commands;
    EInteraction _use;

    public Reach()
    {
        _sights.Expect(Panels, PanelList.All.Keys.Select(static panel => $"{panel}"));
        _sights.Expect(Pranks, Prank.All.Select(static prank => prank.Name));
        _sights.Expect(Commands, typeof(BM_Base).Assembly.GetTypes()
            .Where(static type => !type.IsAbstract && type.IsAssignableTo(typeof(BM_Base)) && !type.IsAssignableTo(typeof(BM_MobileBase)))
            .Select(static type => type.Name));
        _sights.Expect(Pointer, Enum.GetNames<EInteraction>());
        _sights.Expect(Counts, Enum.GetNames<EStatisticsType>());
        _sights.Expect(Lines, GameLocalization.GetKeys("NpcNoti").Select(FarmCensus.ToLine));
        _panels = WorldMessageBroker.Receive<UIViewEvent>().Subscribe(message => _sights.See(Panels, $"{message.PanelType}"));
        _commands = UIMessageBroker.Receive<UIMsgButtonMethod>().Subscribe(message => _sights.See(Commands, message.Method.GetType().Name));
        GameLocalization.OnAnyLookUp += Read;
    }

    /// <summary>A farm is played anew.</summary>
    public void Follow(GameStage farm) =>
        farm.Data.Player.Context.Statistics.OnStatisticChanged += (count, _) => _sights.See(Counts, $"{count}");

    /// <summary>It got as far as it was meant to.</summary>
    public void Finish(Prank prank) => _sights.See(Pranks, prank.Name);

    /// <summary>After every frame.</summary>
    public void Look()
    {
        var use = Services.Get<ManagerCursor>().CursorInteraction.Type;
        if (use != _use)
            _sights.See(Pointer, $"{use}");
        _use = use;
    }

    public void Print() => _sights.Print(1);

    public void Dispose()
    {
        _panels.Dispose();
        _commands.Dispose();
        GameLocalization.OnAnyLookUp -= Read;
    }

    void Read(string table, string key)
    {
        if (table == "NpcNoti")
            _sights.See(Lines, FarmCensus.ToLine(key));
    }
}
