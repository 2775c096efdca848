namespace Orvane.Game.Home.Crew.Equipment;

/// <summary>A place where a crew member wears one kind of thing.</summary>
public sealed class EquipmentSlot : Component
{
    private static readonly Color free = new(71 / 255f, 93 / 255f, 117 / 255f);

    public Image frame = null!, emptyIcon = null!, itemIcon = null!;
    public ItemSubType kind;

    /// <summary>What somebody of a design could wear: only the places that they have are framed.</summary>
    public void ShowPlace(CharacterDesign design) => frame.Color = design.CanWear(kind) ? free : default;

    /// <summary>The slot is hidden for members without such a place.</summary>
    public void CheckInventorySlotDisplay(OvCharacter member)
    {
        ItemDesign? worn = member.GetFirstEquippedItemOfItemSubType(kind)?.ItemDesign;
        Object.Active = member.CharacterDesign?.CanWear(kind) == true;
        emptyIcon.Object.Active = worn == null;
        itemIcon.Object.Active = worn != null;
        frame.Color = worn?.Rarity.RarityColor() ?? free;
        if (worn != null) itemIcon.SetPicture(worn.ImageSprite);
    }
}
