namespace Orvane.Game.Engine.Popups.Panels;

/// <summary>A message above a list of what the player got.</summary>
public sealed class RewardsAlertPanel : Component
{
    public Template rewardItemTemplate = null!;
    public SceneObject rewardsListContainer = null!;

    /// <summary>Without a list, the panel keeps the last one.</summary>
    public void ShowAlertPanel(AlertContent content, List<OvResourceGroup>? resourceGroups)
    {
        Object.Get<AlertDialog>()!.ShowAlertPanel(content);
        if (resourceGroups == null) return;
        rewardItemTemplate.Fill(rewardsListContainer, resourceGroups,
            static (RewardsAlertItem item, OvResourceGroup reward) => item.UpdateUI(reward));
    }
}
