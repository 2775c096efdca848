using Orvane.Game.Entities;
using Orvane.Game.Entities.Crew;
using Orvane.Game.Entities.Rooms;
using Orvane.Game.Home.Entities;
using Orvane.Game.Home.Rooms;
using Orvane.Game.Home.Scene.Hud;
using Orvane.Game.Home.Scene.Inventory;
using Orvane.Game.Social.Fleet;
using Orvane.Game.Tutorial;
using Orvane.Model.Rules.Fleets;
using Orvane.Model.Rules.Ships;

namespace Orvane.Game.Home.Scene.Deeds;

/// <summary>
/// Rooms leave the ship for the store, by themselves or because a stored one takes their place. Their crew and modules go to the
/// inventory. The ship shows it at once; the server hears of it and has the same rules.
/// </summary>
public sealed class RoomStore : HomePart<RoomStore>
{
    public void StoreRoomToInventory()
    {
        if (EntityPicture.Of<RoomMainEntity>(Display.selectedObject) is not { } room
            || !FleetRights.Allow(HelmDeed.RemoveRooms)) return;
        CheckRemoval(room, null, () => RemoveRoom(room));
    }

    /// <summary>
    /// Goes on when the ship can do without the room that a stored one is to replace, and the player agrees to what is lost.
    /// </summary>
    public void CheckSwapRoomFromInventory(RoomMainEntity target, OvMainRoom stored, Action swap)
    {
        if (FleetRights.Allow(HelmDeed.RemoveRooms)) CheckRemoval(target, stored, swap);
    }

    /// <summary>Empties the room and stores it. Animated, all of it flies into the bar.</summary>
    public void BeginRemovingRoom(RoomMainEntity room, bool animateRoomRemoval)
    {
        if (room.Room is not OvMainRoom record || Home?.playerShipEntity is not { } ship) return;
        foreach (CharacterEntity member in room.friendlyCharactersInRoom.ToArray())
            CrewQuarters.Instance?.LeaveRoom(member, flies: animateRoomRemoval);
        record.ModuleItems = [];
        if (animateRoomRemoval)
            foreach (SceneObject module in room.modules.Select(static module => module.Object).OfType<SceneObject>().ToArray())
                Flights.Instance?.FlyToInventory(module, InventoryBar.Instance!.equipmentInventoryIcon, module.Destroy);
        RoomManager.Instance.StoreRoom(room, ship);
        if (animateRoomRemoval && room.Object is { } picture)
        {
            if (room.Figure?.frame is { } frame && frame.Exists()) frame.MoveTo(picture, keepsWorldPlace: true);
            Flights.Instance?.FlyToInventory(picture, InventoryBar.Instance!.roomInventoryIcon,
                () => RoomManager.Instance.TakeDownRoom(room, ship));
        }
        else RoomManager.Instance.TakeDownRoom(room, ship);
    }

    /// <summary>Out of its room and into the inventory.</summary>
    public void StoreModuleToInventory()
    {
        if (EntityPicture.Of<ModuleEntity>(Display.selectedObject)
            is not { Item: OvMainItem item, roomEntity.Room: { } room, Object: { } picture }) return;
        if (!FleetRights.Allow(HelmDeed.DeployItems)) return;
        SoundManager.Instance.PlaySound("Rooms_removed.ogg");
        Display.Deselect();
        List<OvItem> left = [.. room.ModuleItems];
        left.Remove(item);
        room.ModuleItems = left;
        RoomManager.Instance.UpdateItemsForRoom(room.RoomId, room.ModuleItemIdsString);
        Flights.Instance?.FlyToInventory(picture, InventoryBar.Instance!.equipmentInventoryIcon, picture.Destroy);
    }

    private void CheckRemoval(RoomMainEntity room, OvMainRoom? replacement, Action goOn)
    {
        if (room.Room is not OvMainRoom { RoomDesign: { } design } record) return;
        if (RoomRemoval.Refuse(My.Ship, record, replacement) is { } refusal)
        {
            AlertController.ShowAlert(refusal.Title.Translate(), refusal.Message, isError: true);
            return;
        }
        bool isMineral = design.ManufactureType == ItemType.Mineral;
        string product = isMineral ? "Minerals" : "Gas";
        // In the league the player sees what lies in the stores at home.
        if (My.Place.Offers.Mines && Excess() > 0)
        {
            AskToDiscard("Storage", Excess, product, () =>
            {
                int goods = Excess();
                if (isMineral) My.Ship.TotalMinerals -= goods;
                else My.Ship.TotalGas -= goods;
                goOn();
            });
        }
        else if (My.Place.Offers.Mines && Overflow() > 0)
            AskToDiscard("Storage", Overflow, product, goOn);
        else if (design.IsAmmoRoom && Ammo() > 0)
        {
            AskToDiscard("Inventory", Ammo,
                design.ManufactureType switch { ItemType.Missile => "Missiles", ItemType.Craft => "Crafts", _ => "Androids" }, () =>
                {
                    AmmoStores.Drop(My.Ship, record);
                    goOn();
                });
        }
        else goOn();

        int Excess() => RoomRemoval.Excess(My.Ship, design, replacement?.RoomDesign);
        int Overflow() => RoomRemoval.Overflow(My.Ship, record);
        int Ammo() => AmmoStores.CountLost(My.Ship, record);
    }

    /// <summary>The room goes on with its work while the player reads: the question tells what would be lost now.</summary>
    private void AskToDiscard(string title, Func<int> quantity, string goods, Action discard)
    {
        AlertController.ShowOptionPanel(title.Translate(), Question(), discard, countdownTime: Countdown, loses: true);
        AlertController.KeepOptionPanel(() => (Question(), ""));

        string Question() => "This room is currently holding {0} {1}. Are you sure you want to discard these {1}?"
            .Translate(quantity(), goods.Translate());
    }

    private void RemoveRoom(RoomMainEntity room)
    {
        SoundManager.Instance.PlaySound("Rooms_removed.ogg");
        Display.Deselect();
        RoomManager.Instance.RemoveRoom(My.Ship.ShipId, room.Id, SimpleManager.ReloadAfter);
        BeginRemovingRoom(room, animateRoomRemoval: true);
        TutorialManager.Instance.ShowTip(TutorialTip.RemoveRoom);
    }
}
