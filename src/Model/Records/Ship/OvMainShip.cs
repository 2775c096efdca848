using Orvane.Model.Designs.Items;
using Orvane.Model.Records.Crew;
using Orvane.Model.Records.Items;
using Orvane.Model.Shared.Enums;

namespace Orvane.Model.Records.Ship;

/// <summary>The player's own ship, or one that is opened for a look in the same form.</summary>
[Wire("Ship")]
public sealed partial class OvMainShip : OvFullShip<OvMainRoom, OvMainCharacter, OvMainItem>
{
    public ShipCollection<OvMainRoom> OvMainRooms => RoomRecords;
    public ShipCollection<OvMainCharacter> OvMainCharacters => CharacterRecords;
    public ShipCollection<OvMainItem> OvMainItems => ItemRecords;

    public void AddRoom(OvMainRoom room)
    {
        if (GetRoomByRoomId(room.RoomId) is { } held) held.MapFrom(room);
        else OvMainRooms.Add(room);
    }

    public void RemoveRoom(OvMainRoom room) => OvMainRooms.Remove(room);

    /// <summary>Puts whole modules out of the store into the place of broken ones.</summary>
    public void RenewModules()
    {
        foreach (OvRoom room in Rooms)
            room.ModuleItems = [.. room.ModuleItems.Select(module =>
                module.ItemDesign is { ParentItemDesignId: not 0 and var whole } ? GetItemByItemDesignId(whole) ?? module : module)];
    }

    /// <summary>A member who comes aboard again takes the place of the older record.</summary>
    public void AddCharacterToShip(OvMainCharacter character)
    {
        RemoveCharacterToShip(character.CharacterId);
        OvMainCharacters.Add(character);
    }

    public void RemoveCharacterToShip(int characterId)
    {
        if (OvMainCharacters.FirstOrDefault(member => member.CharacterId == characterId) is { } held) OvMainCharacters.Remove(held);
    }

    /// <summary>Brings a stack up to date, or takes a new one aboard.</summary>
    public override OvItem AddItemToShip(OvItem item)
    {
        // The new number counts what rooms have finished by now.
        foreach (OvMainRoom room in OvMainRooms) room.UpdateManufactureQueue();
        // What a player has in store at home they also have aboard their other ships.
        if (item.ShipId != ShipId && StoreOf(item.ItemDesign) is { } store)
        {
            store.Quantity = item.Quantity;
            return store;
        }
        if (GetItemByItemId(item.ItemId) is not { } held) return Add(item);
        held.MapFrom(item);
        return held;
    }

    private OvItem? StoreOf(ItemDesign? design) => design is { IsOfPurse: true } ? GetItemByItemDesignId(design.ItemDesignId) : null;
}
