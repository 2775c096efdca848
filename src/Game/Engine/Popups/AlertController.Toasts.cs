namespace Orvane.Game.Engine.Popups;

/// <summary>Notes that slide in from the top while the player goes on.</summary>
public static partial class AlertController
{
    private const float HiddenPlace = 40, EdgePlace = -5, PlaceBelowPurse = -28, ToastHeight = 40;
    private const float SlideSeconds = 0.3f, LingerSeconds = 0.5f;
    private const int ShownMilliseconds = 3000;

    /// <summary>How many pixels upward send a note away.</summary>
    private const float Swipe = 5;

    private static readonly PerRun<Toasts> toasts = new(static () => new());

    /// <summary>Notes come down below each other instead of one after the other; so after a battle.</summary>
    public static bool notificationsCanStack { get => toasts.Value.CanStack; set => toasts.Value.CanStack = value; }

    /// <summary>Hears that a scene has changed.</summary>
    public static Action? notificationRefreshDelegate { get => toasts.Value.Refresh; set => toasts.Value.Refresh = value; }

    public static bool ShowsNotes => toasts.Value.activeNotifications.Count > 0;

    /// <summary>Menus and a battle's result cover the purse, and have their tabs and news a little below it.</summary>
    private static float ShownPlace => notificationsCanStack || MenuPanelController.IsMenuPanelOpen ? EdgePlace : PlaceBelowPurse;

    /// <summary>Makes a toast that waits, unseen, to be filled and announced.</summary>
    public static AlertNotification CreateNotification(string templatePath, AlertType alertType)
    {
        int id = toasts.Value.notificationsTracker++;
        SceneObject item = GameRun.Current.Stage.Templates.Create(templatePath, Canvas.Object);
        item.Name = $"{item.Name}-{id}";
        item.Active = false;
        return new(id, item, alertType);
    }

    public static void BeginNotificationAnimation(AlertNotification? alertNotification)
    {
        if (alertNotification is not { } toast || !toast.sceneObject.Exists())
        {
            OvsDebug.LogWarning("A toast is gone before it was shown.");
            BeginNext();
            return;
        }
        SoundManager.Instance.PlaySound(toast.alertType == AlertType.Task ? "TaskNotification.ogg" : "AlertNotification.ogg");
        if (notificationsCanStack)
            foreach (AlertNotification other in toasts.Value.activeNotifications.Where(static other => !other.IsLeaving))
                Slide(other, other.Place - ToastHeight);
        toasts.Value.activeNotifications.Add(toast);

        toast.sceneObject.Active = true;
        toast.sceneObject.Box.Pin(new(0.5f, 1));
        toast.sceneObject.Box.Offset = new(0, HiddenPlace);
        Slide(toast, ShownPlace).Then(() => Arrived(toast));
        FaceOf(toast)?.SetDismissNowAction(_ => SlideOut(toast, 0));
        HearSwipe(toast);
    }

    public static void RefreshNotifications() => notificationRefreshDelegate?.Invoke();

    /// <summary>The delay is in milliseconds.</summary>
    public static void DelayAction(Action? action, int delay) => SharedManager.Instance.DelayAction(action, delay / 1000f);

    /// <summary>Shows a filled toast as soon as nothing is in the way.</summary>
    public static void Announce(AlertNotification toast)
    {
        if (toasts.Value.activeNotifications.Count > 0) toasts.Value.notificationMessageStack.Enqueue(toast);
        else BeginNotificationAnimation(toast);
    }

    /// <summary>Whoever plays next has other letters and tasks.</summary>
    internal static void DropNotes()
    {
        while (toasts.Value.notificationMessageStack.TryDequeue(out AlertNotification? toast))
            if (toast.sceneObject.Exists()) toast.sceneObject.Destroy();
        foreach (AlertNotification toast in toasts.Value.activeNotifications.ToArray()) SlideOut(toast, 0);
    }

    private static void HearSwipe(AlertNotification toast)
    {
        float start = 0;
        EventTrigger touches = toast.sceneObject.GetOrAdd<EventTrigger>();
        touches.On(PointerMoment.DragStart, touch => start = touch.Pixel.Y - touch.Delta.Y);
        touches.On(PointerMoment.DragEnd, touch =>
        {
            if (!touch.IsCanceled && start - touch.Pixel.Y > Swipe) SlideOut(toast, 0);
        });
    }

    private static void BeginNext()
    {
        if (toasts.Value.activeNotifications.Count > 0 && !notificationsCanStack) return;
        if (toasts.Value.notificationMessageStack.TryDequeue(out AlertNotification? next)) BeginNotificationAnimation(next);
    }

    private static void Arrived(AlertNotification toast)
    {
        FaceOf(toast)?.AnimateUI();
        if (notificationsCanStack) BeginNext();
        DelayAction(() => EndTime(toast), ShownMilliseconds);
    }

    private static void EndTime(AlertNotification toast)
    {
        if (FaceOf(toast) is { IsDismissing: true } face) face.SetDismissAction(_ => SlideOut(toast, LingerSeconds));
        else SlideOut(toast, LingerSeconds);
    }

    /// <summary>A tap and the end of its time may both send a toast away: the first one does.</summary>
    private static void SlideOut(AlertNotification toast, float delay)
    {
        if (toast.IsLeaving) return;
        toast.IsLeaving = true;
        if (FaceOf(toast) is not { } face)
        {
            RemoveToast(toast);
            return;
        }
        face.SetButtonState(false);
        face.ClearModelReference();
        Slide(toast, HiddenPlace).After(delay).Then(() => RemoveToast(toast));
    }

    private static void RemoveToast(AlertNotification toast)
    {
        toasts.Value.activeNotifications.Remove(toast);
        if (toast.sceneObject.Exists()) toast.sceneObject.Destroy();
        BeginNext();
    }

    /// <summary>What the toast can be told, as long as it is seen.</summary>
    private static NotificationInterface? FaceOf(AlertNotification toast) =>
        toast.sceneObject.Exists() && toast.sceneObject.Get<NotificationInterface>() is { } face && face.IsValid() ? face : null;

    /// <summary>It runs to its end even when the toast is gone, or those that wait would wait for ever.</summary>
    private static Tween Slide(AlertNotification toast, float place)
    {
        float? from = null;
        toast.Place = place;
        return GameRun.Current.Stage.Tweens.Value(toast.sceneObject, 0f, 1f, SlideSeconds, share =>
        {
            Box box = toast.sceneObject.Box;
            from ??= box.Offset.Y;
            box.Offset = new(0, MathF.Round(float.Lerp(from.Value, place, share)));
        });
    }

    private sealed class Toasts
    {
        public bool CanStack;
        public int notificationsTracker = 1;
        public Action? Refresh;
        public readonly Queue<AlertNotification> notificationMessageStack = [];
        public readonly List<AlertNotification> activeNotifications = [];
    }
}
