/*
 * Turns the pickup above a home room into a gain in the player's or the ship's totals, and shows
 * it on its way to the resource panel. CollectResources restarts the room's production time, takes
 * the pickup off the room and books it by room or item type. Finish then plays the sound and
 * either destroys the picture or lets Fly carry it to an icon. ForgetPickup drops a pickup without
 * booking anything. Flights under way are counted in animatingResources on the shared
 * MainSceneUIManager.
 */
using System.Globalization;
using Orvane.Game.Home.Rooms;
using Orvane.Game.Home.Scene;
using Orvane.Game.Home.Scene.Hud;
using Orvane.Game.Home.Scene.Status;
using Orvane.Game.Net.Account;
using Orvane.Game.Tutorial;

namespace Orvane.Game.Entities.Rooms.Home;

/// <summary>
/// Taking what the room has made. It counts at once; the server is only told, and books what it finds itself.
/// </summary>
public partial class RoomMainEntity
{
    private const float FlightSeconds = 1, IconSeconds = 0.2f, IconScale = 1.5f;

    /// <summary>Takes what waits above the room.</summary>
    public void CollectResources(bool animate, bool notifyServer, bool updateResources, bool checkCapacity)
    {
        if (Room is not { } room || Pickup is not ResourceItemMainEntity item || shipEntity?.OvShip is not { } ship) return;
        TutorialManager.Instance.StepComplete(TutorialStep.CollectMineral);
        DateTime now = My.Now;
        // The same moment goes to the server and into ManufactureStartDate, so both count the next
        // production from one time. The invariant culture keeps the text free of the player's
        // regional settings.
        if (notifyServer)
            RoomManager.Instance.CollectResources(room.RoomId, item.Quantity, now.ToString("s", CultureInfo.InvariantCulture));
        room.ManufactureStartDate = now;
        TakePickup();
        ResourcePanel? panel = MainSceneUIManager.Instance?.resourcePanel;
        // Supply is recognised by the room, not by the item, and so is settled before the switch.
        // No capacity is checked for it here.
        if (room.RoomType == RoomType.Supply)
        {
            if (updateResources) UserManager.Supplies += item.Quantity;
            Finish(item, "Supply.ogg", animate ? panel?.supplyIcon : null);
            return;
        }
        switch (item.type)
        {
            case ItemType.Mineral:
            {
                // Read before the total is raised: a gain that just fills the store still flies to
                // the icon, and only a store that was already full gets no flight.
                bool hadRoom = ship.TotalMinerals < ship.MineralCapacity;
                CreateCollectedEffect(item, new(84 / 255f, 219 / 255f, 221 / 255f));
                if (updateResources)
                    ship.TotalMinerals = Sum(ship.TotalMinerals, item.Quantity, checkCapacity ? ship.MineralCapacity : int.MaxValue);
                Finish(item, "mineral.ogg", animate && hadRoom ? panel?.mineralIcon : null);
                break;
            }
            case ItemType.Gas:
            {
                bool hadRoom = !updateResources || ship.TotalGas < ship.GasCapacity;
                CreateCollectedEffect(item, new(205 / 255f, 107 / 255f, 245 / 255f));
                // With 90 held, a gain of 20 and a capacity of 100, Sum gives 100; with 120 held
                // it stays 120. It adds as long, so int.MaxValue as the limit cannot overflow.
                if (updateResources) ship.TotalGas = Sum(ship.TotalGas, item.Quantity, checkCapacity ? ship.GasCapacity : int.MaxValue);
                Finish(item, "gas.ogg", animate && hadRoom ? panel?.gasIcon : null);
                break;
            }
            case ItemType.Ridudiv:
                CreateCollectedEffect(item, new(0, 1, 0));
                if (updateResources) My.User.Credits += item.Quantity;
                Finish(item, "ridudiv.ogg", animate ? panel?.ridudivIcon : null);
                break;
            // Other items leave without a sound, and no total changes.
            default:
                Finish(item, null, null);
                break;
        }
    }

    /// <summary>What waited is collected elsewhere.</summary>
    public void ForgetPickup(bool fades = false)
    {
        const float Seconds = 1;
        ItemMainEntity? item = TakePickup();
        if (fades && item?.Object is { } picture)
            SharedManager.Instance.DoFadeImage(picture, 0, Seconds, actionQueue: new([() => Discard(item)]));
        else Discard(item);
        untilSearch = BridgeSeconds;
    }

    /// <summary>A gain never makes less of what is there.</summary>
    private static int Sum(int held, int gain, int capacity) => (int)Math.Max(held, Math.Min((long)held + gain, capacity));

    /// <summary>
    /// The text hangs in the pickup's layer, not on the picture. It must be made before Finish,
    /// which may destroy the picture or move it to another parent.
    /// </summary>
    private static void CreateCollectedEffect(ItemMainEntity item, Color color)
    {
        if (item.Object is { Parent: { } layer } picture)
            layer.ShowRisingText($"+ {item.Quantity.ToFormattedString()}", color, picture.Box.WorldPosition);
    }

    /// <summary>Lets the pickup fly to an icon. Without one it is simply gone.</summary>
    private static void Finish(ItemMainEntity item, string? sound, SceneObject? icon)
    {
        if (item.Object is not { } picture) return;
        if (sound != null) SoundManager.Instance.PlaySound(sound, picture.Box.WorldPosition, isGlobal: false);
        if (!icon.Exists())
        {
            picture.Destroy();
            return;
        }
        MainSceneUIManager display = MainSceneUIManager.Instance!;
        // Raised before the flight and lowered on arrival, so the count stays above zero while a
        // pickup is in the air. The picture takes no more pointer input meanwhile.
        display.animatingResources++;
        picture.AcceptsPointer = false;
        Fly(picture, icon, () =>
        {
            // The icon jumps to one and a half times its size and settles back to 1 in 0.2
            // seconds.
            icon.Box.Scale = new(IconScale);
            icon.Grow(1, IconSeconds);
            display.animatingResources--;
            picture.Destroy();
        });
    }

    /// <summary>Out of the world into the menus above it, where the icon is.</summary>
    private static void Fly(SceneObject picture, SceneObject icon, Action arrive)
    {
        if (MainSceneController.Instance is { } scene && scene.GetUICanvas() is { } canvas
            && scene.GetCamera(CameraType.Scene) is { } camera && scene.GetCamera(CameraType.Ui) is { } menus)
        {
            // The place is worked out through the screen, as world and menus have different
            // cameras. It is read before the change of parent and set again after it, so the
            // picture seems to stay where it was.
            Vector2 place = menus.FromScreen(camera.ToScreen(picture.Box.WorldPosition));
            picture.MoveTo(canvas);
            picture.Box.WorldPosition = place;
        }
        picture.Grow(0.3f, FlightSeconds).With(Ease.BackIn);
        // Arrival hangs on the movement alone; the shrinking beside it lasts equally long.
        picture.MoveInWorld(icon.Box.WorldPosition, FlightSeconds).With(Ease.In).Then(arrive);
    }

    private static void Discard(ItemMainEntity? item)
    {
        if (item?.Object is { } picture) picture.Fade(0, 1).Then(picture.Destroy);
    }

    private static void ReloadHome() => GameController.LeaveFor(nameof(GameSceneName.LoadingScene));
}
