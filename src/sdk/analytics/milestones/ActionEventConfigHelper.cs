namespace Lexiglade.Analytics;

/// <summary>A source of the counters' configuration.</summary>
public abstract class ActionEventConfigHelper
{
    public abstract ActionEventConfig[] Configs { get; }

    public abstract event Action<ActionEventConfigHelper>? OnFetchComplete;

    public abstract void Init();
}
