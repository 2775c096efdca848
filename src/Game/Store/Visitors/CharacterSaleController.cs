namespace Orvane.Game.Store.Visitors;

/// <summary>The crew member whom the trader offers.</summary>
public sealed class CharacterSaleController : Component
{
    /// <summary>Finds out whom, and whether the player has hired them already.</summary>
    public void DetermineStartStats() => Pending.Note();
}
