using Orvane.Model.Records.Crew;
using Orvane.Model.Records.Ship;
using Orvane.Model.Shared.Enums;

namespace Orvane.Model.Rules.Crew;

/// <summary>Crew who go for a day, to help the fleet, and crew who retire to a lounge.</summary>
public static class CrewLeave
{
    /// <summary>How long somebody stays with the fleet.</summary>
    public static TimeSpan LoanTime { get; } = TimeSpan.FromDays(1);

    /// <summary>
    /// How many may be away at once: as many as the embassy can do without, also while it is being built, and at home one more for
    /// members of the club.
    /// </summary>
    public static int MostLent(OvMainShip ship) =>
        ship.OvMainRooms.Where(static room => room is { RoomType: RoomType.Council, RoomStatus: not RoomStatus.Inventory })
            .Select(static council => council.RoomDesign!.ManufactureCapacity).DefaultIfEmpty().Max()
        + (Lookups.Current.Of(ship) is { IsInLeague: false, CurrentUser.IsVIP: true } ? 1 : 0);

    /// <summary>An embassy takes only so many of the fleet's people.</summary>
    public static bool HasRoomForGuest(OvShip ship, OvRoom council) =>
        ship.Characters.Count(static member => member.IsBorrowedCrew) < council.RoomDesign?.Capacity;

    /// <summary>Null when the fleet may have them.</summary>
    public static Objection? RefuseToLend(OvMainShip ship, OvCharacter member)
    {
        Lookups game = Lookups.Current.Of(ship);
        return !member.IsOwnedByPlayer ? Error("You can't donate this Crew as it belongs to another player.")
            : CrewPlaces.IsLastOnWatch(ship, member) ? Error(CrewPlaces.KeepWatch)
            : member.IsTraining ? Error("They are in the middle of a training. The fleet can have them after it.")
            : member.IsCaptain || !member.DeploymentExpired || !member.IsAvailable ? Error("This crew cannot be donated!")
            : ship.DonatedOwnedCrew.Count >= MostLent(ship)
                ? new("Maximum Reached", game.Translate("You can't donate anymore crew to your Fleet as you have reached the limit!"))
            : null;

        Objection Error(string text) => new("Error", game.Translate(text));
    }

    /// <summary>Null when they may retire, and the lounge has a chair for them.</summary>
    public static Objection? RefuseToRetire(OvMainShip ship, OvCharacter member, OvMainRoom lounge)
    {
        Lookups game = Lookups.Current.Of(ship);
        return !member.IsOwnedByPlayer ? Error("You can't blend this Crew as it belongs to another player.")
            : CrewPlaces.IsLastOnWatch(ship, member) ? Error(CrewPlaces.KeepWatch)
            : member.IsFavourite ? Error("You cannot blend this crew because you have locked it as a favourite.")
            : !member.CanBeDestroyed ? Error("This crew cannot be blended!")
            : lounge.BlendedCrews.Count >= lounge.RoomDesign!.ManufactureCapacity || lounge.CapacityUsed >= lounge.RoomDesign.Capacity
                ? new("Blend Limit Reached", game.Translate(
                    "You have hit the blending limit at this time. Please spend DNA in order to be able to blend more crews."))
            : null;

        Objection Error(string text) => new("Error", game.Translate(text));
    }
}
