namespace Orvane.Game.Home.Menus.Ammo;

/// <summary>What a quantity is asked for.</summary>
public enum QuantityQueueMode
{
    Crafting = 0,
    Rearm = 1,
}
