using Orvane.Headless;
using Orvane.Model.Records.Account;
using Orvane.Model.Shared.Apis.Messages;
using Orvane.Model.Shared.Enums;
using Orvane.ServerTests.Battle;

namespace Orvane.ServerTests.Social;

public sealed class FleetGiftTests
{
    private const int EarlyFog = 3, MostKept = 100;

    private readonly Player player = Player.AtHome();

    /// <summary>Otherwise the fleet would get another one in the same week.</summary>
    [Fact]
    public void A_gift_stays_however_much_is_said()
    {
        OvUser user = player.Get<OvUser>();
        user.AllianceId = EarlyFog;
        user.AllianceMembership = AllianceMembership.Ensign;
        player.Save(user);
        int[] before = Gifts();
        Assert.NotEmpty(before);
        string line = new SendAllianceMessageRequestApi { AccessToken = Guid.Parse(player.Token), AllianceId = EarlyFog, Message = "Kettle?" }.ToJson();
        for (int i = 0; i <= MostKept; i++)
        {
            using StringContent body = new(line);
            Assert.Null(player.Post("/MessageService/SendAllianceMessage2", body).Refusal());
        }
        Assert.Equal(before, Gifts());
    }

    private int[] Gifts() => [.. player.Ask("/MessageService/ListMessagesForChannelKey", ("channelKey", $"alliance-{EarlyFog}")).Descendants("Message")
        .Where(static message => (string?)message.Attribute("ActivityType") == "Gift").Select(static message => (int)message.Attribute("MessageId")!)];
}
