namespace Orvane.Game.Entities.Crew;

/// <summary>What the member wears, and holds in its hand.</summary>
public partial class CharacterEntity
{
    /// <summary>How long a weapon stays drawn, in battle frames.</summary>
    private const int WEAPON_RESET_TIME = 20;

    /// <summary>What the record wears as a weapon. Of several the last one counts.</summary>
    public ItemDesign? weaponDesign =>
        Character?.EquippedItems.FindLast(static item =>
            item.ItemDesign is { IsGear: true, ItemSubType: ItemSubType.EquipmentWeapon })?.ItemDesign;

    /// <summary>The weapon decides, then whose hand holds it.</summary>
    protected CharacterAttackType AttackType => weaponDesign?.Metadata?.CharacterAttackType is { } own and not CharacterAttackType.Default
        ? own : Character?.CharacterDesign?.Metadata?.CharacterAttackType ?? CharacterAttackType.Default;

    /// <summary>A weapon or a tool is in the hand.</summary>
    [NoSync] public bool weaponShown;

    /// <summary>Frames until it is put away.</summary>
    [NoSync] public int weaponResetFrameTimer;

    /// <summary>The member crawls through a corridor.</summary>
    [NoSync] public bool IsWorming
    {
        get;
        set
        {
            if (field == value) return;
            field = value;
            if (value) return;
            Figure?.ShowGears();
            Figure?.ShowWalk();
        }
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
    public void SetWeaponResetFrameTimer() => weaponResetFrameTimer = WEAPON_RESET_TIME;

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
