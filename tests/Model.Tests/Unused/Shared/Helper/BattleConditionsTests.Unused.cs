/*
 * Evaluates conditions and formulas against given values and the current date. The constructor
 * runs before each case, so the clock and the parameters are always fresh.
 */
using Orvane.Model.Rules.Expressions;
using Orvane.Model.Shared.Helper;

namespace Orvane.Model.Tests.Shared.Helper;

public sealed partial class BattleConditionsTests
{
    private readonly ExpressionContext parameters = new();

    public BattleConditionsTests()
    {
        // The world installs itself as the current lookup, which is where the clock comes from.
        _ = new TestWorld(); // a Tuesday, the first of a month
        parameters["level"].Set(5);
        parameters["isnew"].Set(true);
    }

    /// <summary>
    /// Names ignore case. An empty condition holds, while a broken one is false and doesn't throw.
    /// Although isnew is true, the "or" with isdebug fails, because that name was given no value.
    /// </summary>
    [Theory]
    [InlineData("", true)]
    [InlineData("Level >= 5 and IsNew", true)]
    [InlineData("or(level > 9, dayofweek == 2)", true)]
    [InlineData("dayofmonth == 2", false)]
    [InlineData("isnew or isdebug", false)]
    [InlineData("level >", false)]
    public void Conditions_can_ask_for_the_date_and_given_values(string text, bool holds)
    {
        Assert.Equal(holds, BattleConditions.EvaluateExpression(text, parameters));
    }

    /// <summary>
    /// An empty formula gives 0 and a condition that holds gives 1; max(5, 2) * 2 is 10.
    /// </summary>
    [Theory]
    [InlineData("", 0)]
    [InlineData("max(level, 2) * 2", 10)]
    [InlineData("level >= 5", 1)]
    [InlineData("1 < 2 && level < 6", 1)]
    [InlineData("1 < 2", 0)] // alone it counts as arithmetic, which knows no "<"
    public void Formulas_can_use_given_values(string text, double value) =>
        Assert.Equal(value, BattleConditions.EvaluateNumber(text, parameters));
}
