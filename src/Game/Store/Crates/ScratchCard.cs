namespace Orvane.Game.Store.Crates;

/// <summary>A card that the server has looked at already.</summary>
/// <param name="Reward">Null when the player loses.</param>
public sealed record ScratchCard(OvMainItem Item, OvResourceGroup? Reward);
