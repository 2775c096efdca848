namespace Orvane.Game.Entities.Crew;

/// <summary>What the member wears and holds.</summary>
public partial class CharacterEntity
{
    public ItemDesign? weaponDesign;

    /// <summary>A weapon or a tool is in the hand.</summary>
    public bool weaponShown;

    /// <summary>The member crawls through a corridor.</summary>
    public bool IsWorming
    {
        get;
        set
        {
            Pending.Note();
            field = value;
        }
    }

    /// <summary>Dresses the member from its record.</summary>
    public void ShowGears() => Pending.Note();

    public virtual void RemoveGears() => Pending.Note();
    public virtual void WearView(ItemDesign? itemDesign, ItemSubType subType) => Pending.Note();
    public void WieldWeapon(bool resetAction = true) => Pending.Note();
    public void WieldPowerDrill() => Pending.Note();
    public void WieldExtinguisher() => Pending.Note();
    public virtual void SetWeaponResetFrameTimer() => Pending.Note();
    public void HideWeapon() => Pending.Note();
    public void RemovePetEntities() => Pending.Note();
}
