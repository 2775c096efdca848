/*
 * Checks that an item is found inside brackets after another condition, and that id 5 isn't
 * mistaken for the start of 51.
 */
using Orvane.Model.Rules.Requirements;
using Orvane.Model.Shared.Enums;

namespace Orvane.Model.Tests.Rules.Requirements;

public sealed partial class RequirementTests
{
    [Theory]
    [InlineData("shiplevel>=4 and (item:5>=3)", true)]
    [InlineData("item:51", false)]
    public void An_expression_names_a_thing_or_does_not(string text, bool isNamed) =>
        Assert.Equal(isNamed, ExpressionHelper.CheckStringIfContainsParameter(text, "item:", CurrencyType.Item, 5));
}
