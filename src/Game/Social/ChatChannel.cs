namespace Orvane.Game.Social;

/// <summary>The kinds of chat that are fetched from the server.</summary>
public enum ChatChannel
{
    Public = 0,
    Alliance = 1,
    Private = 2,
    Market = 3,
    Inbox = 4,
}
