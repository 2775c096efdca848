/*
 * Feeds short rule texts to a new Parser per case and checks the truth, the number or the fault
 * that comes out. Parse cuts at logical words first, then comparisons, then arithmetic, while
 * ParseNumber tries arithmetic first, so the same text can mean different things to them. Names
 * without a value count as 0, and a truth counts as 1 or 0.
 */
using Orvane.Model.Rules.Expressions;

namespace Orvane.Model.Tests.Rules.Expressions;

public sealed partial class ParserTests
{
    /// <summary>
    /// A number holds when it is above zero. Equal operators group from the left, but powers from
    /// the right: 2 ^ (3 ^ 2) is 512. An operator left dangling at the end is dropped, and an
    /// unknown function hands back its argument.
    /// </summary>
    [Theory]
    [InlineData("true", true)]
    [InlineData("false", false)]
    [InlineData("5", true)]
    [InlineData("0", false)]
    [InlineData("-1", false)]
    [InlineData("1 + 2 * 3 == 7", true)]
    [InlineData("(1 + 2) * 3 == 9", true)]
    [InlineData("10 - 2 - 3 == 5", true)]
    [InlineData("8 / 2 / 2 == 2", true)]
    [InlineData("2 * -3 == -1", true)] // a minus cuts before a product
    [InlineData("(2 ^ 3) == 8", true)]
    [InlineData("2 ^ 3 == 9", true)] // either 2, which holds, or 3 == 9
    [InlineData("(2 ^ 3 ^ 2) == 512", true)]
    [InlineData("1 or 0 and 0", true)]
    [InlineData("(1 || 0) && 0", false)]
    [InlineData("1 xor 1 xor 1", true)]
    [InlineData("0 || 1 ||", true)]
    [InlineData("not (1 > 2) and !0", true)]
    [InlineData("(3 > 2) == true", true)]
    [InlineData("foo(3) == 3", true)]
    [InlineData("{anything} == 0", true)]
    [InlineData("floor(0.5)", false)]
    [InlineData("round(2.5) == 2", true)]
    [InlineData("round(3.5) == 4", true)]
    [InlineData("min(3, 5) + max(3, (5)) == 8", true)]
    [InlineData("lerp(0, 10, 0.25) == 2.5", true)]
    [InlineData("inverselerp(10, 20, 15) == 0.5", true)]
    [InlineData("clamp(7, 0, 5) == 5", true)]
    [InlineData("clamp01(0 - 2) == 0", true)]
    [InlineData("mod(0 - 7, 4) == 0 - 3", true)]
    [InlineData("random(5, 5) == 5", true)]
    [InlineData("1 / 0 > 1000000", true)]
    public void A_condition_means_what_its_author_expects(string text, bool holds) =>
        Assert.Equal(holds, new Parser().Parse(text).GetResult());

    [Theory]
    [InlineData("", "Unexpected end / expression")]
    [InlineData("a b", "Unexpected end / expression")]
    [InlineData("1) > 0", "Unexpected end / expression")]
    [InlineData("(1 + 2", "Bracket not closed!")]
    [InlineData("() == 1", "Bracket not closed!")]
    [InlineData("== 3", "== operator needs an expression on either side")]
    [InlineData("1 < 2 < 3", "< operator needs an expression on either side")]
    public void What_cannot_be_read_is_told(string text, string fault) =>
        Assert.Equal(fault, Assert.Throws<ParseException>(() => new Parser().Parse(text)).Message);

    /// <summary>
    /// Twenty levels are already refused. Unlimited recursion over 100,000 would overflow the
    /// stack, which .NET cannot catch, and end the whole test run.
    /// </summary>
    [Theory]
    [InlineData(20)]
    [InlineData(100_000)]
    public void Endless_nesting_is_a_fault_and_no_crash(int depth) =>
        Assert.Throws<ParseException>(() => new Parser().Parse(new string('!', depth) + "1"));

    [Theory]
    [InlineData("5 - 2 > 1", 4)] // 5 less the truth of 2 > 1
    [InlineData("(5 - 2) > 1", 1)]
    [InlineData("(1 == 1) && 0 == 1", 0)]
    [InlineData("not (1 == 1)", 0)]
    [InlineData("unknown==0", 1)]
    [InlineData("2 ^ 3", 8)]
    public void A_condition_counts_where_a_number_is_asked_for(string text, double value) =>
        Assert.Equal(value, new Parser().ParseNumber(text).GetNumber());

    [Fact]
    public void An_expression_is_read_once_and_asked_for_many_values()
    {
        LogicExpression expression = new Parser().Parse("a > 0 and b");
        Assert.False(expression.GetResult());

        // Values go into the expression already read, so no second parse is needed.
        expression["a"].Set(2);
        expression["b"].Set(1);
        Assert.True(expression.GetResult());

        // As text this value has minus signs and an exponent, which would be read as operators if
        // names were replaced in the text.
        expression["a"].Set(-3.5E-7);
        Assert.False(expression.GetResult());
    }
}
