using Orvane.Game.Home.Items.Options;
using Orvane.Game.Home.Scene.Deeds;
using Orvane.Game.Home.Scene.Inventory;

namespace Orvane.Game.Home.Menus;

/// <summary>A stack of items in a menu.</summary>
public sealed partial class ItemUI : EquipmentInventoryItem
{
    public void OpenItemOptionsMenu()
    {
        if (item == null) return;
        ItemDeeds.Instance?.OpenItemOptionsMenu(item);
        if (!My.Place.Facilities.PartsWithThings) ItemOptionsMenuPanel.Shown?.HideButtonsPanel();
    }
}
