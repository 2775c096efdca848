using Orvane.Model.Shared;
using Orvane.Model.Shared.Enums;

namespace Orvane.Model.Tests.Shared;

public sealed partial class CurrencyTests
{
    [Theory]
    [InlineData("item:5", CurrencyType.Item, 1, 5)]
    [InlineData("item:5x3", CurrencyType.Item, 3, 5)]
    [InlineData("item:5>=3", CurrencyType.Item, 3, 5)]
    [InlineData("item:5==0", CurrencyType.Item, 0, 5)]
    [InlineData("room:12<4", CurrencyType.Room, 4, 12)]
    [InlineData("xp:40", CurrencyType.XP, 40, 0)]
    [InlineData("ridudiv: 100 ", CurrencyType.Ridudiv, 100, 0)]
    [InlineData("gas:-5", CurrencyType.Gas, -5, 0)]
    [InlineData("secondsSinceLastPurchase:60", CurrencyType.SecondsSinceLastPurchase, 60, 0)]
    [InlineData("characterId:77", CurrencyType.CharacterId, 1, 77)]
    [InlineData("allcharactersoflevel:40x2", CurrencyType.AllCharactersOfLevel, 2, 40)]
    [InlineData("usertype:2", CurrencyType.UserType, 0, 2)]
    public void An_entry_is_read_into_type_amount_and_design(string text, CurrencyType type, int amount, int designId) =>
        Assert.Equal((type, amount, designId), Currency.GetCurrencyFromString(text));

    [Theory]
    [InlineData("Ridudiv:100")]
    [InlineData("shiphp:50")]
    [InlineData("5x3")]
    public void An_entry_of_no_known_type_is_refused(string text)
    {
        FormatException error = Assert.Throws<FormatException>(() => Currency.GetCurrencyFromString(text));
        Assert.Equal("Cannot identify currency from:" + text, error.Message);
    }

    [Fact]
    public void The_hull_is_known_as_an_amount_only() => Assert.Equal(50, Currency.GetCurrencyAmountFromString("shiphp:50"));
}
