/*
 * Checks how AlertController shows announced toasts: one after the other, or stacked when
 * notificationsCanStack is set. Three toasts are created from a plain template, then announced,
 * and game time is run forward. The Shown text sums up which of them are visible and where, so one
 * comparison covers both order and place. Further cases end a toast early by its dismiss action,
 * by a swipe or by destroying it, and look at who follows.
 */
namespace Orvane.Game.Tests.Engine.Popups;

/// <summary>A toast that only keeps what it was given.</summary>
public sealed class PlainToast : Component, NotificationInterface
{
    public Action<bool>? Dismiss { get; private set; }
    public bool IsDismissing => false;
    public void SetButtonState(bool state) { }
    public void ClearModelReference() { }
    public void SetDismissAction(Action<bool> action) { }
    public void SetDismissNowAction(Action<bool> action) => Dismiss = action;
    public void AnimateUI() { }
}

public sealed class ToastTests
{
    /// <summary>
    /// Field initializers run in textual order, so the template is known before the toasts below
    /// are created from it.
    /// </summary>
    private readonly Bench bench = Benches.ShippedWith(("PlainToast", "<Image component=\"PlainToast\" size=\"200 36\"/>"));
    private readonly AlertNotification[] toasts =
        [.. Enumerable.Range(0, 3).Select(_ => AlertController.CreateNotification("PlainToast", AlertType.Task))];

    /// <summary>
    /// Gives "id:offset" for the visible toasts, joined by spaces; a text without a space therefore
    /// means at most one toast. Exists is asked first because a toast may have been destroyed.
    /// </summary>
    private string Shown => string.Join(' ', toasts.Where(toast => toast.sceneObject.Exists() && toast.sceneObject.IsShown)
        .Select(toast => $"{toast.notificationId}:{toast.sceneObject.Box.Offset.Y}"));

    private PlainToast First => toasts[0].sceneObject.Get<PlainToast>()!;

    private void Announce()
    {
        foreach (AlertNotification toast in toasts) AlertController.Announce(toast);
    }

    [Fact]
    public void Toasts_come_one_after_the_other()
    {
        Announce();
        bench.Run(0.5f);
        Assert.Equal("1:-28", Shown);
        bench.Run(4.1f);
        Assert.Equal("2:-28", Shown);
        bench.Run(4.1f);
        Assert.Equal("3:-28", Shown);
        bench.Run(4.1f);
        Assert.Equal("", Shown);
    }

    [Fact]
    public void One_that_comes_while_another_leaves_waits_until_it_is_gone()
    {
        AlertController.Announce(toasts[0]);
        // At 3.6 seconds the first toast is on its way out but still visible. The second has to
        // wait for it, and is in place about a second later.
        bench.Run(3.6f);
        AlertController.Announce(toasts[1]);
        AlertController.Announce(toasts[2]);
        bench.Run(0.1f);
        Assert.StartsWith("1:", Shown);
        Assert.DoesNotContain(' ', Shown);
        bench.Run(1);
        Assert.Equal("2:-28", Shown);
    }

    [Fact]
    public void After_a_battle_they_come_below_each_other()
    {
        AlertController.notificationsCanStack = true;
        Announce();
        bench.Run(1.2f);
        // Stacked toasts stand 40 apart, 4 more than their height of 36, with the first announced
        // at the far end.
        Assert.Equal("1:-85 2:-45 3:-5", Shown);
        bench.Run(5);
        Assert.Equal("", Shown);
    }

    [Fact]
    public void A_tap_just_before_its_time_sends_a_toast_away_once()
    {
        Announce();
        bench.Run(3.25f);
        Action<bool> dismiss = First.Dismiss!;
        // The second call comes while the toast is already leaving. It must not count against the
        // next toast, which should be in place 0.7 seconds later.
        dismiss(false);
        dismiss(false);
        bench.Run(0.7f);
        Assert.Equal("2:-28", Shown);
    }

    [Fact]
    public void A_swipe_upward_sends_a_toast_away()
    {
        Announce();
        bench.Run(0.5f);
        // A drag of 4 is too short to count as a swipe; one of 20 is enough.
        bench.Drag(toasts[0].sceneObject.Name, new(0, -4));
        Assert.Equal("1:-28", Shown);
        bench.Drag(toasts[0].sceneObject.Name, new(0, -20));
        bench.Run(0.7f);
        Assert.Equal("2:-28", Shown);
    }

    [Fact]
    public void A_toast_that_has_gone_astray_holds_nobody_up()
    {
        Announce();
        bench.Run(1);
        // One destroyed toast was on show and the other still waiting, so the queue must get past
        // both to reach the third.
        toasts[0].sceneObject.Destroy();
        toasts[1].sceneObject.Destroy();
        bench.Run(3);
        Assert.Equal("3:-28", Shown);
    }
}
