namespace Q7RModule.Swiftpost;

/// <summary>The relay between a publisher and its observers. It holds each of them once, until it unsubscribes.</summary>
public sealed class SubjectManager : ISubjectManager
{
    private readonly Dictionary<Type, HashSet<ISubjectEvent>> subjects = [];

    /// <summary>Returns a copy of the subscribers, so they may subscribe and unsubscribe while they are called.</summary>
    public IEnumerable<T> GetSubject<T>() where T : ISubjectEvent =>
        subjects.TryGetValue(typeof(T), out var subscribers) ? [.. subscribers.Cast<T>()] : [];

    public void SubscribeSubjectSpecific<T>(T eventHandler) where T : ISubjectEvent => Subscribe(typeof(T), eventHandler);

    public void SubscribeSubjects(ISubjectEvent eventHandler)
    {
        foreach (var subject in SubjectsOf(eventHandler))
            Subscribe(subject, eventHandler);
    }

    public void UnsubscribeSubjectSpecific<T>(T eventHandler) where T : ISubjectEvent =>
        subjects.GetValueOrDefault(typeof(T))?.Remove(eventHandler);

    public void UnsubscribeSubjects(ISubjectEvent eventHandler)
    {
        foreach (var subject in SubjectsOf(eventHandler))
            subjects.GetValueOrDefault(subject)?.Remove(eventHandler);
    }

    private static IEnumerable<Type> SubjectsOf(ISubjectEvent eventHandler) =>
        eventHandler.GetType().GetInterfaces().Where(typeof(ISubjectEvent).IsAssignableFrom);

    private void Subscribe(Type subject, ISubjectEvent eventHandler)
    {
        if (subject == typeof(ISubjectEvent))
            return;

        if (!subjects.TryGetValue(subject, out var subscribers))
            subjects[subject] = subscribers = new HashSet<ISubjectEvent>(ReferenceEqualityComparer.Instance);
        subscribers.Add(eventHandler);
    }
}
