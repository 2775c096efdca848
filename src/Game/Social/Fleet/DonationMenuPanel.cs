namespace Orvane.Game.Social.Fleet;

/// <summary>Gives ridudiv or items to the fleet.</summary>
public sealed class DonationMenuPanel : MenuPanel;
