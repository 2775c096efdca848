namespace Orvane.Game.Social.Chat;

/// <summary>The base of everything in which messages or friends are listed: the tabs of the chat window and others like them.</summary>
public abstract class ChatTab : Component
{
    /// <summary>Keeps a cell for the next message.</summary>
    public virtual void RecycleCell(SceneObject cell) => Pending.Note();
}
