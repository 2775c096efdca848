namespace Orvane.Game.Regional.LiveOps.Rewards;

/// <summary>A reward for so much of something.</summary>
/// <param name="Take">Gets it when it is ready.</param>
public sealed record StageMark(int Amount, OvResourceGroup? Reward, bool IsReady, bool IsTaken, Action Take);
