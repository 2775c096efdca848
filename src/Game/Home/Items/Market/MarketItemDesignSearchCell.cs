using Orvane.Game.Store;

namespace Orvane.Game.Home.Items.Market;

/// <summary>Something that can be looked for on the market. What the player has typed stands out in its name.</summary>
public sealed class MarketItemDesignSearchCell : ListRow<ItemDesign>
{
    public Image itemDesignIcon = null!;
    public Text itemDesignNameText = null!;

    public void InfoButtonPressed() => InfoCards.ShowItemInfoPanel(Record);

    protected override void Fill(ItemDesign record)
    {
        itemDesignIcon.SetPicture(record.ImageSprite);
        itemDesignNameText.Color = record.Rarity.RarityColor();
        string name = record.ItemDesignName;
        string query = Object.GetAbove<MarketChatTab>()!.filterTextField.Value.Trim();
        int start = name.IndexOf(query, StringComparison.CurrentCultureIgnoreCase);
        itemDesignNameText.Value = start < 0
            ? name : $"{name[..start]}<color=yellow>{name.Substring(start, query.Length)}</color>{name[(start + query.Length)..]}";
    }
}
