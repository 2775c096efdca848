/*
 * Sends a battle's replay as a message, either to a fleet or to one friend. Each handler first
 * checks that the sender may write there, then has Letter build the message and passes it to
 * FleetNews or PrivateTalk. Letter refuses a battle in which the sender was neither attacker nor
 * defender.
 */
using Orvane.Model.Records.Account;
using Orvane.Model.Records.Battle;
using Orvane.Model.Records.Social;
using Orvane.Model.Rules.Fleets;
using Orvane.Model.Shared.Enums;

namespace Orvane.LocalServer;

/// <summary>Players send their battles to their fleet and to friends.</summary>
internal static class SharingAnswers
{
    [Serves("/MessageService/SendAllianceReplay")]
    private static Reply ToFleet(Player player, int allianceId, string message, int battleId)
    {
        OvUser user = player.Get<OvUser>();
        if (!user.IsMemberOf(allianceId)) throw new Refusal("You aren't in this fleet.");
        return new(FleetNews.Tell(player.World, allianceId, user, Letter(player, message, battleId)));
    }

    [Serves("/MessageService/ShareReplayFriend")]
    private static Reply ToFriend(Player player, int toUserId, string message, int battleId)
    {
        // Friends and the private message go by the person that Helm.PersonOf gives, while Letter
        // still needs the player as passed in, whose id it compares with the two sides of the
        // battle.
        Player person = Helm.PersonOf(player);
        if (!person.All<OvFriend>().Exists(friend => friend.FriendUserId == toUserId && friend.FriendType == FriendType.Friend))
            throw new Refusal("You aren't friends yet.");
        return new(PrivateTalk.Write(person, toUserId, Letter(player, message, battleId)));
    }

    private static OvMessage Letter(Player player, string message, int battleId)
    {
        OvBattle battle = player.World.Get<OvBattle>(battleId);
        if (battle.AttackingUserId != player.Id && battle.DefendingUserId != player.Id) throw new Refusal("This battle is none of yours.");
        return new()
        {
            MessageString = SpeechCheck.Check(Helm.PersonOf(player), message),
            ActivityType = ActivityType.Replay,
            ActivityArgument = $"{battleId}",
        };
    }
}
