/*
 * Checks how lengths of time are put into words, rounded up so that nobody is told too little, and
 * how a translation can supply and inflect them.
 */
using Orvane.Model.Rules;

namespace Orvane.Model.Tests.Rules;

public sealed class LanguageFormatTests
{
    private const int Hour = 3600, Day = 24 * Hour;

    /// <summary>
    /// 541 seconds are nine minutes and one second, told as ten. Anything below a second, even a
    /// negative length, becomes one second.
    /// </summary>
    [Theory]
    [InlineData(int.MinValue, "1 second")]
    [InlineData(95, "95 seconds")]
    [InlineData(120, "2 minutes")]
    [InlineData(541, "10 minutes")]
    [InlineData(Hour, "1 hour")]
    [InlineData(3 * Hour + 1200, "3 hours 20 minutes")]
    [InlineData(Day - 1, "1 day")]
    [InlineData(Day + Hour, "25 hours")]
    [InlineData(3 * Day + Hour + 1, "3 days 2 hours")]
    public void A_length_of_time_is_told_in_words_and_never_too_short(int seconds, string told) =>
        Assert.Equal(told, string.Format(LanguageFormat.English, "{0}", TimeSpan.FromSeconds(seconds)));

    [Theory]
    [InlineData(1, "in 1 Tag")]
    [InlineData(3, "in 3 Tagen")]
    public void A_sentence_can_bend_it(int days, string told)
    {
        // Stands in for a translator: it knows the pattern for days, singular before the bar and
        // plural after it, and returns other texts unchanged.
        LanguageFormat german = new(static text => text == "{0:# day|# days}" ? "{0:# Tag|# Tage}" : text);
        Assert.Equal(told, string.Format(german, "in {0:n}", TimeSpan.FromDays(days)));
    }
}
