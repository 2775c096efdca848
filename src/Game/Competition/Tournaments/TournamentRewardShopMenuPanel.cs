namespace Orvane.Game.Competition.Tournaments;

/// <summary>What tournament points can buy.</summary>
public sealed class TournamentRewardShopMenuPanel : MenuPanel;
