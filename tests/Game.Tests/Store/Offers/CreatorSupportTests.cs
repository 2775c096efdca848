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
    [InlineData("wool", false, "Creator Code Submitted", "WOOL")]
    [InlineData("moth", false, "Oops", "")]
    [InlineData("wool", true, "Invalid Creator Code", "")] // the program there has no such page
    public void A_code_is_kept_when_somebody_knows_it(string code, bool hasProgram, string answer, string kept)
    {
        Bench home = visit.Game;
        home.Game.Do(() =>
        {
            if (hasProgram) Configuration.Deployment = Configuration.Deployment with { CreatorProgram = visit.Player.Address };
            CreatorSupportPanel.Open();
        });
        home.Run(1);
        Assert.False(home.Named("submitButton").Get<Button>()!.IsUsable);
        home.Named("codeInputField").Get<TextField>()!.Value = code;
        home.Run(0.1f);
        home.Click("submitButton");
        home.Settle();
        home.Run(1);
        Assert.Equal(answer, home.TextOf("title"));
        Assert.Equal(kept, visit.Player.Get<OvUser>().CreatorCode ?? "");
    }
}
