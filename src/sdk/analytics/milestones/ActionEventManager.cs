using Lexiglade.Store;
using Q7RPlatform.Core;

namespace Lexiglade.Analytics;

/// <summary>All milestone counters by their keys. Game and SDK report here what counts towards a milestone.</summary>
public static class ActionEventManager
{
    private sealed class State
    {
        public readonly OrderedDictionary<string, ActionEventBase> allActionEvent = [];
        public string CoinInventoryId = ItemId.Coin;
    }

    /// <summary>The item whose gains and uses count as money.</summary>
    public static string CoinInventoryId => Own.CoinInventoryId;

    private static State Own => Run.State<State>();

    public static void SetCoinInventoryId(string id) => Own.CoinInventoryId = id;

    /// <exception cref="ArgumentException">Another counter has the same key.</exception>
    [ReceiveInterfaceMethod(ReceiveInterfaceLoadType.AfterCodeLoad)]
    public static void SetActionEvent(ActionEventBase actionEvent)
    {
        Debugger.Verbose($"call SetActionEvent !! :: add ActionEvent to allActionEvent (dict) : {Run.Clock.RealTime}");
        Own.allActionEvent.Add(actionEvent.Key, actionEvent);
    }

    [ReceiveInterfaceMethod(ReceiveInterfaceLoadType.AfterCodeLoad)]
    public static void SetActionEventConfigHelper(ActionEventConfigHelper helper)
    {
        Debugger.Verbose("call SetActionEventConfigHelper !! :: will ActionEventConfigHelper.Init()");
        helper.Init();
        helper.OnFetchComplete += OnReadyActionEventConfig;
    }

    /// <summary>Starts the counters once the first picture is shown, before anything reports to them.</summary>
    public static void BeforeSceneLoad()
    {
        Debugger.Verbose("ActionEventManager::BeforeSceneLoad");
        TaskManager.DoAfterFirstPicture(StartAll);
    }

    /// <summary>Returns the counter, or null. Logs an error for an unknown key, except in a program without any counters.</summary>
    public static ActionEventBase? GetActionEvent(string key)
    {
        if (!Own.allActionEvent.TryGetValue(key, out var found) && Own.allActionEvent.Count > 0)
            Log.Error($"not contains ActionEvent Key : {key}");

        return found;
    }

    public static void AddValue(string key, int n)
    {
        if (GetActionEvent(key) is { } counter)
            counter.SetValue(counter.Value + n);
    }

    public static void SetValue(string key, int value) => GetActionEvent(key)?.SetValue(value);

    private static void StartAll()
    {
        var all = Own.allActionEvent.Values;
        foreach (var daily in all.Where(each => each.Type == ActionEventType.DAILY))
            PeriodicTimer.Add(TimeSpan.FromDays(1), daily.Reset);

        foreach (var each in all)
            each.Start();

        PeriodicTimer.Start();
    }

    private static void OnReadyActionEventConfig(ActionEventConfigHelper helper)
    {
        Debugger.Verbose("OnReadyActionEventConfig !!");
        foreach (var config in helper.Configs)
        {
            Debugger.Verbose($"{config.key} : cv30BoundaryValue : {config.cv30BoundaryValue}");
            GetActionEvent(config.key ?? "")?.Config = config;
        }
    }
}
