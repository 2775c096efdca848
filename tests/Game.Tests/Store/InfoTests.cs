/*
 * Checks the texts by which the game explains itself: abilities, names of currencies and things,
 * and the letter to the support. The first two compare the returned text directly, while the
 * letter is read from what the bench's device was asked to open.
 */
using Orvane.Game.Net.Transport;
using Orvane.Game.Settings.Account;
using Orvane.Model.Rules.Offers;

namespace Orvane.Game.Tests.Store;

public sealed partial class InfoTests
{
    private readonly Bench bench = Benches.Shipped();

    /// <summary>
    /// The stat isn't printed as it stands but converted for each ability: 200 reads as 5.0 seconds
    /// for Freeze, while 3 reads as 3.0 damage for XmasExplosion. None gives an empty text.
    /// </summary>
    [Theory]
    [InlineData(SpecialAbilityType.Freeze, false, 200,
        "Stops the actions of all enemy crews in the current room for <color=yellow>5.0</color> seconds.")]
    [InlineData(SpecialAbilityType.HealSameRoomCharacters, true, 100, "Restores <color=lime>50.0</color> hp to all friendly targets.")]
    [InlineData(SpecialAbilityType.AddReload, false, 25,
        "Instantly increases reload progress of the current room by <color=yellow>150.0</color>% divided by the room's max power.")]
    [InlineData(SpecialAbilityType.Bloodlust, true, 60,
        "Doubles combat speed for <color=yellow>1.5</color> seconds. With speed 1, a turn comes every 2 seconds.")]
    [InlineData(SpecialAbilityType.XmasExplosion, false, 3,
        "Drops a special gift for your enemies, which will explode after a 0.5 seconds delay, dealing <color=yellow>3.0</color> damage to all enemy crews in the current room.")]
    [InlineData(SpecialAbilityType.None, false, 3, "")]
    public void An_ability_says_what_it_does(SpecialAbilityType ability, bool isAdventure, double stat, string text) =>
        Assert.Equal(text, AbilityTexts.Of(ability, isAdventure, stat));

    /// <summary>
    /// Id 0 names items in general, whereas an id that no item has, such as -7, gives "Unknown
    /// Item"; for crew, 0 is already unknown.
    /// </summary>
    [Theory]
    [InlineData(CurrencyType.Item, 0, "Items")]
    [InlineData(CurrencyType.Item, -7, "Unknown Item")]
    [InlineData(CurrencyType.CharacterId, 0, "Unknown Crew")]
    [InlineData(CurrencyType.PurchasePoints, 3, "Reward Points")]
    [InlineData(CurrencyType.Skin, 3, "Skin")]
    public void Everything_has_a_name(CurrencyType type, int id, string name) =>
        Assert.Equal(name, CurrencyNames.GetNameForCurrencyTypeAndId(type, id));

    [Theory]
    [InlineData("help@orvane.example", "help@orvane.example")]
    [InlineData("", "support@orvane.example")] // a letter without an address reaches nobody
    public void A_letter_to_the_support_says_who_writes_from_which_game(string told, string address)
    {
        // The address comes from the settings; an empty one falls back to the built-in support
        // address.
        SettingsManager.Instance.settings.SupportEmailString = told;
        SupportDesk.UserSendEmail(0);
        // Single fails when nothing was opened and also when more than one letter was.
        string letter = Assert.Single(bench.Device.Opened);
        Assert.StartsWith($"mailto:{address}?subject=Orvane%20V", letter);
        // The body is escaped for the mailto address, so it is decoded before its line breaks and
        // brackets are compared; the subject above is compared in its escaped form.
        Assert.Contains($"Bug Report ({BuildInfo.BUILD_NUMBER})", Uri.UnescapeDataString(letter));
        Assert.Contains("if possible\n\n\n\n________\n\nPlease", Uri.UnescapeDataString(letter)); // room to write
        Assert.Contains("\n\nOS: Test ground\n\n________", Uri.UnescapeDataString(letter));
    }
}
