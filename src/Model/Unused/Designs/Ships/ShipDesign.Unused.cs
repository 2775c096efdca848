namespace Orvane.Model.Designs.Ships;

public sealed partial class ShipDesign
{
    private Link<ShipDesign> unlockedFrom;
    /// <summary>The hull with which this one is unlocked.</summary>
    public ShipDesign? UnlockFromShipDesign => unlockedFrom.Get(UnlockFromShipDesignId);
}
