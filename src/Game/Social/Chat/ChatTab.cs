namespace Orvane.Game.Social.Chat;

/// <summary>One chat of the chat window.</summary>
public abstract class ChatTab : Component;
