namespace Orvane.Game.Engine.Config.Notifications;

/// <summary>What a reminder is about. Comments name the identifier that goes with it, where it is not 0.</summary>
public enum NotificationType
{
    None = 0,
    Resource = 1,
    UpgradeRoom = 2, // the room
    UpgradeShip = 3,
    HealShip = 4,
    Dropship = 5,
    FirstPurchaseSale = 6,
    Training = 7, // the crew member
    Travel = 8,
}
