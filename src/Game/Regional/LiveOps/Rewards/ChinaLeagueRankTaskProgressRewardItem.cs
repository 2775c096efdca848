namespace Orvane.Game.Regional.LiveOps.Rewards;

/// <summary>A stage on such a bar, with its reward.</summary>
public sealed class ChinaLeagueRankTaskProgressRewardItem : Component
{
    private Text numberText = null!, progressText = null!;
    private Image itemIcon = null!;
    private SceneObject availableIcon = null!, maskIcon = null!;
    private Action clicked = static () => { };

    public void SetData(StageMark stage, Action clickedAction)
    {
        clicked = clickedAction;
        itemIcon.SetPicture(stage.Reward?.GetSpriteForReward());
        numberText.Value = "x" + (stage.Reward?.quantity ?? 0).ToAmountString();
        progressText.Value = $"{stage.Amount}";
        availableIcon.Active = stage.IsReady;
        maskIcon.Active = stage.IsTaken;
    }

    public void OnClickItemButton() => clicked();
}
