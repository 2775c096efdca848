/*
 * Checks the text form of currencies and the sums done with them. Lists are split at "|" into a
 * type, an amount or id, and an optional count after "x"; the tests cover reading, rescaling and
 * replacing amounts, and adding or subtracting costs held by type.
 */
using Orvane.Model.Shared;
using Orvane.Model.Shared.Enums;

namespace Orvane.Model.Tests.Shared;

public sealed partial class CurrencyTests
{
    [Theory]
    [InlineData("ridudiv:100|gas:5")]
    [InlineData("ridudiv:100||gas:5|")]
    public void A_list_keeps_its_order_and_skips_empty_pieces(string text) =>
        Assert.Equal([(CurrencyType.Ridudiv, 100, 0), (CurrencyType.Gas, 5, 0)], Currency.GetCurrencyListFromString(text));

    [Fact]
    public void One_bad_entry_fails_the_whole_list() =>
        Assert.Throws<FormatException>(() => Currency.GetCurrencyListFromString("gas:5|gas:five"));

    /// <summary>
    /// Results are cut to whole numbers and dropped at zero: at 0.4, gas 3 gives 1 and two of item
    /// 7 give none. A character or skin has an id and no count, so it passes unscaled. With the
    /// legendary flag, gas and item 7 stay as they are at 1.5 but vanish at 0.5, while item 563 and
    /// xp are scaled.
    /// </summary>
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
        // Gas is in both, 5 + 2 = 7; minerals are only in the second and must still appear.
        Dictionary<CurrencyType, int> spent = new() { [CurrencyType.Gas] = 2, [CurrencyType.Mineral] = 3 };

        Assert.Equal(new() { [CurrencyType.Gas] = 7, [CurrencyType.Mineral] = 3 }, Currency.Add(new() { [CurrencyType.Gas] = 5 }, spent));
    }

    /// <summary>
    /// The 40 is a level, not an amount, so the 9 is appended there instead of replacing it.
    /// </summary>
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
        // The count guards the check below, which would pass on an empty list.
        Assert.Equal(19, tagged.Count);
        Assert.All(tagged,
            type => Assert.Equal(type, Currency.GetCurrencyTypeFromString(Currency.GetCurrencyTagForCurrencyType(type) + "1")));
    }

    /// <summary>
    /// A type may lack a tag by giving an empty text or by throwing ArgumentException; both mean
    /// false, and other exceptions still fail the test.
    /// </summary>
    private static bool HasTag(CurrencyType type)
    {
        try { return Currency.GetCurrencyTagForCurrencyType(type).Length > 0; }
        catch (ArgumentException) { return false; }
    }

    /// <summary>
    /// A type missing from the first counts as 0, so minerals go to -3 and aren't held at zero.
    /// </summary>
    [Fact]
    public void Costs_are_subtracted_by_type() => Assert.Equal(new() { [CurrencyType.Gas] = 3, [CurrencyType.Mineral] = -3 },
        Currency.Minus(new() { [CurrencyType.Gas] = 5 }, new() { [CurrencyType.Gas] = 2, [CurrencyType.Mineral] = 3 }));
}
