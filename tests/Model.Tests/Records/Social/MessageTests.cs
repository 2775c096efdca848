using System.Text.Json;
using Orvane.Model.Records.Social;
using Orvane.Model.Shared.Enums;
using Orvane.Model.Shared.Json;

namespace Orvane.Model.Tests.Records.Social;

public sealed class MessageTests
{
    [Fact]
    public void A_fleets_gift_knows_who_took_a_share()
    {
        OvMessage gift = new()
        {
            ActivityType = ActivityType.Gift, UserId = 7, Argument = "12,12,x,7", MessageString = "Una,Dudley",
            ActivityArgument = "ridudiv:3",
        };
        Assert.Equal([12, 7], gift.GetCollectedGiftUserIds());
        Assert.Equal((true, false), (gift.HasThisUserCollectedGift(12), gift.HasThisUserCollectedGift(7))); // the giver takes none
        Assert.Equal((3, 5), (gift.GetCurrentFleetGiftQuantity(), gift.GetMaxFleetGiftQuantity()));
    }

    [Fact]
    public void A_pushed_message_is_read_and_written_under_the_names_of_its_record()
    {
        OvMessage message = JsonSerializer.Deserialize<OvMessage>("""
            {"MessageType":"Alliance","ActivityType":"Nonsense","Message":"Hi%0ayou","UserId":"7","UserName":null}
            """, GameJson.Options)!;
        Assert.Equal((MessageType.Alliance, ActivityType.None, "Hi\nyou", 7, -1),
            (message.MessageType, message.ActivityType, message.MessageString, message.UserId, message.Credits));

        Assert.Equal("", message.UserName);

        message.isTimeStamp = true;
        string written = JsonSerializer.Serialize(message, GameJson.Options);
        Assert.Contains("\"MessageType\":\"Alliance\"", written);
        Assert.Contains("\"Message\":\"Hi\\nyou\"", written);
        Assert.DoesNotContain("isTimeStamp", written);
    }
}
