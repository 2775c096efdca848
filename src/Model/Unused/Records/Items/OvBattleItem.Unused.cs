using Orvane.Model.Records.Ship;

namespace Orvane.Model.Records.Items;

public sealed partial class OvBattleItem : ItemInterface, ItemManagementInterface
{
    public OvShip? OvShip => Lookups.Current.CurrentBattle?.GetBattleShipForID(ShipId);
    public bool CanBeWorn => ItemDesign?.IsGear ?? false;

    /// <summary>Below 0 when more are in use than there are. As a plain item, the stack answers its whole quantity.</summary>
    public new int QuantityAvailable => Quantity - UsedOn(OvShip);
}
