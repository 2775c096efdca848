namespace Orvane.Game.Competition.Ladder;

/// <summary>Sends a battle to a friend.</summary>
public sealed class ShareReplayFriendPanel : MenuPanel
{
    public ShareReplayFriendsTab friendsTab = null!;
}
