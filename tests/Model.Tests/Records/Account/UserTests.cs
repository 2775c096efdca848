/*
 * Checks how the attributes of a user record are parsed, and which malformed ones are refused.
 * Each test puts a few attributes into a minimal User element and deserializes it, so errors
 * appear while reading and not when a property is used.
 */
using Orvane.Model.Records.Account;
using Orvane.Model.Shared.Enums;
using Orvane.Model.Shared.Wire;

namespace Orvane.Model.Tests.Records.Account;

public sealed class UserTests
{
    private static OvUser Read(string attributes) => OvObject.Deserialize<OvUser>($"<User Id=\"1\" {attributes}/>")!;

    [Fact]
    public void A_doubled_comma_is_forgiven_among_the_ships_only()
    {
        // For the ships, blanks and empty entries are removed and the text is stored in its tidy
        // form; the same doubled comma in the crew's ids throws.
        Assert.Equal("1,2,3", Read("UnlockedShipDesignIds=\" 1, 2,,3 \"").UnlockedShipDesignIds);
        Assert.Throws<WireException>(() => Read("UnlockedCharacterDesignIds=\"1,2,,3\""));
    }

    /// <summary>
    /// The trailing comma in "5," leaves an empty id. The message has to name the attribute, or the
    /// fault couldn't be found in a long record.
    /// </summary>
    [Theory]
    [InlineData("ActivatedPromotions")]
    [InlineData("DailyMissionsAttempted")]
    public void Ids_that_cannot_be_read_fail_the_record_and_not_whoever_asks_for_them_later(string attribute) =>
        Assert.Contains(attribute, Assert.Throws<WireException>(() => Read($"{attribute}=\"5,\"")).Message);

    [Fact]
    public void Attempts_are_counted_by_mission_and_written_as_they_came()
    {
        // The counts are derived from the list, but the text is kept as received, including the
        // blank after the first comma, so that writing the record changes nothing.
        OvUser user = Read("DailyMissionsAttempted=\"7, 7,9\"");
        Assert.Equal(new Dictionary<int, int> { [7] = 2, [9] = 1 }, user.ServerDailyMissionsAttempted);
        Assert.Contains("DailyMissionsAttempted=\"7, 7,9\"", user.Serialize());
        Assert.Empty(Read("").ServerDailyMissionsAttempted);
    }

    [Fact]
    public void A_rank_from_the_server_is_confirmed_and_pending_at_once()
    {
        // One attribute fills both membership properties. An unknown authentication type falls
        // back to Basic and doesn't fail the record.
        OvUser user = Read("AllianceMembership=\"Major\" AuthenticationType=\"Carrier pigeon\"");
        Assert.Equal((AllianceMembership.Major, AllianceMembership.Major, AuthenticationType.Basic),
            (user.AllianceMembership, user.PendingAllianceMembership, user.AuthenticationType));
    }
}
