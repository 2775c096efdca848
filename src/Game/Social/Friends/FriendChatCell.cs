using Orvane.Game.Social.Chat;

namespace Orvane.Game.Social.Friends;

/// <summary>What one of two friends has written: the player's own words stand to the right. Or the time, where there was a pause.</summary>
public sealed class FriendChatCell : ChatCell
{
    public SceneObject bubble = null!, leftSpace = null!, rightSpace = null!, replayButton = null!;
    public Text timeStampText = null!;

    public void ReplayButtonPressed() => SharedReplay.Watch(Record);

    protected override void Fill(OvMessage record)
    {
        bubble.Active = !record.isTimeStamp;
        timeStampText.Object.Active = record.isTimeStamp;
        if (record.isTimeStamp)
        {
            leftSpace.Active = rightSpace.Active = false;
            timeStampText.Value = record.MessageDate.OnTheWall().Date == My.Now.OnTheWall().Date
                ? record.MessageDate.OnTheWall().Written("HH:mm") : record.MessageDate.WithTime();
            return;
        }
        base.Fill(record);
        leftSpace.Active = record.UserId == My.User.Id;
        rightSpace.Active = !leftSpace.Active;
        replayButton.Active = record.ActivityType == ActivityType.Replay;
        messageText.Color = record.ActivityType == ActivityType.Replay ? SharedReplay.Color : Color.White;
    }
}
