namespace Orvane.Game.Entities.Crew;

/// <summary>What the member wears, and holds in its hand.</summary>
public partial class CharacterEntity
{
    /// <summary>In battle frames.</summary>
    private const int WEAPON_RESET_TIME = 20;

    public ItemDesign? weaponDesign;

    /// <summary>A weapon or a tool is in the hand.</summary>
    public bool weaponShown;

    /// <summary>Frames until it is put away.</summary>
    public int weaponResetFrameTimer;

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
            Figure?.ShowWalk();
        }
    }

    /// <summary>Puts on what the record wears. Of several weapons the last one counts.</summary>
    public void ShowGears()
    {
        TakeWeapon();
        Figure?.ShowGears();
    }

    protected void TakeWeapon()
    {
        weaponDesign = null;
        foreach (OvItem item in Character?.EquippedItems ?? [])
            if (item.ItemDesign is { IsGear: true, ItemSubType: ItemSubType.EquipmentWeapon } weapon) weaponDesign = weapon;
    }

    /// <summary>Takes the weapon into the hand: the member's own, that of its kind, a glove for those who hit, or the usual one.</summary>
    public void WieldWeapon(bool resetAction = true)
    {
        Figure?.WieldWeapon();
        weaponShown = true;
        if (resetAction) SetWeaponResetFrameTimer();
    }

    public void WieldPowerDrill() => WieldTool("powerDrill");
    public void WieldExtinguisher() => WieldTool("extinguisher");
    public virtual void SetWeaponResetFrameTimer() => weaponResetFrameTimer = WEAPON_RESET_TIME;

    public void HideWeapon()
    {
        Figure?.HideItem();
        weaponShown = false;
    }

    private void WieldTool(string key)
    {
        Figure?.Wield(key);
        weaponShown = true;
        SetWeaponResetFrameTimer();
    }
}
