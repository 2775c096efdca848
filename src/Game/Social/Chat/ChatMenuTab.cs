namespace Orvane.Game.Social.Chat;

/// <summary>The tabs of the chat window, by their index.</summary>
public enum ChatMenuTab
{
    Public = 0,
    Alliance = 1,
    Market = 2,
    Friends = 3,
    Inbox = 4,
    Settings = 5,
}
