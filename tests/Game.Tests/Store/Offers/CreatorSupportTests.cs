using Orvane.Game.Store.Offers;
using Orvane.Game.Tests.Home.Scene;

namespace Orvane.Game.Tests.Store.Offers;

public sealed class CreatorSupportTests
{
    [Fact]
    public void A_code_is_kept_when_the_program_knows_it()
    {
        HomeVisit visit = new();
        Bench home = visit.Game;
        (string Code, string Key, string Answer, string Kept)[] cases =
        [
            ("moth", "", "Invalid Creator Code", ""), ("wool/..", "", "Invalid Creator Code", ""),
            ("wool", "another", "Invalid Creator Code", ""), ("wool", "", "Creator Code Submitted", "WOOL"),
        ];
        Assert.All(cases, known =>
        {
            visit.ComeBack();
            home.Do(() =>
            {
                Configuration.Deployment = Configuration.Deployment with { CreatorProgramKey = known.Key };
                CreatorSupportPanel.Open();
            });
            home.Run(1);
            Assert.False(home.Named("submitButton").Get<Button>()!.IsUsable);
            home.Named("codeInputField").Get<TextField>()!.Value = known.Code;
            home.Run(0.1f);
            home.Click("submitButton");
            home.Settle(1);
            Assert.Equal(known.Answer, home.TextOf("title"));
            Assert.Equal(known.Kept, visit.Player.Get<OvUser>().CreatorCode ?? "");
        });
    }
}
