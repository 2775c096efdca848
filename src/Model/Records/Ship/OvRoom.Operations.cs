using Orvane.Model.Records.Items;
using Orvane.Model.Shared.Enums;

namespace Orvane.Model.Records.Ship;

/// <summary>Merging newer copies, and putting in order what came with a room.</summary>
public partial class OvRoom
{
    /// <summary>Takes over a newer copy of the room. Its design and its looks change by requests of their own.</summary>
    public virtual void MapFrom(OvRoom room)
    {
        MapAddFrom(room);
        RushedProgress = room.RushedProgress;
    }

    /// <summary>Takes over a newer copy, except for what the player has rushed.</summary>
    public virtual void MapAddFrom(OvRoom room) =>
        CopyFrom(room, nameof(RoomId), nameof(RoomDesignId), nameof(PreviousSkinId), nameof(CurrentSkinId));

    /// <summary>Finds the modules by their ids. Those that the ship doesn't have are forgotten.</summary>
    public void InitializeModules(OvShip ship)
    {
        List<OvItem> modules = [];
        foreach (int id in ModuleItemIds)
        {
            if (ship.GetItemByItemId(id) is { } module) modules.Add(module);
            else Lookups.Current.Warn($"Module Item is null: {id}");
        }
        ModuleItems = modules;
    }

    public void RearrangeModulesByPriority() => ModuleItems = [.. ModuleItems.OrderBy(module => module.ItemDesign?.Priority ?? 0)];

    /// <summary>Sorts the orders, and fills the lists that a battle walks.</summary>
    public void ArrangeActions()
    {
        RoomActions = [.. RoomActions.OrderBy(order => order.RoomActionIndex)];
        BattleOrder.Fill(RoomActions, (ActionTypeCategory.SetPower, setPowerActionList), (ActionTypeCategory.SetItem, setItemActionList),
            (ActionTypeCategory.Target, targetActionList));
    }
}
