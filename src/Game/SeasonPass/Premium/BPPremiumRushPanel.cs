namespace Orvane.Game.SeasonPass.Premium;

/// <summary>Only the premium pass opens tiers early.</summary>
public sealed class BPPremiumRushPanel : MenuPanel
{
    public void OpenSubscriptionInfoPanel()
    {
        SoundManager.Click();
        BPVIPInfoPanel.Open();
    }

    /// <summary>Who has bought the pass has no more use for this.</summary>
    protected override void Start() => Follow(static () => SeasonManager.Instance.HasPremiumPass, isMember =>
    {
        if (isMember) CloseMenu();
    });
}
