using Orvane.Game.Competition.Leagues;

namespace Orvane.Game.Social.Chat;

/// <summary>One message, and who says it. Of what players write, only the colors of members are marks.</summary>
public abstract class ChatCell : ListRow<OvMessage>
{
    /// <summary>The time of what is older stands out.</summary>
    private const int OldDays = 100;

    private const float SecondsBetweenLooks = 1;

    private static readonly Color old = ColorHelper.Red;

    public Text usernameText = null!, messageText = null!;
    public Text? timeText, allianceNameText;

    /// <summary>The league, the face and the fleet of the one who speaks.</summary>
    public Image? badgeIcon, badgeUserIcon, allianceIcon;

    /// <summary>Old messages do not tell their exact age.</summary>
    protected virtual bool shouldCapTime => true;

    /// <summary>What somebody has written is read as it stands, what the game says for them in the reader's language.</summary>
    public static string WordsOf(OvMessage message) => message.ActivityType == ActivityType.FriendRequestAccept
        ? message.MessageString.Translate() : message.MessageString.WithColors();

    protected override void Fill(OvMessage record)
    {
        bool isOurs = record.MessageType == MessageType.System;
        usernameText.Value = isOurs ? record.UserName : record.UserName.WithoutMarks();
        messageText.Value = isOurs ? record.MessageString : WordsOf(record);
        Show(badgeIcon, LeagueManager.Instance.GetLeagueForTrophyCount(record.Trophy)?.BackgroundSpriteId ?? 0);
        Show(badgeUserIcon, record.UserSpriteId);
        Show(allianceIcon, record.AllianceSpriteId);
        allianceNameText?.Value = record.AllianceName.WithoutMarks();
        ShowAge();
    }

    protected override void Start() => Follow(() => (int)(My.Now - Record.MessageDate).TotalMinutes, _ => ShowAge(), SecondsBetweenLooks);

    /// <summary>How old it is, in words.</summary>
    protected virtual string TellTime(TimeSpan age) =>
        SharedManager.Instance.ConvertTimeToChatDateString((int)age.TotalSeconds, shouldCapTime);

    protected virtual void ShowAge()
    {
        if (timeText == null) return;
        TimeSpan age = My.Now - Record.MessageDate;
        timeText.Value = TellTime(age);
        timeText.Color = age.TotalDays > OldDays ? old : Color.White;
    }

    private static void Show(Image? picture, int spriteId)
    {
        if (picture == null) return;
        picture.Object.Active = spriteId != 0;
        picture.SetPicture(SpriteManager.Instance.GetSpriteById(spriteId));
    }
}
