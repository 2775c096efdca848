using Orvane.Model.Records.Crew;
using Orvane.Model.Records.Items;

namespace Orvane.Model.Records.Ship;

/// <summary>Merging newer copies, and putting in order what came with a ship.</summary>
public partial class OvShip
{
    /// <summary>The lists that come with some answers only.</summary>
    protected virtual string[] Aboard => [nameof(Lifts), nameof(UserStarSystems)];

    /// <summary>Takes over a newer copy of the ship's own data. What the player has explored comes by itself.</summary>
    public virtual void MapFrom(OvShip ship) => MapOwnData(ship);

    /// <summary>Call it once all is aboard.</summary>
    public virtual void InitializeShip() => InitializeShipContent();

    public void InitializeShipContent()
    {
        ArrangeRoomActions();
        InitializeRoomModules();
        foreach (OvCharacter member in Characters) member.InitializeCharacter();
        InitializeCharacterItems();
    }

    public void ArrangeRoomActions()
    {
        foreach (OvRoom room in Rooms) room.ArrangeActions();
    }

    public virtual void InitializeRoomModules()
    {
        foreach (OvRoom room in Rooms) room.InitializeModules(this);
    }

    public void InitializeCharacterItems()
    {
        foreach (OvCharacter member in Characters) InitializeItemsForCharacter(member);
    }

    /// <summary>Finds what a crew member wears by the ids. What nobody has is forgotten.</summary>
    public void InitializeItemsForCharacter(OvCharacter thisCharacter)
    {
        List<OvItem> worn = [];
        foreach (int id in thisCharacter.EquippedItemIds)
        {
            if ((GetItemByItemId(id) ?? thisCharacter.GetItemByItemId(id)) is { } item && !worn.Contains(item)) worn.Add(item);
            else Lookups.Current.Warn($"Equipped Item is null: {id}");
        }
        thisCharacter.EquippedItems = worn;
    }

    /// <summary>What the ship itself says; all that is aboard stays as it is.</summary>
    protected void MapOwnData(OvShip ship)
    {
        CopyFrom(ship, Aboard);
        convertedHp = null;
        initialHp = null;
        if (ship.Lifts.Count == 0) return;
        Lifts.Clear();
        Lifts.AddRange(ship.Lifts);
    }
}
