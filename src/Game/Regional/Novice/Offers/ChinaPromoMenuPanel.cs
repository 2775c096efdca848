namespace Orvane.Game.Regional.Novice.Offers;

/// <summary>An offer that opens by itself, in the regional edition.</summary>
public sealed class ChinaPromoMenuPanel : MenuPanel;
