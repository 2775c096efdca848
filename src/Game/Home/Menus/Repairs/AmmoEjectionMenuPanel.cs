using Orvane.Game.Home.Entities;
using Orvane.Game.Home.Items;
using Orvane.Game.Home.Rooms;
using Orvane.Model.Rules.Ships;

namespace Orvane.Game.Home.Menus.Repairs;

/// <summary>Throws out what a room has made. The room shall not make it anew.</summary>
public sealed class AmmoEjectionMenuPanel : EjectionMenuPanel
{
    public RoomMainEntity? SelectedRoomEntity { get; set; }

    protected override void Discard(int remaining, Action<Outcome<List<OvItem>>> ended)
    {
        if (SelectedRoomEntity?.OvMainRoom is not { } room) return;
        ShoppingList list = new(My.Ship, room);
        list.Discard(Subject.ItemDesign!, discardAmount);
        ItemManager.Instance.DeleteAmmo(Subject.ItemId, remaining, room.RoomId, room.TargetManufactureString, discarded =>
        {
            if (discarded.Succeeded) RoomManager.Instance.SendTargets(list.ChangedElsewhere);
            else list.Undo();
            ended(discarded);
        });
    }
}
