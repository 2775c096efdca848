namespace Orvane.Game.Entities.Crew;

/// <summary>What the member wears and holds.</summary>
public partial class CharacterEntity
{
    /// <summary>In battle frames.</summary>
    private const int WEAPON_RESET_TIME = 20;

    public ItemDesign? weaponDesign;

    /// <summary>A weapon or a tool is in the hand.</summary>
    public bool weaponShown;

    /// <summary>The member crawls through a corridor.</summary>
    public bool IsWorming
    {
        get;
        set
        {
            if (field == value) return;
            field = value;
            if (value) return;
            ShowGears();
            foreach (CharacterPartObject part in parts) part.ShowWalkNew();
        }
    }

    /// <summary>Dresses the member from its record. The weapon comes last; of several the last one counts.</summary>
    public void ShowGears()
    {
        RemoveGears();
        weaponDesign = null;
        foreach (ItemDesign gear in (Character?.EquippedItems ?? []).Select(item => item.ItemDesign).OfType<ItemDesign>().Where(design => design.IsGear))
        {
            if (gear.ItemSubType == ItemSubType.EquipmentWeapon) weaponDesign = gear;
            else WearView(gear, gear.ItemSubType);
        }
        if (weaponDesign != null) WearView(weaponDesign, ItemSubType.EquipmentWeapon);
        ApplyGroupColor();
    }

    public virtual void RemoveGears()
    {
        for (int i = 0; i < parts.Length && i < Parts.Count; i++)
        {
            parts[i].OvCharacterPart = Parts[i];
            parts[i].Object.SetImageSprite(Parts[i].StandardSprite);
            parts[i].DestroySubPart();
        }
        foreach (SceneObject? worn in (ReadOnlySpan<SceneObject?>)[accessory, pet])
            if (worn.Exists()) worn.Active = false;
    }

    public virtual void WearView(ItemDesign? itemDesign, ItemSubType subType)
    {
        if (parts is not [var head, var body, var leg]) return;
        switch (subType)
        {
            case ItemSubType.EquipmentHead when itemDesign is { CharacterPart: { } hat }:
                head.CreateSubPart(hat.StandardSprite, IsUI, IsTransparent(itemDesign));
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
            if (itemDesign != null) part.WearView(itemDesign.ImageSprite, subType, IsUI, IsTransparent(itemDesign));
        }

        void WearOrBecome(CharacterPartObject part)
        {
            if (itemDesign is not { CharacterPart: { } own })
            {
                Wear(part);
                return;
            }
            part.OvCharacterPart = own;
            part.Object.SetImageSprite(own.StandardSprite);
            ResizeSceneObject();
        }
    }

    /// <summary>Takes the weapon into the hand: the member's own, that of its kind, a glove for those who hit, or the usual one.</summary>
    public void WieldWeapon(bool resetAction = true)
    {
        if (weaponDesign is { ImageSprite: null }) GameRun.Current.Log.Error($"Weapon image sprite null: {weaponDesign.ImageSpriteId}");
        else Wield(weaponDesign?.ImageSprite?.SpriteKey ?? (Character?.CharacterDesign?.Metadata) switch
        {
            { WeaponSprite: { } own } => own.SpriteKey,
            { CharacterAttackType: CharacterAttackType.Melee } => "gauntlet_lv1",
            _ => "CharacterWeapons_IronLaserGun",
        });
        weaponShown = true;
        if (resetAction) SetWeaponResetFrameTimer();
    }

    public void WieldPowerDrill() => WieldTool("powerDrill");
    public void WieldExtinguisher() => WieldTool("extinguisher");
    public virtual void SetWeaponResetFrameTimer() => weaponResetFrameTimer = WEAPON_RESET_TIME;

    public void HideWeapon()
    {
        if (parts is [_, var body, _]) body.HideItem();
        weaponShown = false;
    }

    public void RemovePetEntities()
    {
        petEntity?.ToggleAnimationState(PetEntity.AnimationState.None);
        pet?.Destroy();
        (pet, petEntity) = (null, null);
    }

    private void WieldTool(string key)
    {
        Wield(key);
        weaponShown = true;
        SetWeaponResetFrameTimer();
    }

    private void Wield(string key)
    {
        if (parts is [_, var body, _]) body.WieldItem(key);
    }

    private void Carry(ItemDesign? item)
    {
        if (!accessory.Exists() || item == null) return;
        accessory.SetImageSprite(item.ImageSprite);
        accessory.Active = true;
        if (AnimationManager.Instance.GetAnimationByID(item.AnimationId) is { } moving)
            AnimationManager.Instance.AddAnimationToObjectNew(accessory, moving).PlayAnimation(loop: true);
        else accessory.Get<AnimationObjectNew>()?.StopAnimation();
    }

    private static bool IsTransparent(ItemDesign item) => item.Metadata is { IsTransparency: true };
}
