using Orvane.Game.Home.Rooms.Ships;
using Orvane.Game.Net.Account;
using Orvane.Game.Places;
using Orvane.Game.Social;

namespace Orvane.Game;

/// <summary>What nearly every screen asks for: the player's own account, ship and fleet, where they are, and the server's time.</summary>
public static class My
{
    /// <summary>Empty until the login.</summary>
    public static OvUser User => UserManager.Instance.user;

    public static OvMainShip Ship => ShipManager.Instance.PlayerShip;

    /// <summary>For code that also runs before the ship is there.</summary>
    public static OvMainShip? ShipIfAny => ShipManager.Instance.playerOvShip;

    /// <summary>That of its hull; 0 before the ship is there.</summary>
    public static int ShipLevel => ShipIfAny?.ShipDesign?.ShipLevel ?? 0;

    /// <summary>None for somebody without a fleet.</summary>
    public static OvAlliance? Fleet => AllianceManager.Instance.PlayerOvAlliance;

    /// <summary>Knows what is different at home, aboard the fleet's starbase and in the league.</summary>
    public static Place Place => Place.Current;

    public static Purse Purse => Place.Purse;

    public static DateTime Now => SharedManager.Instance.CurrentTime();

    /// <summary>What the clock of this device tells: for reminders, and to see how long something has taken.</summary>
    public static DateTime DeviceTime => GameRun.Current.Time.GetUtcNow().UtcDateTime;
}
