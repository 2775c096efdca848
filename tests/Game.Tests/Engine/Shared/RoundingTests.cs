/*
 * Pins down how numbers are rounded: halves go towards positive infinity, so -2.5 gives -2, and
 * values too large for an int give int.MinValue.
 */
using Orvane.Model.Rules;

namespace Orvane.Game.Tests.Engine.Shared;

public sealed partial class RoundingTests
{
    [Theory]
    [InlineData(2.49999, 2)]
    [InlineData(2.5, 3)]
    [InlineData(-2.3, -2)]
    [InlineData(-2.5, -2)]
    [InlineData(-2.7, -3)]
    [InlineData(double.PositiveInfinity, int.MinValue)]
    [InlineData(3e9, int.MinValue)]
    public void Halves_go_up_and_what_is_too_large_becomes_the_lowest_number(double value, int rounded) =>
        Assert.Equal(rounded, value.RoundToInt());

    [Fact]
    public void Hundredths_and_digits_follow_the_same_rule()
    {
        Assert.Equal((124, 700), (BattleMath.Hundredths(1.235), BattleMath.Hundredths(7)));
        // 123.45 hundredths are rounded to 123, hence 1.23.
        Assert.Equal(1.23, 1.2345.RoundToDigits(2));
    }
}
