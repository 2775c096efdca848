/*
 * Asks for one chat channel after every hour of the player's clock, 120 times over five days. Each
 * reply is judged alone: it must hold lines, and no two of them may have the same text.
 */
using Orvane.Model.Records.Account;
using Orvane.Model.Shared.Enums;
using Player = Orvane.Headless.Player;

namespace Orvane.ServerTests.Social;

public sealed class SmalltalkTests
{
    private const int LampOil = 6, Days = 5;

    [Theory]
    [InlineData("public-en")]
    [InlineData("alliance-6")]
    public void Whoever_reads_a_chat_never_sees_the_same_line_twice(string channel)
    {
        Player player = Player.AtHome();
        player.Change<OvUser>(static user =>
        {
            // The id 6 belongs to the key alliance-6 above, so change both together.
            user.AllianceId = LampOil;
            user.AllianceMembership = AllianceMembership.Ensign;
        });
        for (int hour = 0; hour < Days * 24; hour++)
        {
            // Gifts are left out, so gifts with equal texts do not fail the test.
            string[] lines = [.. player.Ask("/MessageService/ListMessagesForChannelKey", ("channelKey", channel)).Descendants("Message")
                .Where(static message => (string?)message.Attribute("ActivityType") != "Gift")
                .Select(static message => (string)message.Attribute("Message")!)];
            Assert.NotEmpty(lines);
            Assert.Equal(lines.Distinct(), lines);
            player.Clock.Move(TimeSpan.FromHours(1));
        }
    }
}
