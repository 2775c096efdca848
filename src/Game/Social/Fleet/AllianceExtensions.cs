using Orvane.Game.Net.Account;

namespace Orvane.Game.Social.Fleet;

public static class AllianceExtensions
{
    extension(OvAlliance fleet)
    {
        /// <summary>What the fleet's leaders last told all of its members. The game keeps the messages of the player's own fleet alone.</summary>
        public OvMessage? LatestAllianceAnnouncement =>
            fleet.AllianceId == UserManager.Instance.user.AllianceId
                ? MessageManager.Instance.GetLatestMessageOfTypes(MessageType.Alliance, ActivityType.AllianceAnnouncement)
                : null;
    }
}
