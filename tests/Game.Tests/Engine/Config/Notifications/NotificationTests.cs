/*
 * Checks the reminders that NotificationController hands to its current handler, here a
 * NotificationSchedule whose entries the tests read directly. Time comes from the bench's clock:
 * Skip moves it on, and Run then lets frames pass so that the schedule can act on it. What has
 * been shown to the player ends up in the device's notes.
 */
using Orvane.Game.Home.Rooms;
using Orvane.Game.Home.Rooms.Ships;

namespace Orvane.Game.Tests.Engine.Config.Notifications;

public sealed class NotificationTests
{
    private readonly Bench bench = Benches.Shipped();
    private static NotificationController Reminders => NotificationController.Instance();
    /// <summary>
    /// The cast makes a test fail at once if another kind of handler, or none, is in use.
    /// </summary>
    private static NotificationSchedule Schedule => (NotificationSchedule)Reminders.currentNotificationHandler!;

    [Fact]
    public void A_reminder_takes_the_place_of_its_like_and_goes_alone()
    {
        DateTime soon = new(2026, 5, 1);
        DateTime later = new(2026, 6, 1);
        Reminders.SendNotification("Training", "Una is ready.", soon, NotificationType.Training, 7);
        Reminders.SendNotification("Training", "Una is ready.", later, NotificationType.Training, 7);
        Reminders.SendNotification("Training", "Grutt is ready.", soon, NotificationType.Training, 8);
        // Type and id together identify a reminder. The second one for Training 7 overwrites the
        // date of the first and keeps its place, so the later date is listed before the one for
        // Training 8.
        Assert.Equal([later, soon], Schedule.Reminders.Values.Select(reminder => reminder.Date));

        Reminders.CancelNotification(NotificationType.Training, 7);
        // Cancelling a reminder that was never sent changes nothing.
        Reminders.CancelNotification(NotificationType.HealShip, 0);
        Assert.Equal("Grutt is ready.", Assert.Single(Schedule.Reminders).Value.Message);
    }

    [Fact]
    public void The_player_is_told_when_the_last_collector_is_full()
    {
        DateTime now = bench.Clock.GetUtcNow().UtcDateTime;
        // At a rate of 1 the mineral room fills in 7200 seconds, which is two hours, and the gas
        // room in 300. The shield room would need 90000 seconds, but the expected date shows that
        // it is not counted as a collector.
        RoomDesignsContainer designs = new()
        {
            roomDesigns =
            {
                new() { RoomDesignId = 1, RoomType = RoomType.Mineral, ManufactureCapacity = 7200, ManufactureRate = 1 },
                new() { RoomDesignId = 2, RoomType = RoomType.Gas, ManufactureCapacity = 300, ManufactureRate = 1 },
                new() { RoomDesignId = 3, RoomType = RoomType.Shield, ManufactureCapacity = 90000, ManufactureRate = 1 },
            },
        };
        RoomManager.Instance.OnParsingDesignFromUnionContainer(new() { RoomDesignsContainer = designs });
        OvMainShip ship = new();
        ShipManager.Instance.ResetPlayerShip(ship);
        foreach (int design in new[] { 1, 2, 3 })
            ship.OvMainRooms.Add(new() { RoomId = design, RoomDesignId = design, ManufactureStartDate = now });

        NotificationController.UpdateResourceNotification();
        // One reminder covers all collectors, at the moment the slowest is full.
        Assert.Equal(now.AddHours(2), Assert.Single(Schedule.Reminders).Value.Date);

        // Between half an hour and six minutes before the end it stays as it is.
        bench.Skip(TimeSpan.FromMinutes(100));
        NotificationController.UpdateResourceNotification();
        Assert.Single(Schedule.Reminders);

        // This makes 115 of 120 minutes. With five left the update removes the reminder instead of
        // keeping it.
        bench.Skip(TimeSpan.FromMinutes(15));
        NotificationController.UpdateResourceNotification();
        Assert.Empty(Schedule.Reminders);
    }

    [Fact]
    public void A_reminder_shows_only_while_the_player_looks_at_another_window()
    {
        DateTime now = bench.Clock.GetUtcNow().UtcDateTime;
        Reminders.SendNotification("Training", "Una is ready.", now.AddMinutes(1), NotificationType.Training, 7);
        Reminders.SendNotification("Travel", "You are there.", now.AddMinutes(3), NotificationType.Travel, 0);
        bench.Skip(TimeSpan.FromMinutes(2));
        bench.Run(1.1f);
        // The training reminder came due after one minute, while the window had the focus, so it
        // is not shown.
        Assert.Empty(bench.Device.Notes);
        bench.Stage.SetFocus(false);
        bench.Skip(TimeSpan.FromMinutes(2));
        bench.Run(1.1f);
        // Four minutes have passed and the travel reminder was due after three. The training
        // reminder is not made up for now that the focus is gone.
        Assert.Equal(["Travel: You are there."], bench.Device.Notes);
        Assert.Empty(Schedule.Reminders);
    }
}
