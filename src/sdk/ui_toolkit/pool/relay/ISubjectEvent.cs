namespace Q7RModule.Swiftpost;

/// <summary>Marks an interface as one that observers subscribe under.</summary>
public interface ISubjectEvent;
