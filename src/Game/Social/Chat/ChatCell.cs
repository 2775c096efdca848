namespace Orvane.Game.Social.Chat;

/// <summary>One message.</summary>
public abstract class ChatCell : ListRow<OvMessage>
{
    /// <summary>The time of what is older stands out.</summary>
    private const int OldDays = 100;

    private static readonly Color old = new(1, 0, 0);

    public Text usernameText = null!, messageText = null!;
    public Text? timeText;

    /// <summary>Old messages do not tell their exact age.</summary>
    public bool shouldCapTime = true;

    protected override void Fill(OvMessage record)
    {
        usernameText.Value = record.UserName;
        messageText.Value = record.MessageString;
        if (timeText == null) return;
        TimeSpan age = SharedManager.Instance.CurrentTime() - record.MessageDate;
        timeText.Value = SharedManager.Instance.ConvertTimeToChatDateString((int)age.TotalSeconds, shouldCapTime);
        timeText.Color = age.TotalDays > OldDays ? old : Color.White;
    }
}
