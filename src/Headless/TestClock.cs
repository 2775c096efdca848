namespace Orvane.Headless;

/// <summary>The time of one test, for its game and for the server's answers to it. Only the test moves it.</summary>
public sealed class TestClock : TimeProvider
{
    private long ticks = new DateTime(2026, 3, 3, 12, 0, 0).Ticks;

    /// <summary>Nobody's: whoever takes the wall's clock for the server's is hours off.</summary>
    public override TimeZoneInfo LocalTimeZone { get; } = TimeZoneInfo.CreateCustomTimeZone("aboard", new(5, 30, 0), null, null);

    public override long TimestampFrequency => TimeSpan.TicksPerSecond;

    public override DateTimeOffset GetUtcNow() => new(GetTimestamp(), TimeSpan.Zero);

    public override long GetTimestamp() => Interlocked.Read(ref ticks);

    public void Move(TimeSpan by) => Interlocked.Add(ref ticks, by.Ticks);
}
