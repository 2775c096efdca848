using Orvane.Headless;
using Orvane.Model.Records.Account;
using Orvane.Model.Records.Battle;
using Orvane.Model.Records.Social;
using Orvane.Model.Shared.Apis.Messages;
using Orvane.Model.Shared.Enums;

namespace Orvane.ServerTests.Social;

/// <summary>Our own sentences have places in braces, and words of ours have translations. What players write has neither.</summary>
public sealed class PlayersWordsTests : IDisposable
{
    private const int Fleet = 3;
    private const string Words = "{Hi} {0} {Turns} {Turns:x} } {";

    private readonly RestartingServer server = new(playersMeet: true);
    private readonly Player writer, reader;

    public PlayersWordsTests()
    {
        writer = Player.AtHome(5, server);
        reader = Player.AtHome(5, server);
        writer.Change<OvUser>(user =>
        {
            (user.AllianceId, user.AllianceMembership) = (Fleet, AllianceMembership.ViceAdmiral);
            user.VipExpiryDate = writer.Now.AddDays(1);
        });
        reader.Change<OvUser>(static user => (user.AllianceId, user.AllianceMembership) = (Fleet, AllianceMembership.Ensign));
        reader.Ask("/UserService/UpdateUserLanguageKey", ("languageKey", "de"));
    }

    public void Dispose() => server.Dispose();

    [Fact]
    public void What_is_said_is_heard_letter_by_letter()
    {
        writer.Ask("/UserService/AddFriend2", ("friendUserId", reader.Id));
        reader.Ask("/UserService/AcceptFriendRequest", ("friendUserId", writer.Id));
        int battle = writer.Save(new OvBattle { AttackingUserId = writer.Id }).BattleId;
        Send("SendMessage3", new SendMessageRequestApi { ChannelKey = "public-en", Message = $"{Words}1" });
        Send("SendAllianceMessage2", new SendAllianceMessageRequestApi { AllianceId = Fleet, Message = $"{Words}2" });
        Send("SendPrivateMessage3", new SendPrivateMessageRequestApi { ToUserId = reader.Id, Message = $"{Words}3" });
        Assert.Null(writer.Ask("/MessageService/ShareReplayFriend", ("toUserId", reader.Id), ("message", $"{Words}4"), ("battleId", battle))
            .Refusal());
        Send("SendAllianceAnnouncementMessage", new SendAllianceAnnouncementMessageRequestApi
            { AllianceId = Fleet, Message = $"<color=red>{Words}<b>5", IsPushNotification = true });

        string[] heard = [.. new[] { "public-en", $"alliance-{Fleet}" }
            .Select(channel => reader.Ask("/MessageService/ListMessagesForChannelKey", ("channelKey", channel)))
            .Append(reader.Ask("/MessageService/ListPrivateMessages"))
            .SelectMany(static reply => reply.Descendants("Message")).Select(static line => (string)line.Attribute("Message")!)];
        Assert.All([$"{Words}1", $"{Words}2", $"{Words}3", $"{Words}4", $"<color=red>{Words}<b>5</color>"],
            said => Assert.Contains(said, heard));
        // Among our words in a letter, only the colors are marks.
        OvMessage letter = reader.All<OvMessage>().Last(static line => line.MessageType == MessageType.System);
        Assert.EndsWith($": <color=red>{Words}‹b>5</color>", letter.MessageString, StringComparison.Ordinal);
    }

    [Fact]
    public void A_fleet_is_described_as_its_leader_says_and_until_then_in_the_readers_language()
    {
        string german = Read(reader, "AllianceDescription"), english = Read(writer, "AllianceDescription");
        Assert.NotEqual(english, german);
        // Whoever changes another rule sends the words along that they read.
        reader.Change<OvUser>(static user => user.AllianceMembership = AllianceMembership.ViceAdmiral);
        Describe(reader, german);
        Assert.Equal((german, english), (Read(reader, "AllianceDescription"), Read(writer, "AllianceDescription")));
        Describe(writer, $"<color=red>{Words}</color>");
        // They need not be a member to leave the colors alone.
        Describe(reader, Read(reader, "AllianceDescription"));
        Assert.Equal($"<color=red>{Words}</color>", Read(reader, "AllianceDescription"));

        static string Read(Player player, string what) =>
            (string)player.Ask("/AllianceService/GetAlliance", ("allianceId", Fleet)).Descendants("Alliance").First().Attribute(what)!;
        static void Describe(Player leader, string text) => Assert.Null(leader.Ask("/AllianceService/UpdateAlliance2",
            ("allianceId", Fleet), ("allianceName", Read(leader, "AllianceName")), ("allianceDescription", text),
            ("allianceCountryCode", ""), ("allianceSpriteId", Read(leader, "AllianceSpriteId")), ("minTrophyRequired", 7),
            ("minScoreContribution", 0), ("requiresApproval", false)).Refusal());
    }

    private void Send(string operation, MessageRequestApi message)
    {
        message.AccessToken = Guid.Parse(writer.Token);
        using StringContent body = new(message.ToJson());
        Assert.Null(writer.Post($"/MessageService/{operation}", body).Refusal());
    }
}
