/*
 * Checks that a name bound to a function is evaluated anew by GetResult, without parsing again.
 */
using Orvane.Model.Rules.Expressions;

namespace Orvane.Model.Tests.Rules.Expressions;

public sealed partial class ParserTests
{
    [Fact]
    public void A_name_can_ask_for_its_value_each_time()
    {
        double held = 0;
        LogicExpression expression = new Parser().Parse("a > 0 and b");
        // Both names read the same variable: at 0 the first condition fails, at 1 both hold.
        expression["a"].Set(() => held);
        expression["b"].Set(() => held < 2);

        Assert.False(expression.GetResult());
        held = 1;
        Assert.True(expression.GetResult());
    }
}
