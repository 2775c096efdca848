/*
 * Checks how SharedManager turns seconds into text: durations in three forms, the time since a
 * moment, and the age of a chat message. The rows sit at the limits where a unit changes or
 * rounding sets in.
 */
namespace Orvane.Game.Tests.Engine.Shared;

public sealed class ClockTests
{
    private const int Day = 86400;

    /// <summary>
    /// Opens a game because the tests reach SharedManager through its static Instance; the bench
    /// itself is not needed.
    /// </summary>
    public ClockTests() => _ = Benches.Shipped();

    /// <summary>
    /// A year counts as 52 weeks, or 364 days, so 400 days leave 36, which is 5w 1d. The digits
    /// have no place for days once there are weeks. In the single form 90 seconds is still "1m+",
    /// while 91 is past the half and becomes "2m".
    /// </summary>
    [Theory]
    [InlineData(-5, "0s", "00:00:00", "0s")]
    [InlineData(90, "1m 30s", "00:01:30", "1m+")]
    [InlineData(91, "1m 31s", "00:01:31", "2m")]
    [InlineData(3600, "1h", "01:00:00", "1h+")]
    [InlineData(3725, "1h 2m", "01:02:05", "1h+")]
    [InlineData(90000, "1d 1h", "01:01:00:00", "1d+")]
    [InlineData(8 * Day + 2 * 3600 + 184, "1w 1d", "01:02:03:04", "1w+")]
    [InlineData(400 * Day, "1y 5w 1d", "01:05:00:00:00", "1y+")]
    [InlineData(int.MaxValue, "68y 14w 5d", "68:14:03:14:07", "68y+")]
    public void A_duration_has_three_forms(int seconds, string suffix, string digits, string single)
    {
        SharedManager shared = SharedManager.Instance;
        Assert.Equal(suffix, shared.ConvertTimeToString(seconds));
        Assert.Equal(digits, shared.ConvertTimeToString(seconds, TimeFormat.NoSuffix));
        Assert.Equal(single, shared.ConvertTimeToString(seconds, TimeFormat.Single));
    }

    /// <summary>
    /// Zero is raised to a minute. Otherwise seconds are cut off, not rounded: 4000 is 66 minutes
    /// and 40 seconds and reads "1h 6m".
    /// </summary>
    [Theory]
    [InlineData(0, "1m")]
    [InlineData(3600, "1h")]
    [InlineData(4000, "1h 6m")]
    public void Without_seconds_a_duration_is_never_nothing(int seconds, string text) =>
        Assert.Equal(text, SharedManager.Instance.ConvertTimeToString(seconds, showSeconds: false));

    /// <summary>
    /// Rests are cut: 7190 seconds are 119 minutes and 50 seconds and read 119. Below two hours the
    /// text stays in minutes.
    /// </summary>
    [Theory]
    [InlineData(0, "1 minute ago")]
    [InlineData(7190, "119 minutes ago")]
    [InlineData(Day - 61, "23 hours 58 minutes ago")]
    [InlineData(2 * Day + 3600, "2 days 1 hour ago")]
    [InlineData(7 * Day + 7199, "7 days 1 hour ago")]
    public void Nothing_was_longer_ago_than_it_is_told(int seconds, string text) => Assert.Equal(text,
        "{0} ago".Translate(SharedManager.Instance.TimeSince(SharedManager.Instance.CurrentTime().AddSeconds(-seconds))));

    /// <summary>
    /// A day is written as 24h until a further full minute has passed. 2,000,000 seconds are about
    /// 23 days, so "3w" without the cap and "&gt;2w" with it.
    /// </summary>
    [Theory]
    [InlineData(59, "<1m", "<1m")]
    [InlineData(Day + 59, "24h", "24h")]
    [InlineData(Day + 60, "1d", "1d")]
    [InlineData(2_000_000, ">2w", "3w")]
    [InlineData(400 * Day, ">2w", "1y")]
    public void A_message_has_an_age(int seconds, string capped, string full)
    {
        Assert.Equal(capped, SharedManager.Instance.ConvertTimeToChatDateString(seconds));
        Assert.Equal(full, SharedManager.Instance.ConvertTimeToChatDateString(seconds, twoWeekCap: false));
    }
}
