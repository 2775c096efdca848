namespace Orvane.Game.Competition.Challenges;

/// <summary>A prize of a challenge, and the ship that has to be beaten for it.</summary>
public sealed record ShipChallengeStep(ShipDesign? Ship, OvResourceGroup Reward, bool IsRevealed, bool IsClaimed, bool IsLast);
