using Q7RPlatform.Core;

namespace Lexiglade.Analytics;

/// <summary>The milestone counters by their keys: where game and SDK report what counts towards one.</summary>
public static class ActionEventManager
{
    private sealed class State
    {
        public readonly OrderedDictionary<string, ActionEventBase> allActionEvent = [];
        public string CoinInventoryId = "coin";
    }

    /// <summary>The item whose gains and uses count as money.</summary>
    public static string CoinInventoryId => Own.CoinInventoryId;

    private static State Own => Run.State<State>();

    public static void SetCoinInventoryId(string id) => Own.CoinInventoryId = id;

    /// <exception cref="ArgumentException">Its key is taken.</exception>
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

    /// <summary>The counters start once the first picture shows, still ahead of all that feeds them.</summary>
    public static void BeforeSceneLoad()
    {
        Debugger.Verbose("ActionEventManager::BeforeSceneLoad");
        TaskManager.DoAfterFirstPicture(StartAll);
    }

    /// <summary>An unknown key is a mistake, except in a program that has no counters at all.</summary>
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
