namespace Orvane.Game.Net.Transport.Realtime;

/// <summary>What the server tells players the moment it happens. Some kinds stand for one channel, others for one of many.</summary>
public enum PusherChannelType
{
    Public = 0,
    Alliance = 1,
    Market = 2,
    User = 3,
    Inbox = 4,
    Battle = 5,
    Catalog = 6,
    Task = 7,
}
