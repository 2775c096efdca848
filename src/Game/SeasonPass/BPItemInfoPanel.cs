using Orvane.Game.Home.Items;
using Orvane.Game.Home.Items.Options;
using Orvane.Game.Startup.Files;

namespace Orvane.Game.SeasonPass;

/// <summary>The card of an item, wherever the game tells of one.</summary>
public sealed class BPItemInfoPanel : BPInfoPanel, IAbout<ItemDesign>
{
    public ItemCard card = null!;

    private ItemDesign itemDesign = null!;

    public void Take(ItemDesign subject) => itemDesign = subject;

    /// <summary>A picture that can't be fetched keeps nobody from reading the rest.</summary>
    public override void ShowMenu()
    {
        ShowName(itemDesign.ItemDesignName, itemDesign.Rarity);
        this.Fetch(AssetDownloadHelper.FilesOf(itemDesign), () => card.Show(itemDesign));
        base.ShowMenu();
    }

    protected internal override void TakeSample() => Take(ItemManager.Instance.GetItemDesignByID(3712)!);
}
