using Orvane.Game.Battle.Service;
using Orvane.Game.Net.Transport.Realtime;
using Orvane.Game.Social;
using Orvane.Game.Social.Chat.Battle;
using Orvane.Game.Social.Friends;

namespace Orvane.Game.Tests.Social.Chat.Battle;

/// <summary>Talk between the captains of a challenge that is fought live.</summary>
public sealed class BattleChatTests
{
    private readonly Player player = Player.AtHome(shipLevel: 3);
    private readonly Bench game;
    private OvBattle battle = null!;

    public BattleChatTests()
    {
        player.HasOwnTables = true;
        game = player.PlayAboard();
        game.Do(() => PusherManager.Instance.SetupPusher());
        game.GoToBattle();
        game.Do(() =>
        {
            battle = BattleManager.Instance.currentBattle!;
            battle.IsLive = true;
            battle.ChallengeDesignId = 1;
            battle.ChallengeDesign!.Flags |= (int)(ChallengeFlags.IsRealTime | ChallengeFlags.IsManualCommandEnabled);
        });
        game.Run(5);
    }

    [Fact]
    public void What_a_captain_says_is_read_once_and_only_the_last_lines_stay()
    {
        ScrollList lines = game.Stage.Find<BattleChatPanel>()!.chatList;
        TextField field = game.Named("chatTextField").Get<TextField>()!;
        game.Await(() => game.Ask(() => PusherManager.Instance.IsSubscribed($"battle-{battle.BattleId}")));
        for (int line = 1; line <= 21; line++)
        {
            field.Value = $"line {line}";
            game.Click("chatSendButton");
            game.Await(() => lines.Object.GetAllBelow<BattleChatCell>().Any(cell => cell.messageText.Value == $"line {line}"));
        }
        // Nothing is no message.
        game.Click("chatSendButton");
        lines.JumpTo(0);
        game.Run(0.1f);
        Assert.Equal(["line 2", "line 3"], new[] { 0, 1 }.Select(row => lines.RowOf(row)!.Get<BattleChatCell>()!.messageText.Value));
        // Nobody misses what the other captain says while they read that.
        Hear(int.MaxValue - 1, "Behind you!");
        game.Do(() => FriendManager.Instance.userFriends.Add(new() { FriendUserId = player.Id + 1, FriendType = FriendType.Ignore }));
        Hear(int.MaxValue, "Loser!");
        Assert.Equal("Behind you!", lines.RowOf(19)?.Get<BattleChatCell>()?.messageText.Value);

        void Hear(int id, string words)
        {
            game.Do(() => MessageManager.Instance.AddNewMessage(
                new() { MessageId = id, MessageType = MessageType.Battle, UserId = player.Id + 1, MessageString = words },
                isPusher: true));
            game.Run(0.1f);
        }
    }

    [Fact]
    public void Nobody_talks_into_a_battle_of_others()
    {
        Player other = Player.AtHome();
        OvBattle theirs = other.Save(new OvBattle { AttackingUserId = other.Id });
        game.Do(() => MessageManager.Instance.sendMessageToChannel($"battle-{theirs.BattleId}", "Behind you!"));
        game.Settle(1);
        Assert.True(game.IsShown("AlertPanel(Clone)"));
    }
}
