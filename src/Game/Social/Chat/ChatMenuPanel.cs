namespace Orvane.Game.Social.Chat;

/// <summary>All chats, the market and the inbox.</summary>
public sealed class ChatMenuPanel : TabbedMenuPanel;
