using Orvane.Game.Store;

namespace Orvane.Game.Competition.Tasks;

/// <summary>One reward of a task. A click tells more of it.</summary>
public sealed class TaskMenuItemReward : Component
{
    private Image icon = null!;
    private Text quantityText = null!;
    private OvResourceGroup? reward;

    public void SetReward(OvResourceGroup newReward)
    {
        reward = newReward;
        icon.SetPicture(newReward.GetSpriteForReward());
        quantityText.Value = newReward.quantity.ToAmountString();
    }

    private void ShowInfo() => InfoCards.ShowInfoPanel(reward);
}
