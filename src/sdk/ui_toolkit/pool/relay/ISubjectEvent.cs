namespace Q7RModule.Swiftpost;

/// <summary>The base of every interface that observers can subscribe to with <see cref="ISubjectManager"/>.</summary>
public interface ISubjectEvent;
