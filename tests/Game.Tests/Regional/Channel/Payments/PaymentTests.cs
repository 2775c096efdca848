using Orvane.Game.Regional.Channel;
using Orvane.Game.Regional.Channel.Payments;
using Orvane.Game.Store.Payments;
using Orvane.Game.Tests.Home.Scene;
using Orvane.LocalServer;

namespace Orvane.Game.Tests.Regional.Channel.Payments;

/// <summary>The operator's way to pay, from the choice of the app to the goods.</summary>
public sealed class PaymentTests : IDisposable
{
    private const string Panel = "MvBankPayPanel(Clone)", Alert = "AlertPanel(Clone)", Token = "a token";

    private readonly RestartingServer server = new(isRegional: true);
    private readonly HomeVisit visit;
    private readonly List<bool> ended = [];

    public PaymentTests()
    {
        visit = new(server: server,
            prepare: static player =>
                player.Save(new ChannelAccount { ChannelAccountId = 1, TokenId = World.IdOf(Token), IsNamed = true }));
        Game.Do(static () =>
        {
            BaseChannelSDK.Instance.Object.Destroy();
            FeatureManager._pType = PlatformType.ChinaGame_PC;
        });
        Game.Run(0.1f);
        Game.Do(static () => BaseChannelSDK.Instance.SetToken(Token));
    }

    private Bench Game => visit.Game;

    public void Dispose() => server.Dispose();

    [Fact]
    public void What_is_ordered_and_paid_comes_once_and_nobody_is_asked_to_pay_for_what_the_till_does_not_hold()
    {
        int before = visit.Ridudiv;
        Buy();
        Assert.Equal("¥4.99", Game.TextOf($"{Panel}/_amountText"));
        Game.Click($"{Panel}/closeButton");
        Game.Run(1);
        Assert.Equal([false], ended);

        Buy();
        Game.Click("zfbButton");
        Pay();
        Game.Click("OptionPanel(Clone)/okButton");
        Game.Settle(1);
        Assert.Equal([false, true], ended);
        Assert.Equal(before + 500, visit.Ridudiv);
        Game.Click($"{Alert}/button");
        Game.Run(1);

        Buy("14000ridudiv");
        Assert.False(Game.IsShown(Panel));
        Assert.Contains("till has to fill up", Game.TextOf($"{Alert}/message"));
        Game.Click($"{Alert}/button");
        Game.Run(1);
        Assert.Equal([false, true, false], ended);
        Assert.Equal(before + 500, visit.Ridudiv);
    }

    [Fact]
    public void Whoever_closes_the_panel_while_the_order_is_on_its_way_is_not_asked_to_pay()
    {
        Buy();
        Game.WaitsForAnswers = false;
        using (visit.Player.HoldAnswers())
        {
            Game.Click("payButton");
            Game.Do(static () => MvBankPayPanel.Shown!.HandleClose());
            Game.Run(1);
        }
        Game.WaitsForAnswers = true;
        Game.Settle(1);
        Assert.Equal([false], ended);
        Assert.False(Game.IsShown("OptionPanel(Clone)"));
    }

    private void Buy(string pack = "500ridudiv")
    {
        Game.Do(() => Till.Buy(pack, ended: outcome => ended.Add(outcome.Succeeded)));
        Game.Run(1);
    }

    private void Pay()
    {
        Game.Click("payButton");
        Game.Settle(1);
    }
}
