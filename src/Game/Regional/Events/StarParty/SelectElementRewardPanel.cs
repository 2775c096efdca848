/*
 * Lets the player pick one of the subject's rewards and sends the pick to
 * StarPartyActivityManager. ShowMenu fills the list and selects the first reward; each selection
 * runs SelectElement, which updates the name, the colours and the item card. The button sends what
 * is chosen in the list, and the menu closes only when the request succeeds.
 */
using Orvane.Game.Home.Items;
using Orvane.Game.Home.Items.Options;
using Orvane.Model.Records.StarParty;
using Orvane.Model.Rules.Offers;

namespace Orvane.Game.Regional.Events.StarParty;

/// <summary>The rewards among which the player picks one for a wish, with all there is to know about them.</summary>
public sealed class SelectElementRewardPanel : MenuPanel<StarPartyAnimalRewardSettingDesign>
{
    private ScrollList selectElementRewardItemTrans = null!;
    private ItemCard card = null!;
    private Text itemNameText = null!;

    /// <summary>
    /// Takes the last reward setting of the first animal, or an empty one if either list is missing
    /// or has no such entry.
    /// </summary>
    protected override StarPartyAnimalRewardSettingDesign Sample =>
        StarPartyActivityManager.Instance.StarPartyAllInfo is { AnimalSettingList: [{ AnimalRewardSettingList: [.., { } last] }, ..] }
            ? last : new();

    public override void ShowMenu()
    {
        selectElementRewardItemTrans.Show(Subject.Rewards, SelectElement);
        // Hidden first, so that an empty list of rewards doesn't leave an earlier item's card in
        // view.
        card.Object.Active = false;
        if (Subject.Rewards is [{ } first, ..])
        {
            selectElementRewardItemTrans.Chosen = first;
            // Called directly as well as setting Chosen, so that the details match the first
            // reward from the start.
            SelectElement(first);
        }
        base.ShowMenu();
    }

    public void OnSelectElementRewardButtonClicked()
    {
        if (selectElementRewardItemTrans.Chosen is not OvResourceGroup reward)
        {
            AlertController.ShowAlert("提示".Translate(), "请选择奖励".Translate());
            return;
        }
        StarPartyActivityManager.Instance.SelectAnimalReward(succeeded =>
        {
            // The reply may arrive after the menu is gone, so its existence is checked before
            // closing.
            if (succeeded && this.Exists()) CloseMenu();
        }, Subject.StarPartyAnimalRewardSettingId, reward.ConvertCurrencyTypeToStringFormat(returnTypeString: true, showQuantity: true));
    }

    private void SelectElement(OvResourceGroup reward)
    {
        // Only items have a design; for other rewards it stays null, which gives the common rarity
        // and no card.
        ItemDesign? item = reward.resourceType == CurrencyType.Item ? ItemManager.Instance.GetItemDesignByID(reward.resourceId) : null;
        // If Usefulness finds an objection for the player's ship, its title follows the name in
        // brackets. The reward can still be picked.
        itemNameText.Value = reward.GetRewardName()
            + (Usefulness.WhyNot(My.Ship, reward) is { } objection ? $" ({objection.Title.Translate()})" : "");
        Rarity rarity = item?.Rarity ?? Rarity.Common;
        itemNameText.Color = rarity.RarityColor();
        frameGradient?.Color = rarity.GradientColor();
        card.Object.Active = item != null;
        if (item != null) card.Show(item);
    }
}
