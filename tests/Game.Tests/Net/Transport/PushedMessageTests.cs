using Orvane.Game.Home.Scene;
using Orvane.Game.Net.Account;
using Orvane.Game.Net.Transport;
using Orvane.Game.Net.Transport.Realtime;
using Orvane.Game.Social;
using Orvane.Model.Rules.Requests;

namespace Orvane.Game.Tests.Net.Transport;

public sealed class PushedMessageTests
{
    private readonly Player player = Player.AtHome();

    [Fact]
    public void A_change_on_the_server_reaches_the_running_game()
    {
        Bench game = player.PlayAboard();
        game.Do(() => PusherManager.Instance.SetupPusher());
        game.Await(() => game.Ask(() => PusherManager.Instance.IsSubscribed($"private-user-{player.Id}")));

        DateTime begin = player.Now.Date;
        OvMainRoom room = player.All<OvMainRoom>()[1];
        OvUser user = player.Get<OvUser>();
        room.ConstructionStartDate = begin;
        user.Credits = 12345;
        user.Name = "\"Back\\slash\" & Söhne";
        player.TellOf(room);
        player.TellOf(user);

        game.Await(() => game.Ask(() => My.User.Credits == 12345));
        game.Do(() =>
        {
            Assert.Equal(begin, My.Ship.Rooms.Single(own => own.RoomId == room.RoomId).ConstructionStartDate);
            Assert.Equal(user.Name, My.User.Name);
        });
    }

    [Fact]
    public void Only_a_login_on_another_device_ends_the_game()
    {
        Bench game = player.Play();
        game.Do(() =>
        {
            Push(ActivityType.DeviceLogin, Checksums.Md5Sum(UserManager.Instance.deviceKey));
            Assert.False(IsTold());
            Push(ActivityType.DeviceLogin, Checksums.Md5Sum("another device"));
            Assert.True(IsTold());
        });

        bool IsTold() => game.Stage.FindAll<Text>().ToArray().Any(text => text.Value == "Somebody else plays.");

        void Push(ActivityType type, string argument) => SettingsManager.ServerMessageReceived(
            new() { ActivityType = type, ActivityArgument = argument, MessageString = "Somebody else plays." }, isPusher: true);
    }

    [Fact]
    public void What_was_not_pushed_changes_nothing_and_what_was_read_before_counts_when_it_is() => player.Play().Game.Do(() =>
    {
        OvMessage message = new()
        {
            MessageId = 7, MessageType = MessageType.Alliance, ActivityType = ActivityType.MembershipChanged, ToUserId = player.Id,
            ActivityArgument = "Vice Admiral",
        };
        MessageManager.Instance.AddNewMessage(message, isPusher: false);
        Assert.Equal(AllianceMembership.None, My.User.AllianceMembership);
        MessageManager.Instance.AddNewMessage(message, isPusher: true);
        Assert.Equal(AllianceMembership.ViceAdmiral, My.User.AllianceMembership);

        message.ActivityType = ActivityType.ModelUpdate;
        message.ActivityArgument = $"""<User Id="{player.Id}" Credits="4321"/>""";
        SettingsManager.ServerMessageReceived(message, isPusher: true);
        Assert.NotEqual(4321, My.User.Credits);

        message.ActivityType = ActivityType.UpdateSyncData;
        SettingsManager.ServerMessageReceived(message, isPusher: true);
        Assert.Same(message, MainSceneController.pendingServerMessage);
    });
}
