/*
 * Lists the ship's fragments of the kind that the open tab stands for and describes the chosen
 * one. Start follows the filtered stock, and LoadFragmentItem rebuilds the list and chooses its
 * first entry. SelectFragment keeps the choice in _curSelectItemData, from which the blend button
 * decides which panel to open.
 */
using Orvane.Game.Home.Items.Combine;
using Orvane.Game.Regional.Novice.Crew;

namespace Orvane.Game.Regional.League.Shop;

/// <summary>The pieces of people and things that the player has, and the way to make something whole of them.</summary>
public sealed class ChinaLeagueShopFragmentWarehousePanel : MenuPanel
{
    /// <summary>The kinds of items, by tab.</summary>
    private static readonly ItemType[] kinds = [ItemType.RewardCharacterFragments, ItemType.RewardItemFragments,
        ItemType.RewardOtherFragments];

    private Tabs tabs = null!;
    private ScrollList itemList = null!;
    private SceneObject descPanel = null!, noneImage = null!;
    private Image fragmentIcon = null!;
    private Text fragmentNameText = null!, fragmentNumText = null!, fragmentDescText = null!;
    private Button blendButton = null!;
    private OvItem? _curSelectItemData;

    /// <summary>
    /// The order of kinds must match that of the tabs. A negative page counts as the first tab.
    /// </summary>
    private ItemType Kind => kinds[Math.Max(0, tabs.Page)];

    private IEnumerable<OvItem> itemDataList =>
        My.Ship.ItemsBelongingToShip.Where(item => item.ItemDesign?.ItemType == Kind && item.Quantity > 0);

    public void OnClickBlendButton()
    {
        // Item pieces need a ParentDesign to open their panel, character pieces do not. With no
        // choice, or with pieces of another kind, a click does nothing.
        if (_curSelectItemData is { ItemDesign: { ItemType: ItemType.RewardItemFragments, ParentDesign: not null } })
            ItemCompositeMenuPanel.Open(_curSelectItemData);
        else if (_curSelectItemData is { ItemDesign.ItemType: ItemType.RewardCharacterFragments })
            ChinaCharacterSynthesisPanel.Open(_curSelectItemData);
    }

    /// <summary>
    /// The pairs come from the open tab's kind, so a switch of tabs changes them just as a gain or
    /// a use of pieces does.
    /// </summary>
    protected override void Start() =>
        Follow(() => itemDataList.Select(static item => (item.ItemId, item.Quantity)).ToArray(), _ => LoadFragmentItem());

    private void LoadFragmentItem()
    {
        OvItem[] fragments = [.. itemDataList];
        itemList.Show(fragments, SelectFragment);
        noneImage.Active = fragments.Length == 0;
        descPanel.Active = fragments.Length > 0;
        // Cleared before the early return, so that an empty tab leaves no earlier fragment for the
        // blend button to act on.
        _curSelectItemData = null;
        if (fragments.Length == 0) return;
        itemList.Chosen = fragments[0];
        SelectFragment(fragments[0]);
    }

    private void SelectFragment(OvItem fragment)
    {
        _curSelectItemData = fragment;
        fragmentIcon.SetPicture(fragment.ItemDesign?.ImageSprite);
        fragmentNameText.Value = fragment.ItemDesign?.ItemDesignName ?? "";
        fragmentNumText.Value = "数量：{0}".Translate(fragment.Quantity);
        fragmentDescText.Value = fragment.ItemDesign?.ItemDesignDescription ?? "";
        blendButton.Object.Active = Kind != ItemType.RewardOtherFragments;
    }
}
