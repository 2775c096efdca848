namespace Orvane.Game.Battle.Ship.Rooms;

/// <summary>What the room has used, for the battle's report.</summary>
public partial class RoomBattleEntity
{
    protected void RecordUserItemUsed()
    {
        if (AmmoItem is not { } item) return;
        item.ItemReport?.quantityDeployed += 1;
        if (item.ItemDesign?.ItemType != ItemType.Missile || Room.RoomReport is not { } report) return;
        report.missilesUsed++;
        item.ItemReport?.quantityUsed += 1;
    }

    protected void RecordAmmoDeployment(ItemType type)
    {
        if (Room.RoomReport is not { } report) return;
        switch (type)
        {
            case ItemType.Missile: report.missilesDeployed++; break;
            case ItemType.Craft: report.craftsDeployed++; break;
            case ItemType.Android: report.androidsDeployed++; break;
            default: report.shotsFired++; break;
        }
    }
}
