using Orvane.Headless;
using Orvane.Model.Records.Account;
using Orvane.Model.Records.Social;
using Orvane.Model.Shared.Apis.Messages;
using Orvane.Model.Shared.Enums;

namespace Orvane.ServerTests.Social;

public sealed class ChatRefusalTests
{
    private const string Silenced = "You can't write to others at present. The support can tell you why.";

    private readonly Player player = Player.AtHome();

    [Theory]
    [InlineData("public-en", " \n ", "There is nothing to say yet.")]
    [InlineData("public-", "Hello", "Nobody would hear you there.")]
    [InlineData("private-user-1", "Hello", "Nobody would hear you there.")]
    [InlineData("alliance-1", "Hello", "Nobody would hear you there.")]
    public void What_nobody_should_hear_is_said_nowhere(string channel, string text, string refusal) =>
        Assert.Equal(refusal, Say(text, channel));

    [Fact]
    public void Lines_have_an_end_and_the_support_can_silence_somebody()
    {
        Assert.Null(Say(new('a', 200)));
        Assert.Equal("Please use no more than 200 letters.", Say(new('a', 201)));
        player.Change<OvUser>(static user => user.UserStatus |= (int)UserStatus.ManuallyBannedFromChat);
        Assert.Equal(Silenced, Say("Hello"));
    }

    [Fact]
    public void Leaders_announce_a_few_lines_to_members_unless_the_support_has_silenced_them()
    {
        Player member = Player.AtHome(), offended = Player.AtHome(), applicant = Player.AtHome();
        Join(player, AllianceMembership.ViceAdmiral);
        Join(member, AllianceMembership.Ensign);
        Join(offended, AllianceMembership.Ensign);
        Assert.Null(offended.Ask("/UserService/ReportUser2", ("friendUserId", player.Id), ("messageId", 0)).Refusal());
        Join(applicant, AllianceMembership.Candidate);
        Assert.Null(Announce("One\nTwo"));
        Assert.Equal((1, 0, 0), (LettersOf(member), LettersOf(offended), LettersOf(applicant)));
        Assert.Equal("An announcement has up to 6 lines. Please write a shorter one.", Announce("1\n2\n3\n4\n5\n6\n7"));
        player.Change<OvUser>(static user => user.UserStatus |= (int)UserStatus.ManuallyBannedFromChat);
        Assert.Equal(Silenced, Announce("Hello"));

        string? Announce(string text) =>
            Send("SendAllianceAnnouncementMessage",
                new SendAllianceAnnouncementMessageRequestApi { AllianceId = 3, Message = text, IsPushNotification = true });
        static int LettersOf(Player reader) =>
            reader.All<OvMessage>().Count(static letter => letter.MessageString.EndsWith(": One\nTwo", StringComparison.Ordinal));
        static void Join(Player captain, AllianceMembership rank) =>
            captain.Change<OvUser>(user => (user.AllianceId, user.AllianceMembership) = (3, rank));
    }

    [Theory]
    [InlineData("private-user-1")]
    [InlineData("alliance-1")]
    public void Nobody_reads_what_others_say_among_themselves(string channel) =>
        Assert.Equal("This channel is somebody else's.",
            player.Ask("/MessageService/ListMessagesForChannelKey", ("channelKey", channel)).Refusal());

    [Fact]
    public void Only_friends_get_letters() =>
        Assert.Equal("You aren't friends yet.",
            Send("SendPrivateMessage3", new SendPrivateMessageRequestApi { ToUserId = Player.AtHome().Id, Message = "Hello" }));

    [Theory]
    [InlineData(true, "<color=red>Hello", "<color=red>Hello</color>")]
    [InlineData(true, "Hello</color> <b>you", "Hello <b>you")]
    [InlineData(false, "<color=red>Hello</color>", "Hello")]
    [InlineData(true, "<co</color>lor=red>Hello", "<color=red>Hello</color>")]
    [InlineData(false, "<co<co</color>lor=red>lor=red>Hello", "Hello")]
    public void Only_members_color_what_they_say(bool isMember, string typed, string heard)
    {
        player.Change<OvUser>(user => user.VipExpiryDate = isMember ? player.Now.AddDays(1) : default);
        Assert.Null(Say(typed));
        Assert.Equal(heard, player.All<OvMessage>().Last(static line => line.MessageType == MessageType.Public).MessageString);
    }

    private string? Say(string text, string channel = "public-en") =>
        Send("SendMessage3", new SendMessageRequestApi { ChannelKey = channel, Message = text });

    private string? Send(string operation, MessageRequestApi message)
    {
        message.AccessToken = Guid.Parse(player.Token);
        using StringContent body = new(message.ToJson());
        return player.Post($"/MessageService/{operation}", body).Refusal();
    }
}
