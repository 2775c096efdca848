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

    [Theory]
    [InlineData("ridudiv:100|gas:5")]
    [InlineData("ridudiv:100||gas:5|")]
    public void A_list_keeps_its_order_and_skips_empty_pieces(string text) =>
        Assert.Equal([(CurrencyType.Ridudiv, 100, 0), (CurrencyType.Gas, 5, 0)], Currency.GetCurrencyListFromString(text));

    [Fact]
    public void One_bad_entry_fails_the_whole_list() =>
        Assert.Throws<FormatException>(() => Currency.GetCurrencyListFromString("gas:5|gas:five"));

    [Theory]
    [InlineData("gas:3|item:7x2|character:12", 0.4, false, "gas:1|character:12")]
    [InlineData("ridudiv:10|situation:4x2|trophy:8|skin:3", 1.5, false, "ridudiv:15|situation:4x3|skin:3")]
    [InlineData("gas:3|ridudiv:5|item:7x2|xp:10", 1.5, true, "gas:3|item:7x2|xp:15")]
    [InlineData("gas:300|item:563x4|item:7x4|xp:10", 0.5, true, "item:563x2|xp:5")]
    [InlineData("", 2, false, "")]
    public void A_reward_is_rescaled_as_a_whole(string text, double multiplier, bool legendary, string expected) =>
        Assert.Equal(expected, Currency.ReturnStringFromTupleListWithMultiplier(text, multiplier, legendary));

    [Fact]
    public void Costs_are_added_by_type()
    {
        Dictionary<CurrencyType, int> spent = new() { [CurrencyType.Gas] = 2, [CurrencyType.Mineral] = 3 };

        Assert.Equal(new() { [CurrencyType.Gas] = 7, [CurrencyType.Mineral] = 3 }, Currency.Add(new() { [CurrencyType.Gas] = 5 }, spent));
    }
}
