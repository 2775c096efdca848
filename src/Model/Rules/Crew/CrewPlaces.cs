using Orvane.Model.Designs.Rooms;
using Orvane.Model.Records.Account;
using Orvane.Model.Records.Crew;
using Orvane.Model.Records.Ship;
using Orvane.Model.Shared.Enums;

namespace Orvane.Model.Rules.Crew;

/// <summary>Who may stand where, in words for the player. A room has a seat for each of its columns.</summary>
public static class CrewPlaces
{
    public const string KeepWatch = "You need to keep at least one crew on your ship to keep it safe and running!";

    private const int UsualMost = 120;
    private const string Merging = "They stay here until their merge is complete.";

    /// <summary>A ship takes only so many people, those in the lounge included. Guests don't count.</summary>
    public static bool IsFull(OvShip ship) => ship.TotalCrew >= Most(Lookups.Current.Of(ship).Setting);

    public static int Most(Setting? setting) => setting is { MaxCrews: > 0 and var most } ? most : UsualMost;

    /// <summary>Null when the member may go into the room.</summary>
    public static string? Refuse(OvMainShip ship, OvCharacter member, OvRoom room)
    {
        Lookups game = Lookups.Current.Of(ship);
        if (!member.IsAvailable) return game.Translate(Merging);
        if (RefuseSeat(ship, member, room) is { } full) return full;
        // Whoever is aboard has a bed already. At home lent crew brings its own, at a starbase its own people have theirs.
        bool needsBed = member.RoomId == 0 && game.IsAtStarbase != (member.OwnerShipId == ship.ShipId)
            && game.CurrentUser?.UserType != UserType.Mission;
        // A starbase has no bunks: its people live in the embassy.
        return needsBed && ship.TotalOwnedCrewOnShip >= ship.CrewCapacity
            ? game.Translate(game.IsAtStarbase
                ? "You don't have enough living space to accommodate this crew member. Build or Upgrade an Embassy to increase space."
                : "You don't have enough living space to accommodate this crew member. Build or Upgrade a bedroom to increase space.")
                + $" {game.Translate("Or store somebody else first.")}" : null;
    }

    /// <summary>Which ship level brings more bunks; null while one is free or can be built, and where none are to come.</summary>
    public static string? TellOfBunks(OvShip ship)
    {
        Lookups game = Lookups.Current.Of(ship);
        OvRoom[] rooms = [.. ship.Rooms.Where(static room => room is { RoomStatus: RoomStatus.Normal, RoomType: RoomType.Bedroom })];
        // Each step of the shop brings one more room, so those aboard have used up the first.
        int level = rooms.SelectMany(static room => room.RoomDesign!.UpgradedRoomDesigns).Select(static next => next.MinShipLevel)
            .Concat(game.ListOf<OvRoomDesignPurchase>().Where(static step => step.RoomDesign?.RoomType == RoomType.Bedroom)
                .Select(static step => step.Level).Order().Skip(rooms.Length))
            .DefaultIfEmpty().Min();
        return ship.TotalOwnedCrewOnShip >= ship.CrewCapacity && level > ship.ShipDesign?.ShipLevel
            ? game.Translate("No bunk is free, and there are no more before ship level {0}. New people wait beside the shop.", level)
            : null;
    }

    /// <summary>Null when the room has a seat for the member. In an embassy, whoever comes from the fleet needs none.</summary>
    public static string? RefuseSeat(OvMainShip ship, OvCharacter member, OvRoom room)
    {
        Lookups game = Lookups.Current.Of(ship);
        bool isSent = game.IsAtStarbase || ship.GetCharacterbyCharacterId(member.CharacterId) == null;
        if (isSent && room.RoomType == RoomType.Council) return null;
        int seats = room.RoomDesign?.Columns ?? 0;
        return ship.Characters.Count(other => other.RoomId == room.RoomId && other.CharacterId != member.CharacterId) < seats ? null
            : game.Translate("You can only put {0} characters in this room!", seats);
    }

    /// <summary>The bedroom that takes somebody who comes aboard; null while none has a free bunk.</summary>
    public static OvRoom? BunkFor(OvMainShip ship, OvCharacter newcomer) => Array.Find(ship.Rooms, room =>
        room is { RoomStatus: RoomStatus.Normal, RoomType: RoomType.Bedroom } && Refuse(ship, newcomer, room) == null);

    /// <summary>Why the member can't leave; null when they can. Somebody of the player's own always keeps watch.</summary>
    public static string? RefuseToLeave(OvMainShip ship, OvCharacter member)
    {
        Lookups game = Lookups.Current.Of(ship);
        if (!member.IsAvailable) return game.Translate(Merging);
        return IsLastOnWatch(ship, member) ? game.Translate(KeepWatch) : null;
    }

    /// <summary>Nobody else of the player's own is in a room.</summary>
    public static bool IsLastOnWatch(OvMainShip ship, OvCharacter member) =>
        !Lookups.Current.Of(ship).IsAtStarbase && member is { RoomId: not 0, IsOwnedByPlayer: true } && ship.TotalOwnedCrewOnShip == 1;

    /// <summary>Why the member can't be sent away for good; null when they can.</summary>
    public static string? RefuseToFire(OvMainShip ship, OvCharacter member)
    {
        string? reason = member switch
        {
            { IsCaptain: true } => "You can't fire yourself!",
            { IsFavourite: true } => "You can't fire this crew because you have locked it as a favourite.",
            { IsOwnedByPlayer: false } => "You can't fire this crew as it belongs to another player.",
            { IsOwnCrewNotDonated: false } => "This crew member can't leave now.",
            _ => null,
        };
        return reason == null ? RefuseToLeave(ship, member) : Lookups.Current.Of(ship).Translate(reason);
    }
}
