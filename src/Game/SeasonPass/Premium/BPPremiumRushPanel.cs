namespace Orvane.Game.SeasonPass.Premium;

/// <summary>Only the premium pass opens tiers early.</summary>
public sealed class BPPremiumRushPanel : MenuPanel
{
    public void OpenSubscriptionInfoPanel() => BPVIPInfoPanel.Open();

    /// <summary>The panel goes when the player has bought the pass.</summary>
    protected override void Start() => Follow(static () => SeasonManager.Instance.HasPremiumPass, isMember =>
    {
        if (isMember) CloseMenu();
    });
}
