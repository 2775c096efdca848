using Orvane.Game.Engine.Config;
using Orvane.Game.Engine.Menus;
using Orvane.Game.Store.Offers;
using Orvane.Game.Tests.Home.Scene;
using Orvane.Headless;
using Orvane.Model.Records.Account;

namespace Orvane.Game.Tests.Store.Offers;

public sealed class CreatorSupportTests
{
    private readonly HomeVisit visit = new();

    [Theory]
    [InlineData("wool", "", "Creator Code Submitted", "WOOL")]
    [InlineData("moth", "", "Invalid Creator Code", "")]
    [InlineData("wool/..", "", "Invalid Creator Code", "")]
    [InlineData("wool", "another", "Invalid Creator Code", "")]
    public void A_code_is_kept_when_the_program_knows_it(string code, string key, string answer, string kept)
    {
        Bench home = visit.Game;
        home.Do(() =>
        {
            Configuration.Deployment = Configuration.Deployment with { CreatorProgramKey = key };
            CreatorSupportPanel.Open();
        });
        home.Run(1);
        Assert.False(home.Named("submitButton").Get<Button>()!.IsUsable);
        home.Named("codeInputField").Get<TextField>()!.Value = code;
        home.Run(0.1f);
        home.Click("submitButton");
        home.Settle(1);
        Assert.Equal(answer, home.TextOf("title"));
        Assert.Equal(kept, visit.Player.Get<OvUser>().CreatorCode ?? "");
    }
}
