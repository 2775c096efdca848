namespace Orvane.Game.Store.Offers;

/// <summary>What regular guests of the bank have, and how far it is to the next level.</summary>
public sealed class VipInfoPopupPanel : MenuPanel
{
    private VipLevelCard currentInfoPanel = null!, nextInfoPanel = null!;
    private SceneObject progressPanel = null!;
    private Image progressBar = null!;
    private Text progressBarText = null!;

    protected override void Start() =>
        Follow(static () => (Level: PromotionManager.Instance.GetCurrentVipLevel(), Goal: PromotionManager.Instance.GetNextVipLevel(),
            My.User.PurchaseRewardPoints), now => Show(now.Level, now.Goal, now.PurchaseRewardPoints), 1);

    private void Show(OvPromotionDesign? level, OvPromotionDesign? goal, int points)
    {
        currentInfoPanel.Show(level);
        nextInfoPanel.Show(goal);
        progressPanel.Active = goal != null;
        if (goal == null) return;
        int from = level?.RequiredPromotionPoints ?? 0;
        float share = Math.Clamp((float)(points - from) / (goal.RequiredPromotionPoints - from), 0, 1);
        progressBar.FillAmount = share;
        progressBarText.Value = (share * 100).Percent("0.#");
    }
}
