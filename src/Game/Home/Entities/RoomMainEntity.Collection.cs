using Orvane.Game.Entities;
using Orvane.Game.Home.Rooms;
using Orvane.Game.Home.Scene;
using Orvane.Game.Home.Scene.Hud;
using Orvane.Game.Home.Scene.Status;
using Orvane.Game.Tutorial;
using Orvane.Model.Rules.Ships;

namespace Orvane.Game.Home.Entities;

/// <summary>
/// Taking what the room has made. It counts at once; the server is only told, and books what it finds itself.
/// </summary>
public partial class RoomMainEntity
{
    /// <summary>Takes what waits above the room, as far as it fits. The rest stays there.</summary>
    /// <param name="isLast">The room becomes another one, or begins to work faster: then all of it comes aboard.</param>
    public void CollectResources(bool animate, bool notifyServer, bool isLast = false)
    {
        if (Room is not { } room || Pickup is not ResourceItemMainEntity item || shipEntity?.OvShip is not { } ship) return;
        TutorialManager.Instance.StepComplete(TutorialStep.CollectMineral);
        DateTime now = My.Now;
        int gain = Production.Take(room, now, isLast ? int.MaxValue : StoreRooms.PlaceFor(ship, item.type));
        if (gain == 0 && Production.Waiting(room, now) > 0)
        {
            SayFull(item);
            return;
        }
        if (notifyServer) RoomManager.Instance.CollectResources(room.RoomId, gain, $"{now:s}");
        TakePickup();
        Book(gain, item, ship, animate ? MainSceneUIManager.Instance?.resourcePanel : null);
    }

    /// <summary>The player has it from now on. They read how much it is, and see it fly to the panel, if there is one.</summary>
    private void Book(int gain, ResourceItemMainEntity item, OvShip ship, ResourcePanel? panel)
    {
        string gained = $"+ {gain.ToAmountString()}";
        // The fleet's starbase has no stores for minerals and gas: there they are supplies.
        bool isSupply = Room!.RoomType == RoomType.Supply || item.type is ItemType.Mineral or ItemType.Gas && My.Purse.IsOfFleet;
        switch (isSupply ? ItemType.None : item.type)
        {
            case ItemType.Mineral:
                ship.TotalMinerals += gain;
                Say(item, gained, new(84 / 255f, 219 / 255f, 221 / 255f));
                Finish(item, "mineral.ogg", panel?.mineralIcon);
                break;
            case ItemType.Gas:
                ship.TotalGas += gain;
                Say(item, gained, new(205 / 255f, 107 / 255f, 245 / 255f));
                Finish(item, "gas.ogg", panel?.gasIcon);
                break;
            case ItemType.Ridudiv:
                My.Purse.Ridudiv += gain;
                Say(item, gained, ColorHelper.Lime);
                Finish(item, "ridudiv.ogg", panel?.ridudivIcon);
                break;
            default:
                if (isSupply) My.Purse.Supplies += gain;
                Finish(item, "Supply.ogg", panel?.supplyIcon);
                break;
        }
    }

    /// <summary>What waited is collected elsewhere, or lost.</summary>
    public void ForgetPickup(bool fades = false)
    {
        ItemMainEntity? item = TakePickup();
        if (fades) Discard(item);
        else item?.Object?.Destroy();
        untilSearch = BridgeSeconds;
    }

    private static void SayFull(ItemMainEntity item) => Say(item, "Storage Full".Translate(), new(1, 0.4f, 0.3f));

    private static void Say(ItemMainEntity item, string words, Color color)
    {
        if (item.Object is { Parent: { } layer } picture) layer.ShowRisingText(words, color, picture.Box.WorldPosition);
    }

    /// <summary>Lets the pickup fly to an icon. Without one it is simply gone.</summary>
    private static void Finish(ItemMainEntity item, string? sound, SceneObject? icon)
    {
        if (item.Object is not { } picture) return;
        if (sound != null) SoundManager.Instance.PlaySoundAt(sound, picture.Box.WorldPosition);
        if (!icon.Exists())
        {
            picture.Destroy();
            return;
        }
        MainSceneUIManager display = MainSceneUIManager.Instance!;
        display.animatingResources++;
        // Among the menus, where it flies, its plate would lie over it.
        picture.Find(Plate)?.Destroy();
        Flights.Instance!.FlyToDisplay(picture, icon, 0.3f, Ease.BackIn, Ease.In).Then(() =>
        {
            Flights.Greet(icon);
            display.animatingResources--;
            picture.Destroy();
        });
    }

    private static void Discard(ItemMainEntity? item)
    {
        if (item?.Object is { } picture) picture.Fade(0, 1).Then(picture.Destroy);
    }
}
