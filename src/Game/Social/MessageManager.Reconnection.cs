using Orvane.Game.Net.Transport.Realtime;
using Orvane.Game.Social.Friends;

namespace Orvane.Game.Social;

/// <summary>What was written while the line was down isn't pushed any more, so it is fetched.</summary>
public sealed partial class MessageManager
{
    private const int NewestLetters = 25;

    private bool wasCutOff;

    private void EventPusherStateChanged(PusherConnectionState state)
    {
        if (state is PusherConnectionState.Disconnected or PusherConnectionState.WaitingToReconnect) wasCutOff = true;
        if (state != PusherConnectionState.Connected || !wasCutOff) return;
        wasCutOff = false;
        ListPrivateMessagesFromServer();
        ListSystemMessageFromServer(0, NewestLetters, null);
        if (My.User.AllianceMembership > AllianceMembership.Candidate) ListAllianceMessagesFromServer(null);
        // Their list knows how much is unread, and who is a friend now.
        FriendManager.Instance.GetFriends(null);
    }
}
