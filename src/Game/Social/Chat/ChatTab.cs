namespace Orvane.Game.Social.Chat;

/// <summary>People talk: what they have said, and a field for the player's own words.</summary>
public abstract class ChatTab : MessageTab
{
    public TextField chatTextField = null!;

    /// <summary>Nobody has said anything yet.</summary>
    public SceneObject? emptyMessage;

    /// <summary>Whom the field's words are for: what was written to one isn't offered to another.</summary>
    protected virtual int Listener => 0;

    /// <summary>The field in which the player was writing in the last frame, also when it isn't the talk's.</summary>
    private TextField? writtenIn;

    private (string, int) Talk => (GetType().Name, Listener);

    public void SendChatMessage()
    {
        if (!MaySpeak() || string.IsNullOrWhiteSpace(chatTextField.Value)) return;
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
        base.Awake();
        chatTextField.KeepDraft(() => Talk);
    }

    /// <summary>Runs after the field, which lets go of the keys with Enter: who talks goes on talking.</summary>
    protected override void LateUpdate()
    {
        TextField? before = writtenIn;
        writtenIn = Stage.Selection.Item?.Get<TextField>();
        // Who looks for a name has ended that.
        if (before != null && before != chatTextField || !chatTextField.Object.IsShown) return;
        if (!Stage.Keyboard.WasPressed(Key.Enter) && !Stage.Keyboard.WasPressed(Key.PadEnter) || !AlertController.IsInputAvailable) return;
        SendChatMessage();
        if (AlertController.IsInputAvailable) chatTextField.Select();
    }

    protected abstract void Send(string text, Action<Outcome> endAction);

    /// <summary>The player may speak here; otherwise they are told why not.</summary>
    protected virtual bool MaySpeak() => true;

    protected override void Show(IReadOnlyList<OvMessage> messages, Action<OvMessage>? picked = null)
    {
        base.Show(messages, picked);
        emptyMessage?.Active = messages.Count == 0;
    }
}
