namespace Orvane.Game.Engine.Popups;

/// <summary>Notes that slide in from the top while the player goes on.</summary>
public static partial class AlertController
{
    private static readonly PerRun<bool> canStack = new();

    /// <summary>Notes come down below each other instead of one after the other; so after a battle.</summary>
    public static bool notificationsCanStack { get => canStack.Value; set => canStack.Value = value; }

    public static void ShowNotification(OvMessage message) => Pending.Note();

    /// <summary>Whether it is shown is the player's choice.</summary>
    public static void ShowNotification(TaskProgress taskProgress) => Pending.Note();

    public static void RefreshNotifications() => Pending.Note();
}
