namespace Orvane.Game.Battle.Ship.Rooms.Weapons;

/// <summary>
/// What is loaded, or else what the weapon has of its own. A volley that was loaded and not yet begun is loaded again with the new
/// ammunition.
/// </summary>
public partial class WeaponRoomEntity
{
    /// <summary>Takes another item, or none: then the room goes on with its own, if it has any.</summary>
    protected virtual void ManualSetAmmo(OvBattleItem? item) { }

    protected void WieldMissile(OvBattleItem? item)
    {
        if (!Wield(item, ItemType.Missile)) return;
        MissileDesign = Room.MissileDesign;
        maxVolley = MissileDesign?.Volley ?? 0;
        volleyDelay = MissileDesign?.VolleyDelay ?? volleyDelay;
    }

    protected void WieldCraft(OvBattleItem? item)
    {
        if (!Wield(item, ItemType.Craft)) return;
        CraftDesign = Room.CraftDesign;
        maxVolley = CraftDesign?.Volley ?? 0;
        volleyDelay = CraftDesign?.VolleyDelay ?? volleyDelay;
    }

    /// <summary>The item that the AI wants instead of the loaded one. Not while a volley goes on.</summary>
    protected bool TryChooseAmmo(ItemType type, int? volleyOfDesign, out OvItem? item)
    {
        item = null;
        return (volley < 1 || volley == volleyOfDesign) && TryChooseItem(type, out item) && !_isActivating;
    }

    /// <summary>How fast the item loads, in percent. 0 in its design stands for the usual time.</summary>
    internal static int AmmoFactor(OvItem item) =>
        item.ItemDesign?.ReloadModifier is not (null or 0) ? item.ItemDesign.ReloadModifier : 100;

    /// <summary>What was gained by hurrying keeps its share of the new time. False in rooms that take no ammunition.</summary>
    private bool Wield(OvBattleItem? item, ItemType type)
    {
        ResetActivation();
        if (RoomDesign.RefillCost.Length > 0) return false;
        if (volley > 0) RemoveVolley();
        OvBattleItem? loaded = Room.AmmoItem;
        OvBattleItem? next = item?.ItemDesign?.ItemType == type ? item : null;
        if (loaded != null || next != null)
            Room.RushedProgress = Room.RushedProgress * (loaded == null ? 100 : AmmoFactor(loaded))
                / (next == null ? 100 : AmmoFactor(next));
        Room.AmmoItem = next;
        return true;
    }
}
