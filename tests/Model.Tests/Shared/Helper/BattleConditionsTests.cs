using Orvane.Model.Rules.Expressions;
using Orvane.Model.Shared.Helper;

namespace Orvane.Model.Tests.Shared.Helper;

public sealed class BattleConditionsTests
{
    private readonly ExpressionContext parameters = new();

    public BattleConditionsTests()
    {
        _ = new TestWorld(); // a Tuesday, the first of a month
        parameters["level"].Set(5);
        parameters["isnew"].Set(true);
    }

    [Theory]
    [InlineData("ridudiv:[USD*100]|item:5x[USD/10]", "ridudiv:500|item:5x1")]
    [InlineData("ridudiv:[100*3]", "ridudiv:[100*3]")] // no keyword: nothing to work out
    [InlineData("ridudiv:[usd*100]", "ridudiv:1")] // the name in other letters is no number
    public void A_gift_to_the_fleet_grows_with_the_price(string reward, string result) =>
        Assert.Equal(result, BattleConditions.ReplaceFunction(reward, "USD", 5));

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

    [Theory]
    [InlineData("", 0)]
    [InlineData("max(level, 2) * 2", 10)]
    [InlineData("level >= 5", 1)]
    [InlineData("1 < 2 && level < 6", 1)]
    [InlineData("1 < 2", 0)] // alone it counts as arithmetic, which knows no "<"
    public void Formulas_can_use_given_values(string text, double value) =>
        Assert.Equal(value, BattleConditions.EvaluateNumber(text, parameters));

    [Fact]
    public void Misspelt_words_are_found()
    {
        Assert.Empty(BattleConditions.UnknownWords("BattleOutcome==1 and count(enemydestroyedroomsoftype:3)>=2"));
        Assert.Equal(["destroyedrooms", "outcome"], BattleConditions.UnknownWords("outcome==1 and count(enemydestroyedrooms:3)"));
    }
}
