using Orvane.Model.Rules.Crew;

namespace Orvane.Game.Home.Crew.Blending;

/// <summary>Something that can be made of what crew leaves behind.</summary>
public sealed class BlenderMenuUnlockedItemButton : ListRow<ItemDesign>
{
    public Image icon = null!;
    public Text costText = null!;

    protected override void Fill(ItemDesign record)
    {
        Object.Name = record.ItemDesignName;
        icon.SetPicture(record.ImageSprite);
        costText.Value = $"{DnaPoints.For(record.Rarity)}";
    }
}
