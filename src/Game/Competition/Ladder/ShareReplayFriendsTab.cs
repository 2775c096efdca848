using Orvane.Game.Social.Chat;

namespace Orvane.Game.Competition.Ladder;

/// <summary>The friends to whom a battle can be sent.</summary>
public sealed class ShareReplayFriendsTab : ChatTab
{
    public OvBattle? selectedReplay { get; set; }
}
