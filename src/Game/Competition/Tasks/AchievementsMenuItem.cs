using Orvane.Game.Galaxy;
using Orvane.Game.Net.Account;
using Orvane.Game.Tutorial;
using Orvane.Game.Tutorial.Guide;
using Orvane.Model.Rules.Competition;

namespace Orvane.Game.Competition.Tasks;

/// <summary>A long-term goal. Its reward can be collected once; then its picture can be the player's own.</summary>
public sealed class AchievementsMenuItem : ListRow<OvAchievement>
{
    internal const string TourReward = "tourRewardButton";
    private const int GoldTier = 3;

    private Text achievementNameText = null!, achievementDescriptionText = null!, achievementProgressText = null!,
        achievementPrizeTitleText = null!, achievementPrizeText = null!, collectText = null!;
    private Image achievementIcon = null!, achievementProgressBar = null!, achievementPrizeIcon = null!, collectIcon = null!;
    private SceneObject achievementProgressBarFrame = null!, achievementPrizePanel = null!;
    private Button achievementHintButton = null!, collectButton = null!;

    private AchievementDesign Design => Record.AchievementDesign!;

    /// <summary>The list brings the new record a moment after the answer, and the second half of a double click comes in between.</summary>
    private bool IsCollecting => Errand.IsAbout(Design.AchievementKey) || !Record.Collected
        && AchievementManager.Instance.GetAchievementWithAchievementDesignId(Record.AchievementDesignId) is { Collected: true };

    private bool IsReached => Record.Collected || Record.IsReached();

    protected override void Start() =>
        Follow(() => (Record.ProgressValue, Record.Collected, My.User.IconSpriteId, IsCollecting), _ => Fill(Record));

    protected override void Fill(OvAchievement record)
    {
        achievementNameText.Value = Design.AchievementTitle;
        achievementDescriptionText.Value = Design.AchievementDescription;
        int medal = Design.Level == GoldTier && record.Collected ? GoldTier + 1 : Design.Level;
        achievementIcon.SetPicture(SpriteManager.GetSpriteByKey($"MissionArchiveIcon_{medal}"));

        bool hasHint = !IsReached && Design.GuideType != GuideType.None && AchievementManager.Instance.GetNextGuidedAchievement() == record;
        achievementHintButton.Object.Active = hasHint;
        Object.Get<Image>()!.Color = hasHint ? ColorHelper.GetColor(ColorHelper.ColorPresets.Orange) : Color.White;

        OvResourceGroup? reward = Design.RewardStringParsed.FirstOrDefault();
        achievementProgressBarFrame.Active = !IsReached;
        achievementPrizePanel.Active = !IsReached && reward != null;
        collectButton.Object.Active = IsReached;
        int whole = Design.Whole();
        achievementProgressBar.FillAmount = Ratio.Of(record.ProgressValue, whole);
        achievementProgressText.Value = $"{Math.Min(record.ProgressValue, whole).ToWholeString()}/{whole.ToWholeString()}";
        achievementPrizeTitleText.Value = $"{"Prize".Translate()}:";
        achievementPrizeIcon.SetPicture(reward?.GetSpriteForReward());
        achievementPrizeText.Value = reward?.quantity.ToWholeString() ?? "";

        bool isPinned = record.Collected && My.User.IconSpriteId == Design.SpriteId;
        collectIcon.SetPicture(record.Collected || reward == null ? Design.Sprite : reward.GetSpriteForReward());
        collectText.Value = isPinned ? "Pinned".Translate() : record.Collected ? "Pin".Translate() : reward == null ? "Collect".Translate()
            : achievementPrizeText.Value;
        collectButton.Interactable = !isPinned && !IsCollecting;
        // The tutorial points at its own reward.
        collectButton.Object.Name = record.AchievementDesignId == Milestones.Tour ? TourReward : nameof(collectButton);
    }

    private void CollectReward()
    {
        if (Record.Collected)
        {
            SoundManager.Click();
            My.User.IconSpriteId = Design.SpriteId;
            UserManager.Instance.UseAchievementIcon(Record.AchievementId);
            return;
        }
        SoundManager.Instance.PlaySound("ridudiv.ogg");
        AchievementManager.Instance.CollectAchievements(Design.AchievementKey, this.WhileHere(RewardCollected));
    }

    private void RewardCollected(Outcome ended)
    {
        if (ended.Error is not { } error)
        {
            TutorialManager.Instance.StepComplete(TutorialStep.CollectAchievementReward);
            return;
        }
        AlertController.ShowError(error.Message);
        AchievementManager.Instance.DownloadAchievements(null);
    }

    private void ShowHint()
    {
        if (GuideController.Instance.CanAchieveGuide(Design))
        {
            // Every way begins at home.
            MenuPanelController.CloseAllMenuPanels();
            GalaxyTransitionController.AtHome(() => GuideController.Instance.StartGuide(Design));
        }
        else AlertController.ShowAlert("Error".Translate(),
            "You can't complete this achievement at this time. Please upgrade your ship in order to access this achievement.".Translate(),
            isError: true);
    }
}
