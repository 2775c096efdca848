using System.Xml.Linq;

namespace Orvane.Game.Tests;

/// <summary>How a feature is tested: a new player of the real server, their game, and time that only the test moves.</summary>
public sealed class ExampleTests
{
    [Fact]
    public void What_somebody_gives_to_their_fleet_is_the_fleets()
    {
        // Somebody with a ship of that level, its rooms, crew and stores. Change what the case needs: LanguageKey = "de" lets them
        // play in German.
        Player player = Player.AtHome(shipLevel: 5);
        player.Found($"Fleet {player.Id}");
        OvUser user = player.Get<OvUser>();
        user.Credits = 5;
        player.Save(user);

        // The game itself: open panels, or Show("MainScene") and walk there. Click by name, read what the player would read.
        // A refusal is "AlertPanel(Clone)/message", and a click on "AlertPanel(Clone)/button" closes it. The game's managers are there
        // within Do. Tests that only look take a SharedGame.
        Bench game = player.PlayAboard();
        game.ShowPanel("DonationMenuPanel");
        game.Click("moreButton");
        game.Click("moreButton");
        Assert.Equal("Quantity: 2/5", game.TextOf("donationAmountText"));
        game.Click("confirmDonationButton");
        game.Settle();
        game.Do(static () => Assert.Equal(3, My.Purse.Ridudiv));

        // What the server answers, and what it keeps. Nobody has to wait for tomorrow.
        game.Skip(TimeSpan.FromDays(1));
        XElement reply = player.Ask("/AllianceService/GetAlliance", ("allianceId", user.AllianceId));
        Assert.Equal("2", reply.Descendants("Alliance").Single().Attribute("Credits")?.Value);
        Assert.Equal(3, player.Get<OvUser>().Credits);
    }
}
