namespace Orvane.Game.Regional.LiveOps.Rewards;

/// <summary>A stage on such a bar, with its reward.</summary>
public sealed class ChinaLeagueRankTaskProgressRewardItem : Component
{
    private Text numberText = null!, progressText = null!;
    private Image itemIcon = null!;
    private SceneObject availableIcon = null!, maskIcon = null!, reach = null!, greyImage = null!, redImage = null!, yellowImage = null!,
        yellowGlowImage = null!;
    private Action clicked = static () => { };

    /// <param name="isLast">The goal of the whole bar: it is red until it is reached.</param>
    public void SetData(StageMark stage, bool isLast, Action clickedAction)
    {
        clicked = clickedAction;
        itemIcon.SetPicture(stage.Reward?.GetSpriteForReward());
        numberText.Value = "x" + (stage.Reward?.quantity ?? 0).ToAmountString();
        progressText.Value = $"{stage.Amount}";
        availableIcon.Active = yellowGlowImage.Active = stage.IsReady;
        maskIcon.Active = yellowImage.Active = stage.IsTaken;
        reach.Active = stage.IsReady || stage.IsTaken;
        redImage.Active = isLast && !reach.Active;
        greyImage.Active = !isLast && !reach.Active;
    }

    public void OnClickItemButton() => clicked();
}
