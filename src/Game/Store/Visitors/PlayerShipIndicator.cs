namespace Orvane.Game.Store.Visitors;

/// <summary>Leads to the player's own ship on the galaxy map, and tells how it fares.</summary>
public sealed class PlayerShipIndicator : DropshipIndicator
{
    public SceneObject hpBarFrame = null!;

    /// <summary>The ship stands still at a star.</summary>
    public bool attachedToNode;

    public Vector3 LastPosition { get; set; }
}
