using Orvane.Game.Net.Transport;
using Orvane.Game.Home.Items;

namespace Orvane.Game.Regional.League.Panels;

/// <summary>A stage on the way to many challenges, with its reward.</summary>
public sealed class ChinaLeagueRankTaskProgressRewardItem : Component
{
    private Text numberText = null!, progressText = null!;
    private Image itemIcon = null!;
    private SceneObject availableIcon = null!, maskIcon = null!;
    private Action clicked = static () => { };

    public void SetData(ChinaLeagueBattleAchievementDesign stage, Action clickedAction)
    {
        OvResourceGroup? reward = stage.Rewards.FirstOrDefault();
        clicked = clickedAction;
        itemIcon.SetPicture(reward?.GetSpriteForReward());
        numberText.Value = "x" + (reward?.quantity ?? 0).ToFormattedString();
        progressText.Value = $"{stage.Amount}";
        availableIcon.Active = stage.State == LeagueAchievement.Waiting;
        maskIcon.Active = stage.State == LeagueAchievement.Taken;
    }

    public void OnClickItemButton() => clicked();
}
