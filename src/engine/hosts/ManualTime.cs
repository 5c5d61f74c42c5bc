namespace Lexiglade.Engine;

/// <summary>Clocks that move only when told to. The wall clock can be set; real time only ever goes forward.</summary>
public sealed class ManualTime(DateTimeOffset now) : TimeProvider
{
    private long elapsed;
    private long wallAtStart = now.UtcTicks;
    private TimeZoneInfo zone = ZoneOf(now);

    public override TimeZoneInfo LocalTimeZone => zone;
    public override long TimestampFrequency => TimeSpan.TicksPerSecond;

    public override long GetTimestamp() => Interlocked.Read(ref elapsed);
    public override DateTimeOffset GetUtcNow() => new(wallAtStart + GetTimestamp(), TimeSpan.Zero);

    public void Advance(double seconds) => Interlocked.Add(ref elapsed, (long)Math.Round(seconds * TimeSpan.TicksPerSecond));

    /// <summary>Sets the wall clock, and the time zone to its offset.</summary>
    public void Set(DateTimeOffset time) => (wallAtStart, zone) = (time.UtcTicks - GetTimestamp(), ZoneOf(time));

    private static TimeZoneInfo ZoneOf(DateTimeOffset time) =>
        TimeZoneInfo.CreateCustomTimeZone("Scripted", time.Offset, "Scripted", "Scripted");
}
