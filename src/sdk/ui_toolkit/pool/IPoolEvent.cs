using Q7RModule.Swiftpost;

namespace Q7RModule.CXPool;

/// <summary>Why the pool made an object: none was free when one was asked for, or ahead of use.</summary>
public enum InstantiateReason { GetItem, WarmUp }

/// <summary>An observer of all that the pool does.</summary>
public interface IPoolEvent : ISubjectEvent
{
    void OnInstantiate(string itemName, InstantiateReason reason);
    void OnGetItem(string itemName);
    void OnAbandon(string itemName);
    void OnClearPool();
    void OnBeforeClearPool();
}
