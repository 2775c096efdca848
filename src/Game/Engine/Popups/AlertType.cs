namespace Orvane.Game.Engine.Popups;

/// <summary>What a toast tells of.</summary>
public enum AlertType
{
    Inbox = 0,
    Task = 1,
}
