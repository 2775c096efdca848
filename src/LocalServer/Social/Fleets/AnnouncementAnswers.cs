using Orvane.Model.Records.Account;
using Orvane.Model.Rules;
using Orvane.Model.Rules.Fleets;
using Orvane.Model.Shared.Apis.Messages;
using Orvane.Model.Shared.Enums;

namespace Orvane.LocalServer;

/// <summary>What the leaders of a fleet tell all of its members.</summary>
internal static class AnnouncementAnswers
{
    private const int MostLines = 6;

    /// <summary>An empty announcement takes the last one back.</summary>
    [Serves("/MessageService/SendAllianceAnnouncementMessage", Root = "SendMessage")]
    private static Reply Announce(Player player, SendAllianceAnnouncementMessageRequestApi wish)
    {
        OvUser user = player.Get<OvUser>();
        if (user.AllianceId == 0 || user.AllianceId != wish.AllianceId || !user.AlliancePermissions.canEditAlliance)
            throw new Refusal(Members.Denied);
        SpeechCheck.CheckVoice(user);
        if (wish.Message.Length > (int)TextLimit.Notice)
            throw new Refusal("An announcement has up to {0} letters. Please write a shorter one.", (int)TextLimit.Notice);
        string text = ColorCodes.Allow(wish.Message.Trim(), user);
        if (text.Count('\n') >= MostLines) throw new Refusal("An announcement has up to {0} lines. Please write a shorter one.", MostLines);
        if (wish.IsPushNotification && text.Length > 0) Write(player, user, text);
        return new(FleetNews.Tell(player.World, user.AllianceId, user,
            new() { ActivityType = ActivityType.AllianceAnnouncement, MessageString = text }));
    }

    /// <summary>A letter waits for those who aren't playing. Whoever has blocked its writer finds the words on the fleet's page.</summary>
    private static void Write(Player player, OvUser user, string text)
    {
        IEnumerable<Player> listeners = Members.Of(player.World, user.AllianceId)
            .Where(member => member.IsMember() && member.Id != player.Id && !People.IsNeighbor(player.World, member.Id))
            .Select(member => player.World.Player(member.Id)).Where(member => !FriendAnswers.HasBlocked(member, player.Id)).ToArray();
        foreach (Player member in listeners)
            Inbox.Tell(member, $"{user.AllianceName}: {new GivenName(ColorCodes.KeepColors(text))}");
    }
}
