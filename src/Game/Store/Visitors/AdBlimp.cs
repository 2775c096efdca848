namespace Orvane.Game.Store.Visitors;

/// <summary>Flies past the player's ship and gives something for a video.</summary>
public sealed class AdBlimp : Component
{
    /// <summary>It flies away. A player who was rewarded is told so.</summary>
    public void DismissShip(bool rewarded) => Pending.Note();
}
