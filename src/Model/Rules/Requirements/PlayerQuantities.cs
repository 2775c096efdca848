using Orvane.Model.Designs.Items;
using Orvane.Model.Designs.Missions;
using Orvane.Model.Designs.Rooms;
using Orvane.Model.Records.Account;
using Orvane.Model.Records.Galaxy;
using Orvane.Model.Records.Progress;
using Orvane.Model.Records.Ship;
using Orvane.Model.Rules.Galaxy;
using Orvane.Model.Shared.Enums;
using Kind = Orvane.Model.Shared.Enums.RequirementConditionType;

namespace Orvane.Model.Rules.Requirements;

/// <summary>
/// How much somebody has of what requirements name, on a ship and in an account, and of what the player has besides. The game and the
/// server count in the same way.
/// </summary>
public sealed class PlayerQuantities(OvShip? ship, OvUser? user)
{
    private readonly OvShip ship = ship ?? new();
    private readonly OvUser user = user ?? new();
    private readonly bool isKnown = ship != null && user != null;

    /// <summary>
    /// True when the ship has its hull, and its stacks of gas and minerals, which a starbase does without. Until there is something to
    /// count, no requirement is met.
    /// </summary>
    public bool IsReady => isKnown && ship.ShipDesign != null
        && (Lookups.Current.IsAtStarbase || ship is { GasOvItem: not null, MineralOvItem: not null });

    private static DateTime Now => Lookups.Current.CurrentTime;

    /// <summary>1 or 0 for what one has or not. NaN when it can't be told, and no requirement that asks for it is met.</summary>
    /// <param name="type">What is counted.</param>
    /// <param name="argument">A design, a level, a rarity: which of them.</param>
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
        Kind.Skin => Lookups.Current.ListOf<UserSkin>().Count(skin => skin.UserId == user.Id && skin.SkinSetId == argument),
        Kind.Research => One(Lookups.Current.ListOf<OvResearch>().Of(argument) is { ResearchState: ResearchState.Completed }),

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

        Kind.SystemExploration => (int)Exploration.PercentageOf(argument),
        Kind.Marker => Lookups.Current.ListOf<OvSystemMarker>()
            .Count(marker => (int)marker.MarkerType == argument && !marker.IsCollected),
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
