/*
 * Turns a currency type and an id into a label for the player. Plain currencies ignore the id.
 * Items, characters, rooms, researches and situations take it as a design id and go through
 * NameOf, which gives the plural word for 0, the stored name for a design that is found and an
 * "Unknown" text otherwise. CharacterId and RoomId take the id of a single character or room
 * instead, so 0 has no plural there. A type that isn't listed gives an empty string.
 */
using Orvane.Game.Adventure;
using Orvane.Game.Home.Crew;
using Orvane.Game.Home.Items;
using Orvane.Game.Home.Rooms;
using Orvane.Game.Home.Rooms.Research;
using Orvane.Game.Home.Rooms.Ships;

namespace Orvane.Game.Store;

/// <summary>What rewards and costs are called, in the player's language.</summary>
public static class CurrencyNames
{
    /// <summary>For an id of 0, what such things are called together.</summary>
    public static string GetNameForCurrencyTypeAndId(CurrencyType currencyType, int resourceId = 0) => currencyType switch
    {
        CurrencyType.Gas => "Gas".Translate(),
        CurrencyType.Mineral => "Minerals".Translate(),
        CurrencyType.Ridudiv => "Ridudiv".Translate(),
        CurrencyType.Supply => "Supplies".Translate(),
        CurrencyType.Points or CurrencyType.PurchasePoints => "Reward Points".Translate(),
        CurrencyType.Score => "Score".Translate(),
        CurrencyType.XP => "Xp".Translate(),
        CurrencyType.PassPoints => "Season Points".Translate(),
        CurrencyType.Item => NameOf(resourceId, "Items", "Unknown Item", ItemManager.Instance.GetItemDesignByID(resourceId)?.ItemDesignName),
        CurrencyType.Character =>
            NameOf(resourceId, "Crews", "Unknown Crew", CharacterManager.Instance.GetCharacterDesignByID(resourceId)?.CharacterDesignName),
        CurrencyType.Room => NameOf(resourceId, "Rooms", "Unknown Room", RoomManager.Instance.GetRoomDesignById(resourceId)?.RoomName),
        CurrencyType.Research =>
            NameOf(resourceId, "Researches", "Unknown Research", ResearchManager.Instance.GetResearchDesignById(resourceId)?.ResearchName),
        CurrencyType.Situation =>
            NameOf(resourceId, "Situations", "Unknown Situation", SituationManager.Instance.GetSituationDesignById(resourceId)?.SituationName),
        CurrencyType.CharacterId => CharacterManager.Instance.GetCharacterByID(resourceId)?.CharacterName ?? "Unknown Crew".Translate(),
        CurrencyType.RoomId => RoomManager.Instance.GetRoomDesignById(DesignOfRoom(resourceId))?.RoomName ?? "Unknown Room".Translate(),
        _ => "",
    };

    /// <summary>Names of designs are shown as they are stored.</summary>
    private static string NameOf(int id, string together, string unknown, string? name) =>
        id == 0 ? together.Translate() : name ?? unknown.Translate();

    /// <summary>
    /// Leads from a room on the player's own ship to its design, because RoomId names a built room
    /// and not a kind of room. Without a ship or a matching room the result is 0, and the caller's
    /// lookup then decides between a name and "Unknown Room".
    /// </summary>
    private static int DesignOfRoom(int roomId) =>
        ShipManager.Instance.playerOvShip?.Rooms.FirstOrDefault(room => room.RoomId == roomId)?.RoomDesignId ?? 0;
}
