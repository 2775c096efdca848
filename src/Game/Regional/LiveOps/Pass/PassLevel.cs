namespace Orvane.Game.Regional.LiveOps.Pass;

/// <summary>What so much experience brings to everybody, and to those who have paid.</summary>
public sealed record PassLevel(int Exp, PassReward Free, PassReward? Paid);
