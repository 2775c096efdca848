/*
 * Plays random sequences of crafting menu actions and checks that the server and the game still
 * describe the ship with the same text. The test draws a step, carries it out through Do or Wait,
 * and reopens the menu beforehand if an earlier step closed it. After about two steps in three it
 * lets both sides settle and calls Compare, which turns each side into a string by Tell. The steps
 * so far are collected and put into the failure message, so a seed that fails can be followed.
 */
using Orvane.Game.Home.Entities;
using Orvane.Game.Home.Menus.Ammo;
using Orvane.Game.Tests.Home.Scene;

namespace Orvane.Game.Tests.Home.Menus.Ammo;

/// <summary>Somebody who presses whatever there is, in a ship with rooms for rockets, crafts and androids.</summary>
[TakesLong]
public sealed class AmmoSequenceTests
{
    private const int Steps = 40;

    private readonly HomeVisit visit = new(Player.Aboard(93));

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    public void Whatever_the_player_does_both_sides_have_the_same(int seed)
    {
        // A fixed seed repeats the same draws as long as the game behaves the same. Some draws
        // happen inside the menu actions, so a menu that is closed at another moment shifts all
        // later steps.
        Random random = new(seed);
        List<string> done = [];
        for (int i = 0; i < Steps; i++)
        {
            if (visit.Ask(static () => AmmoCraftingMenuPanel.Shown == null)) Open();
            // Ten equally likely numbers weigh the steps: making has three of them, calling off
            // two, the others one each. Calling off picks index 0 or 1 whether or not the queue is
            // that long, so cancelling what isn't there belongs to the test.
            string step = random.Next(10) switch
            {
                0 or 1 or 2 => Do("make", menu => menu.CraftItem(menu.validItems[random.Next(menu.validItems.Count)], 1 + random.Next(3))),
                3 or 4 => Do("call off", menu => menu.CancelCraftingQueueItem(random.Next(2))),
                5 => Do("rush", static menu => menu.RushCraftingQueue()),
                6 => Do("rearm", static menu => menu.RearmRoom(), "okButton"),
                7 => Do("turn", static menu => menu.SwitchAmmoCraftingRoom(1)),
                8 => Do("close", static menu => menu.CloseMenu()),
                _ => Wait(random.Next(60)),
            };
            done.Add(step);
            // Some steps follow each other before the server has heard of the last.
            if (random.Next(3) == 0) continue;
            visit.Game.Run(1.5f);
            visit.Game.Settle();
            Compare(string.Join(", ", done));
        }
    }

    private void Open()
    {
        visit.Ask(() =>
            AmmoCraftingMenuPanel.Open(visit.Home.playerShipEntity!.roomEntities.OfType<RoomMainEntity>()
                .First(static room => room.Room!.RoomType == RoomType.Missile)));
        visit.Game.Run(0.3f);
    }

    /// <summary>
    /// Acts only if the menu is still shown, yet returns the name either way, so a listed step may
    /// have done nothing. With an answer given, that button is clicked if a question came up; the
    /// pauses around it let the panel appear and go. An alert that no step answers is left for
    /// Compare to report.
    /// </summary>
    private string Do(string name, Action<AmmoCraftingMenuPanel> act, string? answer = null)
    {
        visit.Do(() =>
        {
            if (AmmoCraftingMenuPanel.Shown is { } menu) act(menu);
        });
        visit.Game.Run(0.1f);
        if (answer != null && visit.Ask(static () => AlertController.IsAnyAlertOpen))
        {
            visit.Game.Run(0.5f);
            visit.Game.Click(answer);
            visit.Game.Run(0.5f);
        }
        return name;
    }

    private string Wait(int seconds)
    {
        visit.Game.Skip(TimeSpan.FromSeconds(seconds));
        return $"wait {seconds}";
    }

    private void Compare(string steps)
    {
        string server = visit.Player.See(static player =>
        {
            OvMainShip ship = player.Ship;
            // Queues are brought up to the present on both sides before they are told. Otherwise a
            // rocket finished since the last update could count as queued on one side and as
            // stored on the other.
            foreach (OvMainRoom room in ship.OvMainRooms) room.UpdateManufactureQueue();
            foreach (OvMainRoom room in ship.OvMainRooms) player.Save(room);
            foreach (OvMainItem item in ship.OvMainItems) player.Save(item);
            return Tell(ship, player.Get<OvUser>().Credits);
        });
        string game = visit.Ask(static () =>
        {
            OvMainShip ship = My.Ship;
            foreach (OvMainRoom room in ship.OvMainRooms) room.UpdateManufactureQueue();
            return Tell(ship, My.Purse.Ridudiv);
        });
        Assert.True(server == game, $"After {steps}:\nserver {server}\ngame   {game}");
        Assert.False(visit.Ask(static () => AlertController.IsAnyAlertOpen),
            $"After {steps}: {(visit.Game.IsShown("message") ? visit.Game.TextOf("message") : "")}");
    }

    /// <summary>
    /// Rooms are sorted by id and items by design id, so that a different order in the lists is no
    /// difference. Empty stacks and equipment are left out, but an item without a design is kept.
    /// With 50 ridudiv, two rockets queued of a target of four, and one in stock, the text is "50
    /// [2011x2/2011x4] 2011x1".
    /// </summary>
    private static string Tell(OvMainShip ship, int ridudiv) => $"{ridudiv} "
        + string.Join(' ',
            ship.OvMainRooms.Where(static room => room.RoomDesign!.IsAmmoRoom).OrderBy(static room => room.RoomId)
                .Select(static room => $"[{room.ManufactureString}/{room.TargetManufactureString}]"))
        + string.Join(' ',
            ship.OvMainItems.Where(static item => item.Quantity > 0 && item.ItemDesign?.ItemType != ItemType.Equipment)
                .OrderBy(static item => item.ItemDesignId).Select(static item => $" {item.ItemDesignId}x{item.Quantity}"));
}
