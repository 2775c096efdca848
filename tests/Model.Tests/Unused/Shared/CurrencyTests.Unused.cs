using Orvane.Model.Shared;
using Orvane.Model.Shared.Enums;

namespace Orvane.Model.Tests.Shared;

public sealed partial class CurrencyTests
{
    [Theory]
    [InlineData("item:5x3", "item:5x9")]
    [InlineData("gas:3", "gas:9")]
    [InlineData("allcharactersoflevel:40", "allcharactersoflevel:40x9")]
    public void An_amount_is_replaced_in_place(string text, string expected) =>
        Assert.Equal(expected, Currency.SetCurrencyAmountFromString(text, 9));

    [Fact]
    public void Every_tag_leads_back_to_its_type()
    {
        List<CurrencyType> tagged = Enum.GetValues<CurrencyType>().Where(HasTag).ToList();
        Assert.Equal(19, tagged.Count);
        Assert.All(tagged,
            type => Assert.Equal(type, Currency.GetCurrencyTypeFromString(Currency.GetCurrencyTagForCurrencyType(type) + "1")));
    }

    private static bool HasTag(CurrencyType type)
    {
        try { return Currency.GetCurrencyTagForCurrencyType(type).Length > 0; }
        catch (ArgumentException) { return false; }
    }

    [Fact]
    public void Costs_are_subtracted_by_type() => Assert.Equal(new() { [CurrencyType.Gas] = 3, [CurrencyType.Mineral] = -3 },
        Currency.Minus(new() { [CurrencyType.Gas] = 5 }, new() { [CurrencyType.Gas] = 2, [CurrencyType.Mineral] = 3 }));
}
