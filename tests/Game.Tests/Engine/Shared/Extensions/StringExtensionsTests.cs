/*
 * Checks how numbers, plurals, dates and percentages are written, in English and German. The cases
 * run inside a game through Game.Do, and the language tests switch the language there before they
 * format anything.
 */
namespace Orvane.Game.Tests.Engine.Shared.Extensions;

public sealed partial class StringExtensionsTests
{
    /// <summary>
    /// Amounts keep three significant digits, cut towards zero: 1,234,567 gives 1.23M. With
    /// showAll, a value that needs two decimals is written out, still cut, as 1230000, while 1.5K
    /// stays short. The smallest int gets no suffix.
    /// </summary>
    [Theory]
    [InlineData(0, "0", "0")]
    [InlineData(999, "999", "999")]
    [InlineData(1500, "1.5K", "1.5K")]
    [InlineData(1230, "1.23K", "1230")]
    [InlineData(12_345, "12.3K", "12.3K")]
    [InlineData(1_234_567, "1.23M", "1230000")]
    [InlineData(2_000_000, "2M", "2M")]
    [InlineData(12_345_678, "12.3M", "12.3M")]
    [InlineData(int.MinValue, "-2,140,000,000", "-2140000000")]
    public void Amounts_are_short(int amount, string rounded, string whole) => Benches.Shipped().Game.Do(() =>
        Assert.Equal((rounded, whole), (amount.ToFormattedString(), amount.ToFormattedString(showAll: true))));

    /// <summary>
    /// Up to 9,999 the amount is exact, and from 10,000 it is shortened. The language changes the
    /// decimal and grouping signs but not the K.
    /// </summary>
    [Theory]
    [InlineData("en", "9,999", "10K", "12.3K", "0.5")]
    [InlineData("de", "9.999", "10K", "12,3K", "0,5")]
    public void Each_language_writes_numbers_with_its_own_signs(string language, string exact, string whole, string cut, string part) =>
        Benches.Shipped().Game.Do(() =>
        {
            LocalizationManager.Instance.ChangeLanguage(language);
            Assert.Equal((exact, whole, cut), (9999.ToAmountString(), 10_000.ToAmountString(), 12_345.ToAmountString()));
            Assert.Equal($"{part}/{exact}", "{0:0.#}/{1}".Translate(0.5, 9999));
        });

    [Theory]
    [InlineData("en", 1, "In 1 day", "1 March 2026", "Mar", "50%")]
    [InlineData("en", 1200, "In 1,200 days", "1 March 2026", "Mar", "50%")]
    [InlineData("de", 1, "In 1 Tag", "1. März 2026", "März", "50 %")]
    [InlineData("de", 1200, "In 1.200 Tagen", "1. März 2026", "März", "50 %")]
    public void Each_language_has_its_own_words_with_numbers_and_dates(
        string language, int days, string left, string date, string month, string half) => Benches.Shipped().Game.Do(() =>
        {
            LocalizationManager.Instance.ChangeLanguage(language);
            // The number chooses between the two forms separated by the bar and takes the place of
            // #, with the grouping sign of the language.
            Assert.Equal(left, "In {0:# day|# days}".Translate(days));
            Assert.Equal((date, month, half), (new DateTime(2026, 3, 1).InWords(), "{0:MMM}".Translate(3), 50.Percent()));
        });
}
