using Orvane.Model.Records.Rewards;
using Orvane.Model.Shared.Enums;

namespace Orvane.Model.Tests.Records.Rewards;

public sealed class RewardEntryTests
{
    [Theory]
    [InlineData("gas:100", CurrencyType.Gas, 2, 100)]
    [InlineData("xp:25", CurrencyType.XP, 0, 25)]
    [InlineData("item:57x3", CurrencyType.Item, 57, 3)]
    [InlineData("57x3", CurrencyType.Item, 57, 3)]
    [InlineData("character:12", CurrencyType.Character, 12, 1)]
    [InlineData("skin:9", CurrencyType.Skin, 9, 1)]
    [InlineData("ai:4x2", CurrencyType.AI, 4, 2)]
    [InlineData("Gas:100", CurrencyType.Item, 0, 100)]
    [InlineData("item:57(Attack,12.5)x3", CurrencyType.Item, 57, 3, "Attack", 12.5)]
    [InlineData("item:57(Attack,12.5)", CurrencyType.Item, 57, 0, "Attack", 12.5)]
    [InlineData("ridudiv:many", CurrencyType.Ridudiv, 0, 0)]
    public void An_entry_says_what_and_how_much(string text, CurrencyType type, int id, int quantity,
        string enhancement = "", double value = 0)
    {
        OvResourceGroup entry = OvResourceGroup.ParseRewardStrings(text, includeZero: true).Single();
        Assert.Equal((type, id, quantity, enhancement, value),
            (entry.resourceType, entry.resourceId, entry.quantity, entry.enhancementString, entry.enhancementValue));
    }

    [Theory]
    [InlineData("xp:25", true, true, "xp:25")]
    [InlineData("xp:25", false, true, "25")]
    [InlineData("item:57x3", true, true, "item:57x3")]
    [InlineData("item:57x3", true, false, "item:57")]
    [InlineData("item:57(Attack,12.5)x3", false, true, "57(Attack,12.5)x3")]
    public void An_entry_is_written_as_it_is_read(string text, bool withType, bool withQuantity, string written) =>
        Assert.Equal(written, OvResourceGroup.ParseRewardStrings(text).Single().ConvertCurrencyTypeToStringFormat(withType, withQuantity));

    [Fact]
    public void Entries_of_nothing_only_count_where_places_matter()
    {
        Assert.Equal([5], OvResourceGroup.ParseRewardStrings("gas:0,gas:5", separator: ',').Select(entry => entry.quantity));
        Assert.Equal([0, 5], OvResourceGroup.ParseRewardStrings("gas:0,gas:5", includeZero: true, ',').Select(entry => entry.quantity));
        Assert.Empty(OvResourceGroup.ParseRewardStrings(" "));
    }
}
