namespace Q7RModule.Swiftpost;

/// <summary>Keeps the subscribers of each observer interface, so that a publisher need not know them.</summary>
public interface ISubjectManager
{
    IEnumerable<T> GetSubject<T>() where T : ISubjectEvent;
    void SubscribeSubjectSpecific<T>(T eventHandler) where T : ISubjectEvent;

    /// <summary>Subscribes the object to every observer interface that it implements.</summary>
    void SubscribeSubjects(ISubjectEvent eventHandler);

    void UnsubscribeSubjectSpecific<T>(T eventHandler) where T : ISubjectEvent;
    void UnsubscribeSubjects(ISubjectEvent eventHandler);
}
