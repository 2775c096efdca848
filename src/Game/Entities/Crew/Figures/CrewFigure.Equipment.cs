/*
 * Dresses the figure in what its record has equipped and puts weapons into its hand. ShowGears
 * runs again whenever the followed outfit changes: it strips the figure, passes each piece to
 * WearView, and restores the weapon in the hand and the outline. WearView lays a piece over a
 * part, lets it replace the part, or hands it to Carry. It needs exactly three parts, in the order
 * head, body, legs.
 */
namespace Orvane.Game.Entities.Crew.Figures;

/// <summary>What the member is seen to wear and to hold.</summary>
public partial class CrewFigure
{
    /// <summary>Dresses the figure from its record. The weapon comes last, and stays in the hand if it was there.</summary>
    public virtual void ShowGears()
    {
        // The steps below only add, so without this a piece that was taken off would stay visible.
        RemoveGears();
        if (Record is { IsAvailable: true } record)
        {
            foreach (OvItem item in record.EquippedItems)
                if (item.ItemDesign is { IsGear: true, ItemSubType: not ItemSubType.EquipmentWeapon } gear)
                    WearView(gear, gear.ItemSubType);
            if (Member.weaponDesign is { } weapon) WearView(weapon, ItemSubType.EquipmentWeapon);
        }
        if (Member.weaponShown) WieldWeapon();
        ApplyGroupColor();
    }

    public void RemoveGears()
    {
        // Without a record Parts is empty, and the parts keep what they have.
        for (int i = 0; i < parts.Length && i < Parts.Count; i++)
        {
            // Gear may have put its own part here, so the record's part has to come back along
            // with its sprite.
            parts[i].OvCharacterPart = Parts[i];
            parts[i].Object.SetImageSprite(Parts[i].StandardSprite);
            parts[i].DestroySubPart();
        }
        if (accessory.Exists()) accessory.Active = false;
        // KeepPet shows the pet again if it is still equipped.
        if (pet.Exists()) pet.Active = false;
    }

    public virtual void WearView(ItemDesign? itemDesign, ItemSubType subType)
    {
        if (parts is not [var head, var body, var leg]) return;
        switch (subType)
        {
            // This case must stand before the plain one, which takes headgear without a part of
            // its own, and null.
            case ItemSubType.EquipmentHead when itemDesign is { CharacterPart: { } hat }:
                head.CreateSubPart(hat.StandardSprite, Member.IsUI);
                break;
            case ItemSubType.EquipmentHead: Wear(head); break;
            case ItemSubType.EquipmentBody: WearOrBecome(body); break;
            case ItemSubType.EquipmentLeg: WearOrBecome(leg); break;
            case ItemSubType.EquipmentWeapon when itemDesign == null: body.ShowStandard(); break;
            case ItemSubType.EquipmentWeapon: Wear(body); break;
            case ItemSubType.EquipmentAccessory: Carry(itemDesign); break;
            default: break;
        }

        void Wear(CharacterPartObject part)
        {
            if (itemDesign != null) part.WearView(itemDesign.ImageSprite, subType, Member.IsUI);
        }

        void WearOrBecome(CharacterPartObject part)
        {
            if (itemDesign is not { CharacterPart: { } own })
            {
                Wear(part);
                return;
            }
            // ResetToDefault draws from this field, so changing the sprite alone would lose the
            // gear at the next reset.
            part.OvCharacterPart = own;
            part.Object.SetImageSprite(own.StandardSprite);
            // The new sprite may differ in size, and the touch rectangle is fitted to the parts.
            ResizeSceneObject();
        }
    }

    public void WieldWeapon()
    {
        ItemDesign? weapon = Member.weaponDesign;
        // A weapon without a picture is logged and the hand left as it is. With no weapon at all,
        // the design's own sprite comes first, then the gauntlet for melee, then the laser gun,
        // which also serves a member without a record.
        if (weapon is { ImageSprite: null }) GameRun.Current.Log.Error($"Weapon image sprite null: {weapon.ImageSpriteId}");
        else Wield(weapon?.ImageSprite?.SpriteKey ?? (Record?.CharacterDesign?.Metadata) switch
        {
            { WeaponSprite: { } own } => own.SpriteKey,
            { CharacterAttackType: CharacterAttackType.Melee } => "gauntlet_lv1",
            _ => "CharacterWeapons_IronLaserGun",
        });
    }

    /// <summary>Takes something into the hand, by the key of its sprite.</summary>
    public void Wield(string key)
    {
        if (parts is [_, var body, _]) body.WieldItem(key);
    }

    public void HideItem()
    {
        if (parts is [_, var body, _]) body.HideItem();
    }

    /// <summary>After crawling, the member stands on its feet again.</summary>
    public void ShowWalk()
    {
        foreach (CharacterPartObject part in parts) part.ShowWalkNew();
    }

    private void Carry(ItemDesign? item)
    {
        // Null leaves the accessory as it was; hiding it is up to RemoveGears.
        if (!accessory.Exists() || item == null) return;
        accessory.SetImageSprite(item.ImageSprite);
        accessory.Active = true;
        // A player left from an earlier accessory is stopped when the new one has no animation.
        if (AnimationManager.Instance.GetAnimationByID(item.AnimationId) is { } moving)
            AnimationManager.Instance.AddAnimationToObjectNew(accessory, moving).PlayAnimation(loop: true);
        else accessory.Get<AnimationObjectNew>()?.StopAnimation();
    }
}
