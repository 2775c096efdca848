using Orvane.Model.Designs.Items;
using Orvane.Model.Designs.Missions;
using Orvane.Model.Designs.Rooms;
using Orvane.Model.Records.Account;
using Orvane.Model.Records.Galaxy;
using Orvane.Model.Records.Progress;
using Orvane.Model.Records.Ship;
using Orvane.Model.Shared.Enums;
using Kind = Orvane.Model.Shared.Enums.RequirementConditionType;

namespace Orvane.Model.Rules.Requirements;

/// <summary>
/// What a player has on their ship and in their account. The game and the server count in the same way, each among the records
/// that it holds.
/// </summary>
public abstract class PlayerQuantities(OvShip? ship, OvUser? user) : IQuantities
{
    private readonly OvShip ship = ship ?? new();
    private readonly OvUser user = user ?? new();
    private readonly bool isKnown = ship != null && user != null;

    /// <summary>True when the ship has its hull, and its stacks of gas and minerals.</summary>
    public bool IsReady => isKnown && ship is { ShipDesign: not null, GasOvItem: not null, MineralOvItem: not null };

    protected abstract IReadOnlyList<OvResearch> Researches { get; }

    /// <summary>The markers on the player's galaxy map.</summary>
    protected abstract IEnumerable<OvSystemMarker> Markers { get; }

    protected abstract IEnumerable<UserSkin> Skins { get; }

    private static DateTime Now => Lookups.Current.CurrentTime;

    public double Get(Kind type, int argument) => type switch
    {
        Kind.Ridudiv => user.Credits,
        Kind.Doves => user.PurchaseRewardPoints,
        Kind.Trophies => user.Trophy,
        Kind.UserType => (int)user.UserType,
        Kind.Division => user.AllianceQualifyDivisionDesignId,
        Kind.Membership => One(user.VipExpiryDate > Now),
        // Seconds, counted backwards: an hour ago is -3600.
        Kind.LastPurchase => Math.Min(0, (user.LastPurchaseDate - Now).TotalSeconds),
        Kind.Mission => One(user.CompletedMissionDesignIds.Contains(argument)),
        Kind.Event => One(user.CompletedMissionEventIds.Contains(argument)),
        Kind.Promotion => One(user.ActivatedPromotions.Contains(argument)),
        Kind.Skin => Skins.Count(skin => skin.UserId == user.Id && skin.SkinSetId == argument),
        Kind.Research => One(Researches.Of(argument) is { ResearchState: ResearchState.Completed }),

        Kind.ShipLevel => ship.ShipDesign?.ShipLevel ?? 0,
        Kind.Faction => ship.OriginalRaceId,
        Kind.Capacity => CapacityFor((ItemType)argument),
        Kind.Item => Array.Find(ship.Items, item => item.ItemDesignId == argument)?.Quantity ?? 0,
        Kind.AllItems => Lookups.Current.Find<ItemDesign>(argument) is { } design
            ? ship.Items.Where(item => item.ItemDesign?.RootItemDesignId == design.RootItemDesignId).Sum(item => item.Quantity)
            : double.NaN,
        Kind.Room => CountRooms(argument, includeInventory: false),
        Kind.AllRooms => CountRooms(argument, includeInventory: true),
        Kind.Character or Kind.AllCharacters => ship.CountCharactersByCharacterDesign(argument),
        Kind.CharactersOfLevel => ship.CountCharactersByLevelOnShip(argument),
        Kind.AllCharactersOfLevel => ship.CountCharactersByLevel(argument),
        Kind.CharactersOfRarity => ship.CountCharactersByRarityOnShip(argument),
        Kind.AllCharactersOfRarity => ship.CountCharactersByRarity(argument),

        Kind.SystemExploration => ship.UserStarSystems.Find(system => system.StarSystemId == argument)?.ExplorationPercentage ?? 0,
        Kind.Marker => Markers.Count(marker => (int)marker.MarkerType == argument && !marker.IsCollected),
        Kind.Situation =>
            One(Lookups.Current.Find<SituationDesign>(argument) is { } design && design.FromDate < Now && Now < design.EndDate),
        _ => 0,
    };

    private int CapacityFor(ItemType type) => type switch
    {
        ItemType.Mineral => ship.MineralCapacity,
        ItemType.Gas => ship.GasCapacity,
        ItemType.Equipment => ship.ItemCapacity,
        _ => 0,
    };

    private double CountRooms(int roomDesignId, bool includeInventory) => Lookups.Current.Find<RoomDesign>(roomDesignId) is { } design
        ? ship.CountRoomsByRootRoomDesignAndLevel(design.RootRoomDesignId, design.Level, includeInventory) : double.NaN;

    private static double One(bool has) => has ? 1 : 0;
}
