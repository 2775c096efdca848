using Kind = Orvane.Model.Designs.Enums.RequirementConditionType;

namespace Orvane.Game.Engine.Menus.Requirements;

/// <summary>
/// How much the player has of what a condition asks for. Where they have a certain thing or not, it is the number that the condition
/// names, or 0.
/// </summary>
internal static class RequirementValues
{
    private static OvUser User => UserManager.Instance.user;
    private static OvShip? Ship => ShipManager.Instance.playerOvShip;
    private static ShipDesign? Hull => ShipManager.Instance.GetShipDesignById(Ship?.ShipDesignId ?? 0);

    public static int IdOf(OvRequirement requirement) => int.TryParse(requirement.argument, out int id) ? id : 0;

    public static int Of(OvRequirement requirement)
    {
        (int id, int goal) = (IdOf(requirement), requirement.goal);
        return requirement.type switch
        {
            Kind.Ridudiv => User.Credits,
            Kind.Doves => User.PurchaseRewardPoints,
            Kind.Trophies => User.Trophy,
            Kind.UserType => (int)User.UserType,
            Kind.Membership => User.VipExpiryDate > Now ? 1 : 0,
            Kind.LastPurchase => (int)(User.LastPurchaseDate - Now).TotalSeconds,
            Kind.Mission => User.CompletedMissionDesignIds.Contains(id) ? id : 0,
            Kind.Skin => UserManager.Instance.UserHasUnlockedSkin(User.Id, goal) ? goal : 0,
            Kind.Division => AllianceManager.Instance.PlayerOvAlliance?.DivisionDesignId ?? 0,

            Kind.Faction => Ship?.OriginalRaceId ?? 0,
            Kind.ShipLevel => Hull?.ShipLevel ?? 0,
            Kind.Capacity => CapacityOf(id),
            Kind.Room => CountRooms(id, false),
            Kind.AllRooms => CountRooms(id, true),
            Kind.Item => CountItems(item => item.ItemDesignId == id),
            Kind.AllItems => ItemManager.Instance.GetItemDesignByID(id) is { } design
                ? CountItems(item => DesignOf(item)?.RootItemDesignId == design.RootItemDesignId) : 0,
            Kind.Character => CountCrew(crew => crew.CharacterDesignId == id),
            Kind.AllCharacters => CharacterManager.Instance.GetCharacterDesignByID(id) is { } design
                ? CountCrew(crew => DesignOf(crew)?.RootCharacterDesignId == design.RootCharacterDesignId) : 0,
            Kind.CharactersOfLevel => CountCrew(crew => crew.Level >= id && crew.RoomId != 0),
            Kind.AllCharactersOfLevel => CountCrew(crew => crew.Level >= id),
            Kind.CharactersOfRarity => CountCrew(crew => (int?)DesignOf(crew)?.Rarity >= id && crew.RoomId != 0),
            Kind.AllCharactersOfRarity => CountCrew(crew => (int?)DesignOf(crew)?.Rarity >= id),

            Kind.Research => ResearchManager.Instance.HasCompletedResearch(id) ? id : 0,
            Kind.SystemExploration => (int)GalaxyManager.Instance.GetStarSystemExploredPercentage(id),
            Kind.Marker => GalaxyManager.Instance.galaxyMap.GetAllSystemMarkers()
                .Count(marker => (int)marker.MarkerType == id && !marker.IsCollected),
            Kind.Situation when SituationManager.Instance.GetSituationDesignById(goal) is { } design =>
                design.FromDate < Now && Now < design.EndDate ? goal : 0,
            Kind.Promotion when PromotionManager.Instance.GetPromotionDesignByID(goal) != null =>
                User.ActivatedPromotions.Contains(goal) ? goal : 0,
            _ => 0,
        };
    }

    private static DateTime Now => SharedManager.Instance.CurrentTime();

    private static int CapacityOf(int resource) => resource switch
    {
        (int)ItemType.Mineral => (Hull?.MineralCapacity ?? 0) + StoresFor(ItemType.Mineral).Sum(),
        (int)ItemType.Gas => (Hull?.GasCapacity ?? 0) + StoresFor(ItemType.Gas).Sum(),
        (int)ItemType.Equipment => (Hull?.EquipmentCapacity ?? 0) + ItemStores(),
        _ => 0,
    };

    private static int ItemStores()
    {
        ResearchManager.Instance.GetStorageResearchBonuses(out int percent, out int more);
        return StoresFor(ItemType.Equipment).Sum(capacity => more + capacity * percent / 100);
    }

    private static IEnumerable<int> StoresFor(ItemType kind) =>
        (Ship?.Rooms ?? []).Where(room => room.RoomStatus != RoomStatus.Inventory).Select(DesignOf)
            .Where(design => design is { RoomType: RoomType.Storage } && design.ManufactureType == kind).Select(design => design!.Capacity);

    private static int CountRooms(int designId, bool withInventory) =>
        RoomManager.Instance.GetRoomDesignById(designId) is not { } wanted ? 0 : (Ship?.Rooms ?? []).Count(room =>
            (withInventory || room.RoomStatus != RoomStatus.Inventory)
            && DesignOf(room) is { } design && design.RootRoomDesignId == wanted.RootRoomDesignId && design.Level >= wanted.Level);

    private static int CountItems(Func<OvItem, bool> wanted) => (Ship?.Items ?? []).Where(wanted).Sum(item => item.Quantity);
    private static int CountCrew(Func<OvCharacter, bool> wanted) => (Ship?.Characters ?? []).Count(wanted);

    private static RoomDesign? DesignOf(OvRoom room) => RoomManager.Instance.GetRoomDesignById(room.RoomDesignId);
    private static ItemDesign? DesignOf(OvItem item) => ItemManager.Instance.GetItemDesignByID(item.ItemDesignId);
    private static CharacterDesign? DesignOf(OvCharacter crew) => CharacterManager.Instance.GetCharacterDesignByID(crew.CharacterDesignId);
}
