namespace Orvane.Game.Social.Chat;

/// <summary>What comes in, the newest below. Each kind of tab follows its messages, and chooses which of them are shown.</summary>
public abstract class MessageTab : Component
{
    /// <summary>How many of the newest messages are shown.</summary>
    public const int MaxCount = 40;

    private const float PulseSize = 1.2f, PulseSeconds = 0.5f;

    public ScrollList chatList = null!;

    /// <summary>Shown while there is something new below that the player doesn't see.</summary>
    public SceneObject? btnScrollToBottom;

    public Text? txtScrollTobottom;

    private HashSet<OvMessage> shown = [];
    private int countNewMessages;

    /// <summary>How many are new below, in words.</summary>
    protected virtual string News => "{0} new message(s)";

    /// <summary>Whatever is said is seen at once, also by a player who reads what came before.</summary>
    protected virtual bool LeadsToNewest => false;

    /// <summary>It is among what was shown last.</summary>
    protected bool Holds(OvMessage message) => shown.Contains(message);

    protected bool IsAtEnd => chatList.Scroll.Y + chatList.Box.Size.Y >= chatList.Content.Box.Size.Y - 1;

    /// <summary>Called by the button that tells of new messages.</summary>
    public void ResetToBottom() => chatList.Share = Vector2.One;

    protected override void Awake() => chatList.Changed = _ => OnScrollViewPositionChanged();

    protected virtual void OnScrollViewPositionChanged()
    {
        if (countNewMessages > 0 && IsAtEnd) TellOfNew(0);
    }

    /// <summary>The newest stays in view, unless the player reads what came before.</summary>
    protected virtual void Show(IReadOnlyList<OvMessage> messages, Action<OvMessage>? picked = null)
    {
        OvMessage[] fresh = [.. messages.Where(message => !message.isTimeStamp && !shown.Contains(message))];
        bool follows = fresh.Length == messages.Count(static message => !message.isTimeStamp) || IsAtEnd
            || LeadsToNewest && fresh.Length > 0;
        shown = [.. messages];
        chatList.Show(messages, picked);
        if (follows) ResetToBottom();
        TellOfNew(follows ? 0 : countNewMessages + fresh.Length);
    }

    private void TellOfNew(int count)
    {
        bool hasMore = count > countNewMessages;
        countNewMessages = count;
        btnScrollToBottom?.Active = count > 0;
        txtScrollTobottom?.Value = News.Translate(count);
        if (hasMore) txtScrollTobottom?.Object.Pulse(PulseSize, PulseSeconds);
    }
}
