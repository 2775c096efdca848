/*
 * Draws one reward of the pass and answers a tap on it. Show must run first, because it sets the
 * row and the icons, and OnClickItemButton decides by those icons rather than working out the
 * state again.
 */
using Orvane.Game.Home.Items;
using Orvane.Game.Net.Transport;
using Orvane.Game.Store;

namespace Orvane.Game.Regional.Novice.Week;

/// <summary>A reward of the pass. A tap takes it, or tells what it is.</summary>
public sealed class NovicePassesRewardItem : Component
{
    private Image itemIcon = null!;
    private Text numberText = null!;
    private SceneObject availableIcon = null!, maskIcon = null!, lockedIcon = null!;
    private NovicePassesItem? row;

    private static NoviceActivityManager Week => NoviceActivityManager.Instance;

    public void Show(NovicePassesItem newRow)
    {
        row = newRow;
        // Only the first reward of the row is drawn; without one the number is blank.
        OvResourceGroup? reward = row.Rewards.FirstOrDefault();
        itemIcon.SetPicture(reward?.GetSpriteForReward());
        numberText.Value = reward == null ? "" : reward.quantity.ToFormattedString();
        bool isTaken = Week.GetNovicePassesInfo?.Msg?.rewarded.Contains(row.Reg7BaoDianDesignID) == true;
        // Experience equal to the requirement is enough. A row whose VipType is "0" is open to
        // everybody, others need a player whose VipType is 1, and without user info every row is
        // locked.
        bool isOpen = Week.GetNoviceUserInfo is { } player && player.Exp >= row.GetReqExp && (row.VipType == "0" || player.VipType == 1);
        maskIcon.Active = isTaken;
        availableIcon.Active = isOpen && !isTaken;
        lockedIcon.Active = !isOpen;
    }

    public void OnClickItemButton()
    {
        // A taken reward does nothing on a tap, while a locked one shows the card of its first
        // reward.
        if (availableIcon.Active) Week.NovicePassesReceive(row?.Reg7BaoDianDesignID);
        else if (!maskIcon.Active && row?.Rewards.FirstOrDefault() is { } reward) InfoCards.ShowInformationOfObjectTypeCurrency(reward.resourceType, reward.resourceId);
    }
}
