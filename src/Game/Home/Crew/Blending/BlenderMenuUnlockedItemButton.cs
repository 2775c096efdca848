using Orvane.Model.Rules.Crew;

namespace Orvane.Game.Home.Crew.Blending;

/// <summary>Something that can be made of what crew leaves behind.</summary>
public sealed class BlenderMenuUnlockedItemButton : ListRow<ItemDesign>
{
    public Image icon = null!;

    /// <summary>Only what is open has its price.</summary>
    public Text? costText;

    protected override void Fill(ItemDesign record)
    {
        Object.Name = record.ItemDesignName;
        icon.SetPicture(record.ImageSprite);
        costText?.Value = $"{DnaPoints.For(record.Rarity)}";
    }
}
