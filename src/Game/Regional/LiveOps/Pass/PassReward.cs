namespace Orvane.Game.Regional.LiveOps.Pass;

/// <summary>A reward that the player gets once.</summary>
/// <param name="Take">Gets it when it is open; without this a tap only tells what it is.</param>
public sealed record PassReward(OvResourceGroup? Reward, bool IsOpen, bool IsTaken, Action? Take = null);
