/*
 * Pins which texts the number parsers accept and that they throw FormatException for the rest, so
 * bad input never turns silently into 0.
 */
using Orvane.Model.Shared.Wire;

namespace Orvane.Model.Tests.Shared.Wire;

public sealed class SafeParseTests
{
    [Fact]
    public void Reads_numbers_with_a_point_and_hexadecimal_without_a_prefix()
    {
        Assert.Equal(-12, SafeParse.IntParse("-12"));
        // Read as base 16: 15 * 16 + 15 = 255. Spaces around it are allowed.
        Assert.Equal(255u, SafeParse.UInt32Parse(" ff "));
        Assert.Equal(1.5f, SafeParse.FloatParse("1.5"));
        Assert.Equal(1.5, SafeParse.DoubleParse("1.5"));
    }

    [Fact]
    public void Refuses_what_is_no_number()
    {
        Assert.Throws<FormatException>(() => SafeParse.IntParse("1.5"));
        Assert.Throws<FormatException>(() => SafeParse.UInt32Parse("0xff"));
        // A parser that allowed group separators would read this as 15.
        Assert.Throws<FormatException>(() => SafeParse.FloatParse("1,5"));
        Assert.Throws<FormatException>(() => SafeParse.DoubleParse(""));
    }
}
