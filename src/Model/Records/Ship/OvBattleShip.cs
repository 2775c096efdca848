using Orvane.Model.Records.Crew;
using Orvane.Model.Records.Items;
using Orvane.Model.Shared.BattleReports;

namespace Orvane.Model.Records.Ship;

/// <summary>A ship inside a battle.</summary>
[Wire("Ship")]
public sealed class OvBattleShip : OvFullShip<OvBattleRoom, OvBattleCharacter, OvBattleItem>
{
    [NoSync] private List<OvItem>? ownItems;
    [NoSync] private int maxPower;
    private BattleReport.ShipReport? report;

    public ShipCollection<OvBattleRoom> OvBattleRooms => RoomRecords;
    public ShipCollection<OvBattleCharacter> OvBattleCharacters => CharacterRecords;
    public ShipCollection<OvBattleItem> OvBattleItems => ItemRecords;

    /// <summary>The items that the ship had when the battle first asked.</summary>
    public override List<OvItem> ItemsBelongingToShip => ownItems ??= base.ItemsBelongingToShip;

    /// <summary>What its reactors gave when the battle first asked, whatever has hit them since.</summary>
    public override int MaxPower => maxPower == 0 ? maxPower = CalculateMaxPower() : maxPower;

    /// <summary>What happens to the ship is counted here; null before the battle.</summary>
    public BattleReport.ShipReport? ShipReport => report ??= Lookups.Current.CurrentBattleReport?.GetShipReport(ShipId);

    /// <summary>The power that the ship generates, as the battle counts it.</summary>
    public int totalPowerForShip { get; set; }

    public override void InitializeShip()
    {
        ownItems = null;
        base.InitializeShip();
    }

    /// <summary>Brings a stack up to date, or takes a new one aboard and answers none.</summary>
    public override OvItem? AddItemToShip(OvItem item)
    {
        // What is won in a battle has no number yet, and is nothing that the ship has.
        if (item.ItemId != 0 && GetItemByItemId(item.ItemId) is { } held)
        {
            held.ItemDesignId = item.ItemDesignId;
            held.ShipId = item.ShipId;
            held.Quantity = item.Quantity;
            return held;
        }
        DeleteParentItem(item, deleteAnyType: false);
        Add(item);
        return null;
    }
}
