using Orvane.Model.Records.Crew;
using Orvane.Model.Records.Items;
using Orvane.Model.Shared.Enums;

namespace Orvane.Model.Records.Ship;

/// <summary>A ship with all that is aboard, in the forms that one kind of scene works with.</summary>
public abstract partial class OvFullShip<TRoom, TCharacter, TItem> : OvShip
    where TRoom : OvRoom, new()
    where TCharacter : OvCharacter, new()
    where TItem : OvItem, new()
{
    public override OvRoom[] Rooms => RoomRecords.Array;
    public override OvCharacter[] Characters => CharacterRecords.Array;
    public override OvItem[] Items => ItemRecords.Array;

    [WireList("Rooms", "Room")] protected ShipCollection<TRoom> RoomRecords { get; } = new();
    [WireList("Characters", "Character")] protected ShipCollection<TCharacter> CharacterRecords { get; } = new(OvCharacter.ByName);
    [WireList("Items", "Item")] protected ShipCollection<TItem> ItemRecords { get; } = new();

    protected override string[] Aboard => [.. base.Aboard, nameof(RoomRecords), nameof(CharacterRecords), nameof(ItemRecords)];

    /// <summary>
    /// Takes over a newer copy of the ship, with the rooms, crew and items that
    /// it carries in this form. A reply about the hull alone carries none.
    /// </summary>
    public override void MapFrom(OvShip ship)
    {
        TakeOver(RoomRecords, ship.Rooms);
        TakeOver(CharacterRecords, ship.Characters);
        TakeOver(ItemRecords, ship.Items);
        base.MapFrom(ship);
    }

    public override void InitializeShip()
    {
        RoomRecords.Replace(RoomRecords.OrderBy(room => room.RoomId));
        InitializeShipContent();
    }

    /// <summary>Takes away the item that another one was made of. Unless any type may go, only ammunition does.</summary>
    public void DeleteParentItem(OvItem item, bool deleteAnyType)
    {
        if ((deleteAnyType || item.ItemDesign?.ItemType is ItemType.Android or ItemType.Craft or ItemType.Missile)
            && ParentOf(item) is { } parent)
            ItemRecords.Remove(parent);
    }

    /// <summary>An item in another scene's form stays outside.</summary>
    protected OvItem Add(OvItem item)
    {
        if (item is TItem own) ItemRecords.Add(own);
        return item;
    }

    private static void TakeOver<TOwn, TRecord>(ShipCollection<TOwn> held, TRecord[] carried) where TOwn : TRecord
    {
        TOwn[] own = [.. carried.OfType<TOwn>()];
        if (own.Length > 0) held.Replace(own);
    }

    private TItem? ParentOf(OvItem item) => item.ItemDesign is not { ParentItemDesignId: not 0 and var parentId } ? null
        : ItemRecords.FirstOrDefault(held => held.ItemId != item.ItemId && held.ShipId == item.ShipId && held.ItemDesignId == parentId);
}
