namespace Orvane.Game.Competition.Starlog;

/// <summary>A friend who can get a battle.</summary>
public sealed class ShareReplayFriendRow : ListRow<OvFriend>
{
    private Text friendNameText = null!, trophyText = null!;

    protected override void Fill(OvFriend record)
    {
        friendNameText.Value = record.Name.WithoutMarks();
        trophyText.Value = record.FriendTrophy.ToWholeString();
    }
}
