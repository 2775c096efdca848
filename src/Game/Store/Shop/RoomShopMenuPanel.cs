namespace Orvane.Game.Store.Shop;

/// <summary>Sells rooms, and what becomes of those that the player has.</summary>
public sealed class RoomShopMenuPanel : MenuPanel
{
    /// <summary>Lists what a room can be upgraded to.</summary>
    public void UpdateUpgradeList(OvRoom roomUpgradingFrom) => Pending.Note();
}
