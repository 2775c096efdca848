using Orvane.Game.Store.Offers;
using Orvane.Game.Tests.Home.Scene;

namespace Orvane.Game.Tests.Store.Offers;

public sealed class CodeRedeemTests
{
    private const string Alert = "AlertPanel(Clone)";

    [Fact]
    public void A_code_brings_its_gift_as_a_letter_once()
    {
        HomeVisit visit = new();
        Bench home = visit.Game;
        visit.Do(static () => CodeRedeemPanel.Open());
        home.Run(1);
        TextField field = home.Named("codeInputField").Get<TextField>()!;
        Type(" ");
        Assert.False(home.Named("confirmButton").Get<Button>()!.IsUsable);
        Type("dearorvane");
        int before = visit.Player.All<OvMessage>().Count;
        Confirm("Your redeemed rewards have been sent to your inbox!");
        Assert.Equal(before + 1, visit.Player.All<OvMessage>().Count);
        Assert.False(home.IsShown("codeInputField"));

        visit.Do(static () => CodeRedeemPanel.Open());
        home.Run(1);
        field = home.Named("codeInputField").Get<TextField>()!;
        Type("dearorvane");
        Confirm("You have used this code already.");
        Assert.True(home.IsShown("codeInputField"));

        void Type(string code)
        {
            field.Value = code;
            home.Run(0.1f);
        }

        void Confirm(string answer)
        {
            home.Click("confirmButton");
            home.Run(1);
            Assert.Equal(answer, home.TextOf($"{Alert}/message"));
            home.Click($"{Alert}/button");
            home.Run(1);
        }
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Enter_sends_the_code_unless_a_message_has_opened_meanwhile(bool isInterrupted)
    {
        HomeVisit visit = new();
        visit.Do(static () => CodeRedeemPanel.Open());
        visit.Game.Run(1);
        TextField field = visit.Game.Named("codeInputField").Get<TextField>()!;
        field.Select();
        field.Value = "dearorvane";
        visit.Game.Run(0.1f);
        int before = visit.Player.All<OvMessage>().Count;
        if (isInterrupted) visit.Do(static () => AlertController.ShowError("The tea is cold."));
        visit.Game.Press(Key.Enter);
        visit.Game.Run(1);
        Assert.Equal(isInterrupted ? before : before + 1, visit.Player.All<OvMessage>().Count);
    }

    [Fact]
    public void Whoever_closes_the_panel_before_the_answer_still_hears_it()
    {
        using RestartingServer server = new();
        HomeVisit visit = new(server: server);
        visit.Do(static () => CodeRedeemPanel.Open());
        visit.Game.Run(1);
        visit.Game.Named("codeInputField").Get<TextField>()!.Value = "dearorvane";
        visit.Game.Run(0.1f);
        server.Stop();
        visit.Game.Click("confirmButton");
        visit.Do(() => visit.Game.Stage.Find<CodeRedeemPanel>()!.HandleClose());
        visit.Game.Run(1);
        Assert.False(visit.Game.IsShown("codeInputField"));
        server.Restart();
        visit.Game.Run(10);
        Assert.Equal("Your redeemed rewards have been sent to your inbox!", visit.Game.TextOf($"{Alert}/message"));
        visit.Game.Click($"{Alert}/button");
        visit.Game.Run(1);
        Assert.False(visit.Game.IsShown(Alert));
    }
}
