namespace Orvane.Game.Tests.Engine.Popups.Panels;

public sealed class ComposedAlertTests
{
    private const string Notice = """<Box component="Alert" at="middle"><Box id="contentContainer"/><Box id="actionsContainer"/></Box>""";

    private readonly Bench bench = Benches.ShippedWith(("Notice", Notice), ("Line", "<Text/>"));

    [Fact]
    public void A_hidden_alert_serves_again_and_is_empty()
    {
        List<string> heard = [];
        Alert first = Show();
        Alert second = Show(alert =>
        {
            alert.DismissAction = () => heard.Add("dismissed");
            alert.CloseAction = () => heard.Add("closed");
            alert.AddElement<Text>(bench.Stage.Templates.Get("Line"));
        });
        Assert.NotSame(first, second);
        AlertController.DismissFocusedAlert();
        second.HideAlert();
        Assert.Equal(["dismissed", "closed"], heard);
        bench.Run(0.5f);
        Assert.True(first.IsShown);
        Assert.Equal(first.Object.Index - 1, bench.Named("greyScreen").Index);
        Assert.Equal((0, 0), (second.Elements.Count, second.contentContainer.Children.Count));
        Assert.Same(second, Show());
    }

    [Fact]
    public void The_player_cannot_send_away_what_has_to_stay()
    {
        Alert alert = Show(alert => alert.UserDismissible = false);
        bench.Run(0.5f);
        bench.Click("greyScreen");
        Assert.True(alert.IsShown && AlertController.IsEnforcedAlertOpen() && !AlertController.IsOptionalAlertOpen());
        AlertController.HideAllAlerts();
        Assert.False(alert.Object.Active || AlertController.IsAnyAlertOpen);

        Show();
        bench.Run(0.5f);
        bench.Click("greyScreen");
        Assert.False(alert.IsShown);
    }

    private static Alert Show(Action<Alert>? fill = null)
    {
        Alert? shown = null;
        AlertController.ShowAlert<Alert>("Notice", alert =>
        {
            shown = alert;
            fill?.Invoke(alert);
        });
        return shown!;
    }
}
