namespace Orvane.Game.Store.Visitors;

/// <summary>A trader who flies past the player's ship and can be called closer.</summary>
public sealed class DropShipBehavior : Component
{
    public void DestroyDropShip() => Pending.Note();
}
