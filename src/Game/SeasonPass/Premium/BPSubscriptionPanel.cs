namespace Orvane.Game.SeasonPass.Premium;

/// <summary>Whether the player has the premium pass, and the way to it.</summary>
public sealed class BPSubscriptionPanel : Component
{
    private static readonly Color activated = new(1, 218 / 255f, 43 / 255f), inactive = new(212 / 255f, 212 / 255f, 212 / 255f);

    private SceneObject membershipButton = null!, membershipFrame = null!;
    private Text membershipStatusText = null!;

    public void OpenSubscriptionInfoPanel() => BPVIPInfoPanel.Open();

    protected override void Start() => Follow(static () => SeasonManager.Instance.HasPremiumPass, isMember =>
    {
        membershipButton.Active = !isMember;
        membershipFrame.Active = isMember;
        membershipStatusText.Value = (isMember ? "Premium Activated" : "Premium Inactive").Translate();
        membershipStatusText.Color = isMember ? activated : inactive;
    });
}
