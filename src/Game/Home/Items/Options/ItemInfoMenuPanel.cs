using Orvane.Game.Regional.Channel;

namespace Orvane.Game.Home.Items.Options;

/// <summary>What an item is and does.</summary>
public abstract class ItemInfoMenuPanel : MenuPanel<OvItem>
{
    private const string OddsPage = "/orvanecraftrate/ScratchyProbabilities.html";

    public ItemCard card = null!;
    public Button itemHelpButton = null!;

    protected override OvItem Sample => Any(static design => design is { IsGear: true, CanUpgrade: true });

    private static string OfficialPages => BaseChannelSDK.Instance.officialUrl;

    public override void ShowMenu()
    {
        if (Subject.ItemDesign is not { } design)
        {
            Leave();
            return;
        }
        base.ShowMenu();
        itemHelpButton.Object.Active = design.ItemSubType == ItemSubType.Scratchy && OfficialPages.Length > 0;
        card.Show(Subject);
        ShowName(design.ItemDesignName, design.Rarity);
    }

    /// <summary>Shows another item, such as one that this one can become.</summary>
    public virtual void UpdateSelectionPanel(ItemDesign design)
    {
        card.Show(design);
        ShowName(design.ItemDesignName, design.Rarity);
    }

    /// <summary>How likely each field of a scratch card is.</summary>
    public void ShowItemHelp() => Stage.Platform.Device.Open(OfficialPages + OddsPage);

    /// <summary>An item for samples: the player's own, or one that they could have.</summary>
    internal static OvMainItem Any(Func<ItemDesign, bool> fits) =>
        My.Ship.OvMainItems.FirstOrDefault(item =>
            item is { Quantity: > 0, ItemDesign: { } design } && fits(design))
        ?? new()
        {
            ItemDesignId = ItemManager.Instance.GetItemDesignsList().Find(design => fits(design))!.ItemDesignId,
            Quantity = 5,
            ShipId = My.Ship.ShipId,
        };
}
