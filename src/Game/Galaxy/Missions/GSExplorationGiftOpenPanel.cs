/*
 * Keeps the rewards from UpdateRewardInfo until OpenDetailPanel hands them to a new detail panel
 * under the same parent and then destroys this box.
 */
namespace Orvane.Game.Galaxy.Missions;

/// <summary>The box before it is opened.</summary>
public sealed class GSExplorationGiftOpenPanel : Component
{
    public Template GSExplorationGiftDetailPanelTemplate = null!;

    private OvResourceGroup[] _resourceGroups = [];

    public void UpdateRewardInfo(OvResourceGroup[] rewards) => _resourceGroups = rewards;

    public void OpenDetailPanel()
    {
        if (!Object.Exists()) return;
        GSExplorationGiftDetailPanelTemplate.Create<GSGiftBoxDetailPanel>(Object.Parent).UpdateRewardInfo(_resourceGroups);
        Object.Destroy();
    }
}
