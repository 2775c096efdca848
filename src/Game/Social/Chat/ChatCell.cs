namespace Orvane.Game.Social.Chat;

/// <summary>One message.</summary>
public abstract class ChatCell : Component;
