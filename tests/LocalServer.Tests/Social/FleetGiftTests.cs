using Orvane.Headless;
using Orvane.LocalServer;
using Orvane.Model.Records.Account;
using Orvane.Model.Records.Social;
using Orvane.Model.Shared.Apis.Messages;
using Orvane.Model.Shared.Enums;
using Player = Orvane.Headless.Player;

namespace Orvane.ServerTests.Social;

public sealed class FleetGiftTests
{
    private const int EarlyFog = 3, MostKept = 100;

    private readonly Player player = Player.AtHome();

    /// <summary>Otherwise the fleet would get another one in the same week.</summary>
    [Fact]
    public void A_gift_stays_however_much_is_said()
    {
        Enlist(player);
        int[] before = Gifts();
        Assert.NotEmpty(before);
        string line = new SendAllianceMessageRequestApi
        {
            AccessToken = Guid.Parse(player.Token),
            AllianceId = EarlyFog,
            Message = "Kettle?",
        }.ToJson();
        for (int i = 0; i <= MostKept; i++)
        {
            using StringContent body = new(line);
            Assert.Null(player.Post("/MessageService/SendAllianceMessage2", body).Refusal());
        }
        Assert.Equal(before, Gifts());
    }

    [Fact]
    public void However_many_gifts_come_at_once_each_can_be_taken_for_a_month()
    {
        const int Packs = 12, KeptForGood = 5;
        Enlist(player);
        int weekly = Gifts().Single();
        player.Do(own =>
        {
            OvMessage taken = FleetNews.Of(own.World, EarlyFog).Single(message => message.MessageId == weekly);
            taken.ActivityArgument = "";
            FleetNews.Renew(own.World, EarlyFog, taken);
            for (int i = 0; i < Packs; i++) Give(own);
        });
        // The neighbors bring no second one in this week, though theirs is empty.
        Assert.Equal(Packs + 1, Gifts().Length);
        Assert.Contains(weekly, Gifts());
        player.Clock.Move(TimeSpan.FromDays(31));
        player.Do(Give);
        Assert.Equal(KeptForGood, Gifts().Length);

        static void Give(LocalServer.Player own) => FleetGifts.Give(own, new(CurrencyType.Item, 10, 3711));
    }

    [Fact]
    public void A_pack_bought_in_a_sale_brings_something_for_the_whole_fleet()
    {
        using RestartingServer server = new();
        Player buyer = Player.AtHome(server: server);
        Player friend = Player.AtHome(server: server);
        Wait(TimeSpan.FromDays(5));
        while (!buyer.See(static own =>
            {
                LiveOps today = new();
                StoreSale.Announce(own.World, today);
                return today.SaleType == SaleType.FleetGift;
            }))
            Wait(TimeSpan.FromDays(1));
        foreach (Player member in new[] { buyer, friend }) Enlist(member);
        Assert.Null(buyer.Ask("/UserService/PurchaseRidudiv4", ("productId", "500ridudiv"), ("transactionKey", "one")).Refusal());
        OvMessage gift = Gift();
        Assert.Equal((buyer.Id, 10), (gift.UserId, gift.GetCurrentFleetGiftQuantity()));
        Assert.Equal("This one is from you.", Collect(buyer));
        Wait(TimeSpan.FromDays(3));
        // The neighbors have had theirs.
        Assert.InRange(Gift().GetCurrentFleetGiftQuantity(), 1, 5);
        Assert.Null(Collect(friend));
        Assert.Equal("You have already collected this gift!", Collect(friend));

        OvMessage Gift() =>
            buyer.See(own =>
                {
                    FleetGifts.BringFromNeighbors(own.World, EarlyFog);
                    // Otherwise it might end with fewer takers in a game that hears the last notice first.
                    Assert.Equal(own.World.Pushed.DistinctBy(static notice => notice.Message.MessageId), own.World.Pushed);
                    return FleetNews.Of(own.World, EarlyFog)
                        .Single(message => message.ActivityType == ActivityType.Gift && message.UserId == buyer.Id);
                });
        string? Collect(Player member) => member.Ask("/MessageService/CollectGiftReward", ("messageId", gift.MessageId)).Refusal();
        void Wait(TimeSpan time)
        {
            buyer.Clock.Move(time);
            friend.Clock.Move(time);
        }
    }

    private static void Enlist(Player player)
    {
        OvUser user = player.Get<OvUser>();
        user.AllianceId = EarlyFog;
        user.AllianceMembership = AllianceMembership.Ensign;
        player.Save(user);
    }

    private int[] Gifts() =>
        [.. player.Ask("/MessageService/ListMessagesForChannelKey", ("channelKey", $"alliance-{EarlyFog}")).Descendants("Message")
            .Where(static message => (string?)message.Attribute("ActivityType") == "Gift")
            .Select(static message => (int)message.Attribute("MessageId")!)];
}
