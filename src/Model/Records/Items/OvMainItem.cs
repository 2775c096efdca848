/*
 * Works out how many of a stack on the player's ship are free.
 */
using Orvane.Model.Records.Ship;

namespace Orvane.Model.Records.Items;

/// <summary>A stack on the player's own ship.</summary>
[Wire("Item")]
public sealed partial class OvMainItem : OvItem
{
    public OvShip? OvShip => Lookups.Current.Of(this).PlayerShip;
    public bool CanBeWorn => ItemDesign?.IsGear ?? false;

    /// <summary>
    /// With 5 in the stack and 7 in use this gives 0, not -2, so the inherited display string reads
    /// "0(5)".
    /// </summary>
    public override int QuantityAvailable => Math.Max(0, Quantity - UsedOn(OvShip));
}
