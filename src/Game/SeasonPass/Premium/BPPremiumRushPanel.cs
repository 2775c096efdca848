namespace Orvane.Game.SeasonPass.Premium;

/// <summary>Only the premium pass opens tiers early.</summary>
public sealed class BPPremiumRushPanel : MenuPanel
{
    /// <summary>The panel goes when the player has bought the pass, and when they have called that off.</summary>
    public void OpenSubscriptionInfoPanel() => BPVIPInfoPanel.Open()?.purchaseAction = _ => CloseMenu();
}
