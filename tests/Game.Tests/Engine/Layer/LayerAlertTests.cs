/*
 * Checks how alerts are shown, dismissed, hidden and used again. Show opens an alert from the
 * Notice template through the shared AlertController and hands back the object that the controller
 * filled. The tests then act on the controller or on the alert and compare what is left.
 */
using Orvane.Game.Engine.Layer.Alerts;
using Orvane.Headless;

namespace Orvane.Game.Tests.Engine.Layer;

public sealed class LayerAlertTests
{
    private const string Notice = """<Box component="Alert"><Box id="contentContainer"/><Box id="actionsContainer"/></Box>""";
    private readonly Bench bench = Benches.ShippedWith(("Notice", Notice), ("Line", "<Text/>"));
    private static AlertController Alerts => AlertController.Instance;

    [Fact]
    public void A_hidden_alert_serves_again_and_is_empty()
    {
        List<string> heard = [];
        Alert first = Show();
        Alert second = Show(alert => { alert.DismissAction = () => heard.Add("dismissed"); alert.CloseAction = () => heard.Add("closed"); });
        Assert.NotSame(first, second);
        second.AddElement(bench.Stage.Templates.Get("Line"), second.contentContainer);
        Alerts.DismissFocusedAlert();
        // The alert was already dismissed above. Both calls together may give only one "dismissed"
        // and one "closed", in that order.
        second.HideAlert();
        Assert.Equal(["dismissed", "closed"], heard);
        // The first alert was never dismissed and is still up.
        Assert.True(Alerts.IsAlertShown);
        bench.Run(0.02f);
        Assert.Equal((0, 0), (second.Elements.Count, second.contentContainer.Children.Count));
        Assert.Same(second, Show());
    }

    [Fact]
    public void The_player_cannot_send_away_what_has_to_stay()
    {
        Alert alert = Show(alert => alert.UserDismissible = false);
        Assert.False(Alerts.IsFocusedAlertUserDismissible);
        Alerts.DismissAllAlerts();
        Assert.True(alert.IsShown);
        Alerts.HideAllAlerts();
        // With no alert left, the controller answers true again.
        Assert.Equal((false, false, true), (alert.IsShown, alert.Object.Active, Alerts.IsFocusedAlertUserDismissible));
    }

    private static Alert Show(Action<Alert>? fill = null)
    {
        Alert? shown = null;
        Alerts.ShowAlert<Alert>("Notice", alert =>
        {
            shown = alert;
            fill?.Invoke(alert);
        });
        // ShowAlert has to call back before it returns, or shown would still be null here.
        return shown!;
    }
}
