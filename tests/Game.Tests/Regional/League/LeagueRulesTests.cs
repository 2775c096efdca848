/*
 * Compares the league's number, score and stage rules with tables of inputs and expected results.
 * Three of the rules are plain static calls, while NumberToChinese is reached through the
 * manager's instance and so runs inside a bench.
 */
using Orvane.Game.Regional.League;
using Orvane.Game.Regional.League.Arena;
using Orvane.Game.Regional.League.Brawl;
using Orvane.Game.Regional.League.Season;

namespace Orvane.Game.Tests.Regional.League;

public sealed class LeagueRulesTests
{
    /// <summary>
    /// A leading ten is 十, but eleven is 一十一. A gap between digits is bridged by a single 零, as in
    /// 一亿零一, and a million millions gives an empty string.
    /// </summary>
    [Theory]
    [InlineData(0, "零")]
    [InlineData(10, "十")]
    [InlineData(11, "一十一")]
    [InlineData(20, "二十")]
    [InlineData(105, "一百零五")]
    [InlineData(110, "一百一十")]
    [InlineData(1010, "一千零一十")]
    [InlineData(1023, "一千零二十三")]
    [InlineData(10010, "一万零十")]
    [InlineData(12345, "一万二千三百四十五")]
    [InlineData(100010, "十万零十")]
    [InlineData(12345678, "一千二百三十四万五千六百七十八")]
    [InlineData(100000001, "一亿零一")]
    [InlineData(123456789, "一亿二千三百四十五万六千七百八十九")]
    [InlineData(1000000000000, "")]
    public void Arenas_are_counted_in_words(long number, string words) =>
        Assert.Equal(words, ChinaLeagueRankPanel.ParseNumberToChinese(number));

    /// <summary>
    /// Unless the score is full, the first digit stays and the rest become stars; a single digit is
    /// hidden altogether, so 7 gives "*".
    /// </summary>
    [Theory]
    [InlineData(7, false, "*")]
    [InlineData(250, false, "2**")]
    [InlineData(1234, false, "1***")]
    [InlineData(1234, true, "1234")]
    public void Scores_are_told_late_in_the_season(int score, bool isFull, string told) =>
        Assert.Equal(told, ChinaLeagueBrawlRankItem.DescribeScore(score, isFull));

    [Theory]
    [InlineData(0, "零")]
    [InlineData(15, "一十五")]
    [InlineData(105, "一百零十五")]
    [InlineData(110, "一百一十")]
    [InlineData(10000, "一万")]
    [InlineData(-3, "")]
    public void Numbers_are_written_digit_by_digit(int number, string words) =>
        Assert.Equal(words, Benches.Shipped().Ask(() => ChinaLeagueManager.Instance.NumberToChinese(number)));

    /// <summary>
    /// Each stage fills an equal share, however wide it is. With three stages, 15 is one and a half
    /// of them, so 1.5 / 3 = 0.5; 50 lies beyond the last and is capped at 1.
    /// </summary>
    [Theory]
    [InlineData(0, 0)]
    [InlineData(5, 1 / 6f)]
    [InlineData(15, 0.5f)]
    [InlineData(50, 1)]
    public void Stages_stand_at_equal_distances(int challenges, float progress) =>
        Assert.Equal(progress, LeagueStages.ProgressOf([10, 20, 40], challenges), 4);
}
