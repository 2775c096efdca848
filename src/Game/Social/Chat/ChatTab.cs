namespace Orvane.Game.Social.Chat;

/// <summary>
/// People talk: what they have said, the newest below, and a field for the player's own words. Each kind of talk follows what comes in,
/// and chooses what of it is shown.
/// </summary>
public abstract class ChatTab : Component
{
    /// <summary>How many of the newest messages are shown.</summary>
    public const int MaxCount = 40;

    public ScrollList chatList = null!;
    public TextField chatTextField = null!;

    /// <summary>Shown while there is something new below that the player doesn't see.</summary>
    public SceneObject? btnScrollToBottom;

    public Text? txtScrollTobottom;

    /// <summary>Nobody has said anything yet.</summary>
    public SceneObject? emptyMessage;

    private HashSet<OvMessage> shown = [];
    private int countNewMessages;

    /// <summary>Whom the field's words are for: what was written to one isn't offered to another.</summary>
    protected virtual int Listener => 0;

    private (string, int) Talk => (GetType().Name, Listener);

    private bool IsAtEnd => chatList.Scroll.Y + chatList.Box.Size.Y >= chatList.Content.Box.Size.Y - 1;

    /// <summary>Called by the button that tells of new messages.</summary>
    public void ResetToBottom() => chatList.Share = Vector2.One;

    public void SendChatMessage()
    {
        if (string.IsNullOrWhiteSpace(chatTextField.Value) || !MaySpeak()) return;
        string text = chatTextField.Value;
        (string, int) talk = Talk;
        chatTextField.Value = "";
        Send(text, this.WhileHere(ended =>
        {
            if (ended.Succeeded) return;
            if (talk == Talk) chatTextField.Value = $"{text} {chatTextField.Value}".TrimEnd();
            else Drafts.Return(talk, text);
        }));
    }

    protected override void Awake()
    {
        chatList.Changed = _ => OnScrollViewPositionChanged();
        chatTextField.KeepDraft(() => Talk);
    }

    /// <summary>Runs after the field, which lets go of the keys with Enter: who talks goes on talking.</summary>
    protected override void LateUpdate()
    {
        if (!Stage.Keyboard.WasPressed(Key.Enter) && !Stage.Keyboard.WasPressed(Key.PadEnter) || chatTextField.Value.Length == 0
            || !AlertController.IsInputAvailable) return;
        SendChatMessage();
        if (AlertController.IsInputAvailable) chatTextField.Select();
    }

    protected abstract void Send(string text, Action<Outcome> endAction);

    /// <summary>Tells the player if not.</summary>
    protected virtual bool MaySpeak() => true;

    protected virtual void OnScrollViewPositionChanged()
    {
        if (countNewMessages > 0 && IsAtEnd) TellOfNew(0);
    }

    /// <summary>The newest stays in view, unless the player reads what was said before.</summary>
    protected void Show(IReadOnlyList<OvMessage> messages, Action<OvMessage>? picked = null)
    {
        OvMessage[] fresh = [.. messages.Where(message => !message.isTimeStamp && !shown.Contains(message))];
        bool follows = fresh.Length == messages.Count(static message => !message.isTimeStamp) || IsAtEnd
            || fresh.Any(static message => message.UserId == My.User.Id);
        shown = [.. messages];
        chatList.Show(messages, picked);
        emptyMessage?.Active = messages.Count == 0;
        if (follows) ResetToBottom();
        TellOfNew(follows ? 0 : countNewMessages + fresh.Length);
    }

    private void TellOfNew(int count)
    {
        countNewMessages = count;
        btnScrollToBottom?.Active = count > 0;
        txtScrollTobottom?.Value = "{0} new message(s)".Translate(count);
    }
}
