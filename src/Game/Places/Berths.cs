using Orvane.Model.Rules.Fleets;

namespace Orvane.Game.Places;

/// <summary>Who serves aboard the ship that the player is on, and how they come and go.</summary>
public abstract class Berths
{
    /// <summary>All are lent by members of the fleet, who look after them, and between two duties they are back with the fleet.</summary>
    public abstract bool AreLent { get; }

    /// <summary>The rooms in which the crew has its places.</summary>
    public abstract RoomType Quarters { get; }

    /// <summary>Rooms that lead off the ship: whoever is led there may leave, for the fleet or for good.</summary>
    public abstract RoomType[] Exits { get; }

    /// <summary>Crew can be dismissed.</summary>
    public abstract bool Dismisses { get; }

    /// <summary>The player's crew can be lent to the fleet.</summary>
    public virtual bool Lends => My.User.IsMember();

    /// <summary>What the embassy calls it when the fleet's crew comes aboard; none when nobody would come.</summary>
    public abstract string? FleetCrew { get; }

    /// <summary>What the embassy reminds the player of.</summary>
    public virtual string? Reminder(OvMainShip ship, RoomDesign embassy) =>
        My.Fleet == null ? "Join" : Lends && ship.DonatedOwnedCrew.Count < embassy.ManufactureCapacity ? "Lend" : null;
}

internal sealed class HomeBerths : Berths
{
    public override bool AreLent => false;
    public override RoomType Quarters => RoomType.Bedroom;
    public override RoomType[] Exits { get; } = [RoomType.Council, RoomType.Recycling];
    public override bool Dismisses => true;
    public override string? FleetCrew => My.User.AllianceId == 0 ? null : "Request";
}

internal sealed class StarbaseBerths : Berths
{
    public override bool AreLent => true;
    public override RoomType Quarters => RoomType.Council;
    public override RoomType[] Exits => [];
    public override bool Dismisses => false;
    public override bool Lends => false;
    public override string FleetCrew => "Deploy";

    public override string? Reminder(OvMainShip ship, RoomDesign embassy) =>
        ship.TotalOwnedCrewOnShip < embassy.Capacity ? "Deploy" : null;
}

internal sealed class LeagueBerths : Berths
{
    public override bool AreLent => false;
    public override RoomType Quarters => RoomType.Bedroom;
    public override RoomType[] Exits { get; } = [RoomType.Council];
    public override bool Dismisses => false;
    public override string? FleetCrew => My.User.AllianceId == 0 ? null : "Request";
}
