namespace Orvane.Game.Home.Crew.Equipment;

/// <summary>Something to wear, in the list: what it does, and how many are free.</summary>
public sealed class CharacterInventoryEquipmentSelection : ListRow<OvMainItem>
{
    public Image frame = null!, itemIcon = null!;
    public Text statText = null!, quantityText = null!;

    protected override void Fill(OvMainItem item)
    {
        ItemDesign design = item.ItemDesign!;
        Object.Name = design.ItemDesignName;
        itemIcon.SetPicture(design.ImageSprite);
        frame.Color = design.Rarity.RarityColor();
        statText.Value = EquipmentStats.Describe(design.EnhancementType,
            EquipmentStats.ValueOf(design, design.EnhancementType, design.EnhancementValue));
        if (item.BonusEnhancementType != EnhancementType.None)
        {
            double bonus = EquipmentStats.ValueOf(design, item.BonusEnhancementType, item.BonusEnhancementValue);
            statText.Value += $"\n<color=red>{EquipmentStats.Describe(item.BonusEnhancementType, bonus)}</color>";
        }
        int free = item.QuantityAvailable;
        quantityText.Value = free < 1 ? $"<color=red>{free}</color>/{item.Quantity}" : $"{free}/{item.Quantity}";
    }
}
