using Orvane.Game.Net.Account;

namespace Orvane.Game.Home.Menus.Ammo;

internal static class AmmoPrice
{
    /// <summary>What one piece costs where the player is: either gas or minerals.</summary>
    public static OvResourceGroup Of(ItemDesign design) =>
        UserManager.stationLogin ? (design.MineralCost + design.GasCost).ToSuppliesObject()
        : design.GasCost > 0 ? design.GasCost.ToGasObject() : design.MineralCost.ToMineralObject();
}
