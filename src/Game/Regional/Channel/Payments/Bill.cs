namespace Orvane.Game.Regional.Channel.Payments;

/// <summary>What the player is asked to pay.</summary>
/// <param name="Amount">In hundredths.</param>
/// <param name="Pay">Goes on with one of the pay apps.</param>
/// <param name="Cancel">The player would rather not.</param>
public sealed record Bill(int Amount, Action<pType> Pay, Action Cancel);
