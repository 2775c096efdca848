/*
 * Fills a list row from one arena's record: the first reward gives picture and quantity, and State
 * alone decides the title's colour and the marks over it.
 */
namespace Orvane.Game.Regional.League.Season;

/// <summary>The reward for the first win in an arena. A click picks it.</summary>
public sealed class ChinaLeagueRewardTaskItem : ListRow<ChinaLeagueWinAchievementDesign>
{
    private Text descriptionText = null!, quantityText = null!;
    private Image icon = null!;
    private SceneObject receiveImage = null!, maskImage = null!, pointImage = null!, pointImage1 = null!;

    protected override void Fill(ChinaLeagueWinAchievementDesign win)
    {
        OvResourceGroup? reward = win.Rewards.FirstOrDefault();
        string arena = "第{0}擂台".Translate(win.Ranking);
        descriptionText.Value = win.State == LeagueAchievement.Waiting ? $"<color=yellow>{arena}</color>" : arena;
        // Without a reward the row reads x0.
        quantityText.Value = $"x{reward?.quantity ?? 0}";
        icon.SetPicture(reward?.GetSpriteForReward());
        receiveImage.Active = win.State == LeagueAchievement.Waiting;
        maskImage.Active = win.State == LeagueAchievement.Taken;
        // Both points show in any state but 0, so Waiting and Taken each share them with their own
        // image.
        pointImage.Active = pointImage1.Active = win.State != 0;
    }
}
