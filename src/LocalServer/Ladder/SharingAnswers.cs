using Orvane.Model.Records.Account;
using Orvane.Model.Records.Battle;
using Orvane.Model.Records.Social;
using Orvane.Model.Rules;
using Orvane.Model.Shared.Enums;

namespace Orvane.LocalServer;

/// <summary>Players send their battles to their fleet and to friends.</summary>
internal static class SharingAnswers
{
    private const int LongestMessage = 200;

    [Serves("/MessageService/SendAllianceReplay")]
    private static Reply ToFleet(Player player, int allianceId, string message, int battleId)
    {
        OvUser user = player.Get<OvUser>();
        if (user.AllianceId == 0 || user.AllianceId != allianceId) throw new Refusal("You aren't in this fleet.");
        player.World.Push(ChannelNames.OfFleet(allianceId), Letter(player, message, battleId, MessageType.Alliance));
        return new();
    }

    [Serves("/MessageService/ShareReplayFriend")]
    private static Reply ToFriend(Player player, int toUserId, string message, int battleId)
    {
        if (!player.All<OvFriend>().Exists(friend => friend.FriendUserId == toUserId && friend.FriendType == FriendType.Friend)) throw new Refusal("You aren't friends yet.");
        PrivateTalk.Write(player, toUserId, Letter(player, message, battleId, MessageType.Private));
        return new();
    }

    private static OvMessage Letter(Player player, string message, int battleId, MessageType type)
    {
        OvBattle battle = player.World.Get<OvBattle>(battleId);
        if (battle.AttackingUserId != player.Id && battle.DefendingUserId != player.Id) throw new Refusal("This battle is none of yours.");
        OvUser user = player.Get<OvUser>();
        return new()
        {
            MessageType = type,
            UserId = player.Id,
            UserName = user.Name,
            MessageString = message[..Math.Min(message.Length, LongestMessage)],
            ActivityType = ActivityType.Replay,
            ActivityArgument = $"{battleId}",
        };
    }
}
