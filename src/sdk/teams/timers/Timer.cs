namespace Q7RPlatform.Covey.UI;

/// <summary>A countdown between two times. It is still running at exactly these times.</summary>
public sealed class Timer(DateTime startTime, DateTime destTime)
{
    public Timer(DateTime destTime) : this(DateTimeWrapper.Now, destTime) { }

    public DateTime startTime { get; private set; } = startTime;
    public DateTime destTime { get; private set; } = destTime;
    public bool IsDone => DateTimeWrapper.Now is var now && (now < startTime || now > destTime);
    public TimeSpan Span => destTime - DateTimeWrapper.Now;

    public void Update(DateTime newDestTime) => (startTime, destTime) = (DateTimeWrapper.Now, newDestTime);
}

/// <summary>A timer in its stored form, in whole seconds and without a time zone.</summary>
public sealed record SerializedTimer(string? startTimeString, string? destTimeString);
